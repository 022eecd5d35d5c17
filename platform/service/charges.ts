import { eurosToCents } from '../../src/core/text/money';
import { groupBy } from '../../src/core/text/values';
import type { Order } from '../../src/service/orders/ordersModel';
import type { Restaurant } from '../../src/venue/restaurant';
import type { Stored } from '../kit/store';

/** Charges on top of the dishes: cover charge, all you can eat, delivery fee. */

type Placed = Stored<
  Pick<Order, 'orderType' | 'guestCount' | 'ayceMode'> & { deviceToken?: string; deliveryFeeCents?: number }
>;

/**
 * Counts a table's guests: adds up the highest number from each phone and from the staff, assuming that nobody is
 * entered twice. `unsaid` stands in for a missing number.
 */
export function countGuests(placed: readonly Placed[], unsaid: number): number {
  const parties = [...groupBy(placed, ({ deviceToken }) => deviceToken ?? 'staff').values()];
  return parties.reduce(
    (sum, orders) => sum + Math.max(...orders.map((order) => order.guestCount ?? unsaid)),
    0,
  );
}

/**
 * Returns what an order costs on top of its dishes, in cents. Each guest pays the cover charge, or all you can eat,
 * once per visit, however often they order.
 */
export function chargesOf(restaurant: Stored<Restaurant>, before: readonly Placed[], order: Placed): number {
  if (order.orderType !== 'TABLE') return order.deliveryFeeCents ?? 0;
  const alike = before.filter(
    ({ orderType, ayceMode = false }) => orderType === 'TABLE' && ayceMode === (order.ayceMode ?? false),
  );
  // An order without a number of guests pays all you can eat for one person, but no cover charge.
  const unsaid = order.ayceMode ? 1 : 0;
  const price = order.ayceMode ? eurosToCents(restaurant.aycePrice ?? 0) : restaurant.copertoCents;
  return price * (countGuests([...alike, order], unsaid) - countGuests(alike, unsaid));
}
