import { eurosToCents } from '../../src/core/text/money';
import { groupBy } from '../../src/core/text/values';
import type { Order } from '../../src/service/orders/ordersModel';
import type { Restaurant } from '../../src/venue/restaurant';
import type { Stored } from '../kit/store';

/** What guests pay beside the dishes. */

type Placed = Stored<
  Pick<Order, 'orderType' | 'guestCount' | 'ayceMode'> & { deviceToken?: string; deliveryFeeCents?: number }
>;

/** Each phone, and the staff, say how many they order for; who was counted by another doesn't count himself again. */
export function countGuests(placed: readonly Placed[], unsaid: number): number {
  const parties = [...groupBy(placed, ({ deviceToken }) => deviceToken ?? 'staff').values()];
  return parties.reduce(
    (sum, orders) => sum + Math.max(...orders.map((order) => order.guestCount ?? unsaid)),
    0,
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
