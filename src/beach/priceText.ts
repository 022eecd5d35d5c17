import { centsToInputValue, eurosToCents } from '../core/text/money';
import { readNumber } from '../ui/fields/NumberField';

/** A price as it is typed. The field holds text: a browser's number field may drop the comma of "27,50". */

export const PRICE_FIELD = { label: 'Prezzo (€)', inputMode: 'decimal', placeholder: '25.00' } as const;

export const priceInput = (cents: number | null | undefined) =>
  typeof cents === 'number' ? centsToInputValue(cents) : '';

export function typedCents(text: string): number | null {
  const euros = readNumber(text);
  return euros === undefined || euros < 0 ? null : eurosToCents(euros);
}

export const priceProblem = (text: string) =>
  text.trim() !== '' && typedCents(text) === null && 'Scrivi un prezzo, ad esempio 25,00';
