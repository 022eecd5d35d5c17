import { displayEuroCents } from '../core/text/money';

/** Converts prices that staff type on the hotel screens to cents, and back. */

/** Returns null if the text isn't an amount. Works on digits, because a float would round 1,005 down. */
export function parseRoomPrice(text: string | null | undefined): number | null {
  const plain = withoutThousands((text ?? '').replace(/[€\s]/g, '')).replace(',', '.');
  const [, euros, decimals = ''] = /^(\d+)(?:\.(\d*))?$/.exec(plain) ?? [];
  if (euros === undefined) return null;
  const roundsUp = decimals.charAt(2) >= '5';
  const cents = Number(euros + decimals.padEnd(2, '0').slice(0, 2)) + Number(roundsUp);
  return Number.isSafeInteger(cents) ? cents : null;
}

/** With both comma and point, the last one is the decimal mark. Points alone can separate groups of three digits. */
function withoutThousands(text: string): string {
  if (text.includes(',') && text.includes('.'))
    return text.replaceAll(text.lastIndexOf(',') > text.lastIndexOf('.') ? '.' : ',', '');
  return /^\d{1,3}(\.\d{3})+$/.test(text) ? text.replaceAll('.', '') : text;
}

/** True if there is a text, but it isn't a valid amount. */
export const isUnreadablePrice = (text: string) => text.trim() !== '' && parseRoomPrice(text) === null;

export const INVALID_PRICE_MESSAGE =
  'Il prezzo non è un importo valido: scrivilo in euro, con la virgola per i centesimi (es. 80 oppure 80,50).';

const isAmount = (cents: unknown): cents is number => Number.isFinite(cents);

/** Formats an amount for a price field: "1234,56". */
export const roomPriceInput = (cents: number | null | undefined) =>
  isAmount(cents) ? (cents / 100).toFixed(2).replace('.', ',') : '';

export const formatRoomPrice = (cents: number | null | undefined) =>
  isAmount(cents) ? displayEuroCents(cents) : '—';
