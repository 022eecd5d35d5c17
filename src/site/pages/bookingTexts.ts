import { businessVerticalFlags, hasRestaurantVertical } from '../../venue/businessVerticals';

/** What a button that leads to the booking says, by what the venue lets. */

const TABLE_TEXT = 'Prenota un tavolo';

export function bookingText(categories: readonly unknown[] | null | undefined): string {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  if (hasRestaurantVertical(categories)) return hotel || balneazione ? 'Prenota' : TABLE_TEXT;
  if (hotel && balneazione) return 'Prenota';
  return hotel ? 'Prenota una camera' : 'Prenota un ombrellone';
}

/** The pages' first texts speak of a table: where there is none to book, their buttons say something else. */
export const withoutTables = <Content extends object>(content: Content, text: string): Content =>
  Object.fromEntries(
    Object.entries(content).map(([name, value]) => [name, value === TABLE_TEXT ? text : value]),
  ) as Content;
