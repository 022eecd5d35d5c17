import { businessVerticalFlags, hasRestaurantVertical } from '../../venue/businessVerticals';

/** What a button that leads to the booking says, by what the venue lets. */

const TABLE_TEXT = 'Prenota un tavolo';

type Categories = readonly unknown[] | null | undefined;

export function bookingText(categories: Categories): string {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  if (hasRestaurantVertical(categories)) return hotel || balneazione ? 'Prenota' : TABLE_TEXT;
  if (hotel && balneazione) return 'Prenota';
  return hotel ? 'Prenota una camera' : 'Prenota un ombrellone';
}

/** The buttons of a new page speak of a table. Where there is none to book, they name what the venue lets. */
export function fitBookingTexts<Content extends object>(
  content: Content,
  categories: Categories,
  hasTables = hasRestaurantVertical(categories),
): Content {
  if (hasTables) return content;
  const text = bookingText(categories);
  const fields = Object.entries(content).map(([name, value]) => [name, value === TABLE_TEXT ? text : value]);
  return Object.fromEntries(fields) as Content;
}
