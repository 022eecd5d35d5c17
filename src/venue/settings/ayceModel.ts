/*
 * Converts the all-you-can-eat settings between the stored restaurant and the text of the form,
 * and finds what is wrong with the typed values. The path is toAyceForm, then ayceProblems on the
 * edited text, then toAyceSettings, which relies on that check. aycePriceLine formats the stored
 * price for display.
 */
import { eurosToCents, formatEuroPoint } from '../../core/text/money';
import { readNumber } from '../../ui/fields/NumberField';
import type { Restaurant } from '../restaurant';

/** The all-you-can-eat settings as the owner types them. A hidden field keeps its text, but is saved as null. */

export type AyceSettings = Pick<
  Restaurant,
  | 'ayceEnabled'
  | 'aycePrice'
  | 'ayceDefaultMaxPerTable'
  | 'ayceBlockReorder'
  | 'ayceMaxPendingOrders'
  | 'ayceAlertThreshold'
>;

/**
 * Derived from toAyceForm, so a field added there also reaches the checks and the conversion
 * below.
 */
type AyceForm = ReturnType<typeof toAyceForm>;

/**
 * A price of 25 becomes "25.00", and missing values become empty texts.
 */
export const toAyceForm = (venue: AyceSettings) => ({
  enabled: venue.ayceEnabled === true,
  price: venue.aycePrice?.toFixed(2) ?? '',
  maxPerItem: String(venue.ayceDefaultMaxPerTable ?? ''),
  blockReorder: venue.ayceBlockReorder === true,
  maxPendingOrders: String(venue.ayceMaxPendingOrders ?? ''),
  alertThreshold: String(venue.ayceAlertThreshold ?? ''),
});

export const AYCE_PRICE_PROBLEM = 'Il prezzo deve essere maggiore di zero';

/** Returns null for less than one cent. */
export function readAycePrice(text: string): number | null {
  // An empty or unreadable text counts as 0 and so ends as null.
  const price = readNumber(text) ?? 0;
  return price >= 0.01 ? price : null;
}

/**
 * Cuts off decimals, so "12.7" gives 12. A text that doesn't start with a number gives NaN.
 */
const readCount = (text: string) => (text === '' ? null : Number.parseInt(text, 10));

/**
 * The range test is negated on purpose: comparisons with NaN are false, so an unreadable text
 * counts as outside. An empty text counts as 0 and is outside too. With a highest value of 99,
 * "99" passes and "100" doesn't.
 */
function isOutside(text: string, highest: number): boolean {
  const count = readCount(text) ?? 0;
  return !(count >= 1 && count <= highest);
}

/**
 * Each entry is a message, or false if the field is fine. The limit per item and the alert
 * threshold may be empty, but the number of pending orders is required once blockReorder is on.
 */
export const ayceProblems = (form: AyceForm) => ({
  price: form.enabled && readAycePrice(form.price) === null && AYCE_PRICE_PROBLEM,
  maxPerItem:
    form.maxPerItem !== '' &&
    isOutside(form.maxPerItem, 99) &&
    'Il limite per voce deve essere compreso tra 1 e 99',
  maxPendingOrders:
    form.blockReorder &&
    isOutside(form.maxPendingOrders, 20) &&
    'Il numero massimo di ordini in attesa deve essere compreso tra 1 e 20',
  alertThreshold:
    form.alertThreshold !== '' &&
    isOutside(form.alertThreshold, 500) &&
    'La soglia alert portate deve essere compresa tra 1 e 500',
});

/**
 * Checks no ranges itself: a limit of "150" would be sent as 150.
 */
export const toAyceSettings = (form: AyceForm): AyceSettings => ({
  ayceEnabled: form.enabled,
  aycePrice: form.enabled ? readAycePrice(form.price) : null,
  ayceDefaultMaxPerTable: readCount(form.maxPerItem),
  ayceBlockReorder: form.blockReorder,
  ayceMaxPendingOrders: form.blockReorder ? readCount(form.maxPendingOrders) : null,
  ayceAlertThreshold: readCount(form.alertThreshold),
});

/** Returns "€25.00 a persona", or an empty text if all you can eat is off. */
export const aycePriceLine = ({ ayceEnabled, aycePrice }: AyceSettings) =>
  ayceEnabled && aycePrice ? `${formatEuroPoint(eurosToCents(aycePrice))} a persona` : '';
