import { businessVerticalFlags, hasRestaurantVertical } from '../../venue/businessVerticals';
import { HOME_CONTENT_DEFAULTS } from './homeContent';

/** The texts of booking buttons, depending on the venue's type of business. */

export const TABLE_TEXT = 'Prenota un tavolo';
export const TABLE_SUBTITLE = 'Prenota il tuo tavolo online';
const KITCHEN_TEXTS = [
  'heroSubtitle',
  'introSubtitle',
  'qualityTitle',
  'qualityText',
  'eleganceText',
  'closingText',
] as const;

type Categories = readonly unknown[] | null | undefined;

export function bookingText(categories: Categories): string {
  const { hotel, balneazione } = businessVerticalFlags(categories);
  if (hasRestaurantVertical(categories)) return hotel || balneazione ? 'Prenota' : TABLE_TEXT;
  if (hotel && balneazione) return 'Prenota';
  return hotel ? 'Prenota una camera' : 'Prenota un ombrellone';
}

/**
 * Adapts the sample texts of a new page to venues without tables or a kitchen, and to beach clubs, whose guests mostly
 * book umbrellas. The owner's own texts stay, because even a beach club may have a few tables.
 */
export function fitSampleTexts<Format extends { defaults: object }>(
  format: Format,
  categories: Categories,
  hasTables = hasRestaurantVertical(categories),
): Format {
  if (hasTables && !businessVerticalFlags(categories).balneazione) return format;
  const fitting = new Map<unknown, string>([
    [TABLE_TEXT, bookingText(categories)],
    [TABLE_SUBTITLE, ''],
  ]);
  if (!hasRestaurantVertical(categories))
    for (const name of KITCHEN_TEXTS) fitting.set(HOME_CONTENT_DEFAULTS[name], '');
  const fields = Object.entries(format.defaults).map(([name, value]) => [name, fitting.get(value) ?? value]);
  return { ...format, defaults: Object.fromEntries(fields) };
}
