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

/**
 * The buttons of a new page speak of a table. Where there is none to book, they name what the venue lets. What somebody
 * has written himself stays: also a beach club may have a few tables.
 */
export function fitBookingTexts<Format extends { defaults: object }>(
  format: Format,
  categories: Categories,
  hasTables = hasRestaurantVertical(categories),
): Format {
  if (hasTables) return format;
  const text = bookingText(categories);
  const fields = Object.entries(format.defaults).map(([name, value]) => [
    name,
    value === TABLE_TEXT ? text : value,
  ]);
  return { ...format, defaults: Object.fromEntries(fields) };
}
