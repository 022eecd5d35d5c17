import type { VatTakings } from '../../src/cassa/report/reportModel';
import { eurosToCents } from '../../src/core/text/money';
import type { Venue } from '../kit/store';
import { dishes } from '../menu/catalogue';
import { stayPaidWith } from '../reservations/advances';
import { ordersOf, takenCents, type Payment } from './payments';

/** For cover charges, and for dishes whose rate nobody has chosen. */
export const USUAL_RATE = 10;

function rateOf(venue: Venue, dishId: number): number {
  const chosen = dishes(venue).find(({ id }) => id === dishId)?.vatRate;
  return chosen ? Number(chosen) || 0 : USUAL_RATE;
}

/** What was paid, spread over the rates of what was ordered. Discounts and shares weigh on all alike. */
function grossByRate(venue: Venue, payment: Payment, paid: number): { rate: number; cents: number }[] {
  const lines = ordersOf(venue, payment).flatMap(({ items, chargesCents }) => [
    ...items.map(({ dishId, dishPrice, quantity }) => ({
      rate: rateOf(venue, dishId),
      cents: eurosToCents(dishPrice) * quantity,
    })),
    { rate: USUAL_RATE, cents: chargesCents ?? 0 },
  ]);
  const ordered = lines.reduce((sum, { cents }) => sum + cents, 0);
  // The tourist tax that a room's payment holds is the town's, and outside VAT.
  const taxCents = stayPaidWith(venue, payment)?.tassaSoggiornoIncassataOnlineCents ?? 0;
  if (ordered === 0) return [{ rate: USUAL_RATE, cents: paid - taxCents }];
  // Rounding the running sum loses no cent.
  let before = 0;
  const shareOf = (cents: number) => Math.round((cents * paid) / ordered);
  return lines.map(({ rate, cents }) => {
    before += cents;
    return { rate, cents: shareOf(before) - shareOf(before - cents) };
  });
}

/** The VAT that an amount contains. */
export const vatWithin = (grossCents: number, rate: number) =>
  grossCents - Math.round(grossCents / (1 + rate / 100));

/** Of the money that came in with each payment. */
export function vatOf(venue: Venue, paid: readonly Payment[]): VatTakings[] {
  const gross = new Map<number, number>();
  for (const { rate, cents } of paid.flatMap((payment) =>
    grossByRate(venue, payment, takenCents(venue, payment)),
  ))
    if (cents > 0) gross.set(rate, (gross.get(rate) ?? 0) + cents);
  return [...gross]
    .toSorted(([left], [right]) => left - right)
    .map(([rate, grossCents]) => {
      const vatCents = vatWithin(grossCents, rate);
      return { rate, grossCents, baseCents: grossCents - vatCents, vatCents };
    });
}
