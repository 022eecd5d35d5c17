import { serverNow } from '../../core/http/serverClock';
import { isOfThisService } from '../kitchen/kitchenModel';
import type { Order } from '../orders/ordersModel';

const isServed = ({ status }: Order) => status === 'DELIVERED';

/**
 * The kiosk's orders as the counter works through them: those of today to hand out come first. The numbers begin
 * again after a reset, so what was served on earlier days is kept apart, or three cards would read "#1".
 */
export function kioskQueue(orders: readonly Order[], now = serverNow()) {
  const isRecent = (order: Order) => isOfThisService(order, now);
  const rank = (order: Order) => Number(isServed(order)) * 2 + Number(!isRecent(order));
  return {
    recent: orders
      .filter((order) => !isServed(order) || isRecent(order))
      .toSorted((left, right) => rank(left) - rank(right)),
    earlier: orders
      .filter((order) => isServed(order) && !isRecent(order))
      .toSorted((left, right) => right.createdAt.localeCompare(left.createdAt)),
  };
}
