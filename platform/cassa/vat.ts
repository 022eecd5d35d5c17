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

/** Splits the paid amount by the VAT rates of the orders. Discounts and shares reduce all rates equally. */
function grossByRate(venue: Venue, payment: Payment, ordered: readonly RateLine[]): RateLine[] {
  const paid = takenCents(venue, payment);
  const orderedCents = ordered.reduce((sum, { cents }) => sum + cents, 0);
  if (orderedCents === 0) {
    // The payment for a room can include tourist tax, which goes to the town and isn't subject to VAT.
    const taxCents = stayPaidWith(venue, payment)?.tassaSoggiornoIncassataOnlineCents ?? 0;
    return [{ rate: USUAL_RATE, cents: paid - taxCents }];
  }
  // Round the running total, so that no cent is lost.
  let before = 0;
  const shareOf = (cents: number) => Math.round((cents * paid) / orderedCents);
  return ordered.map(({ rate, cents }) => {
    before += cents;
    return { rate, cents: shareOf(before) - shareOf(before - cents) };
  });
}

/** Returns the VAT that an amount includes. */
export const vatWithin = (grossCents: number, rate: number) =>
  grossCents - Math.round(grossCents / (1 + rate / 100));

/** Returns the VAT on the money received, by rate. */
export function vatOf(venue: Venue, paid: readonly Payment[]): VatTakings[] {
  // Use a map, because a year has thousands of bills, and searching all orders for each of them would be slow.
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
