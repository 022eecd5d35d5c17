import type { VatTakings } from '../../src/cassa/report/reportModel';
import type { Stored, Venue } from '../kit/store';
import { stayPaidWith } from '../reservations/advances';
import { orders, type StoredOrder } from '../service/orders';
import { dishSalesByRate, USUAL_RATE } from '../service/vatRates';
import { takenCents, type Payment } from './payments';

type RateLine = ReturnType<typeof dishSalesByRate>[number];

export const linesOf = (venue: Venue, order: Stored<StoredOrder>): RateLine[] =>
  order.ayceMode
    ? dishSalesByRate(venue, order)
    : [...dishSalesByRate(venue, order), { rate: USUAL_RATE, cents: order.chargesCents ?? 0 }];

/** What was paid, spread over the rates of what was ordered. Discounts and shares weigh on all alike. */
function grossByRate(venue: Venue, payment: Payment, ordered: readonly RateLine[]): RateLine[] {
  const paid = takenCents(venue, payment);
  const orderedCents = ordered.reduce((sum, { cents }) => sum + cents, 0);
  if (orderedCents === 0) {
    // The tourist tax that a room's payment holds is the town's, and outside VAT.
    const taxCents = stayPaidWith(venue, payment)?.tassaSoggiornoIncassataOnlineCents ?? 0;
    return [{ rate: USUAL_RATE, cents: paid - taxCents }];
  }
  // Rounding the running sum loses no cent.
  let before = 0;
  const shareOf = (cents: number) => Math.round((cents * paid) / orderedCents);
  return ordered.map(({ rate, cents }) => {
    before += cents;
    return { rate, cents: shareOf(before) - shareOf(before - cents) };
  });
}

/** The VAT that an amount contains. */
export const vatWithin = (grossCents: number, rate: number) =>
  grossCents - Math.round(grossCents / (1 + rate / 100));

/** Of the money that came in with each payment. */
export function vatOf(venue: Venue, paid: readonly Payment[]): VatTakings[] {
  // A year has thousands of bills: none of them may search all orders for its own.
  const placed = new Map(
    orders(venue)
      .all()
      .map((order) => [order.id, order]),
  );
  const gross = new Map<number, number>();
  for (const payment of paid) {
    const ordered = payment.orderIds.flatMap((id) => placed.get(id) ?? []);
    const lines = payment.sold ?? ordered.flatMap((order) => linesOf(venue, order));
    for (const { rate, cents } of grossByRate(venue, payment, lines))
      if (cents > 0) gross.set(rate, (gross.get(rate) ?? 0) + cents);
  }
  return [...gross]
    .toSorted(([left], [right]) => left - right)
    .map(([rate, grossCents]) => {
      const vatCents = vatWithin(grossCents, rate);
      return { rate, grossCents, baseCents: grossCents - vatCents, vatCents };
    });
}
