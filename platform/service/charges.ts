import { eurosToCents } from '../../src/core/text/money';
import { groupBy } from '../../src/core/text/values';
import type { Order } from '../../src/service/orders/ordersModel';
import type { Restaurant } from '../../src/venue/restaurant';
import type { Stored } from '../kit/store';

/** What guests pay beside the dishes. */

type Placed = Stored<
  Pick<Order, 'orderType' | 'guestCount' | 'ayceMode'> & { deviceToken?: string; deliveryFeeCents?: number }
>;

/** A guest's phone orders for its own guests, staff for the whole table. */
export function countGuests(placed: readonly Placed[], unsaid: number): number {
  const counts = [...groupBy(placed, ({ deviceToken }) => deviceToken ?? 'staff')].map(([phone, orders]) => ({
    phone,
    guests: Math.max(...orders.map((order) => order.guestCount ?? unsaid)),
  }));
  const table = counts.find(({ phone }) => phone === 'staff')?.guests ?? 0;
  const phones = counts.filter(({ phone }) => phone !== 'staff');
  return Math.max(
    table,
    phones.reduce((sum, { guests }) => sum + guests, 0),
  );
}

/**
 * What this order adds to the bill of its table: each guest pays the cover charge, or all you can eat, once
 * in an evening, however often he orders.
 */
export function chargesOf(restaurant: Stored<Restaurant>, before: readonly Placed[], order: Placed): number {
  if (order.orderType !== 'TABLE') return order.deliveryFeeCents ?? 0;
  const alike = before.filter(
    ({ orderType, ayceMode = false }) => orderType === 'TABLE' && ayceMode === (order.ayceMode ?? false),
  );
  // All you can eat is paid by everybody who orders; a cover charge by those who were counted for it.
  const unsaid = order.ayceMode ? 1 : 0;
  const price = order.ayceMode ? eurosToCents(restaurant.aycePrice ?? 0) : restaurant.copertoCents;
  return price * (countGuests([...alike, order], unsaid) - countGuests(alike, unsaid));
}
