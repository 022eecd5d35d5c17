import { centsToInputValue, eurosToCents } from '../core/text/money';

/** Prices in the beach's forms, which keep numbers as text. */

export const PRICE_FIELD = { label: 'Prezzo (€)', min: 0, decimals: 2, placeholder: '25,00' } as const;

export const priceInput = (cents: number | null | undefined) =>
  typeof cents === 'number' ? centsToInputValue(cents) : '';

export const typedCents = (text: string) => (text ? eurosToCents(Number(text)) : null);
