import { serverNow } from '../../core/http/serverClock';
import { isOfThisService } from '../kitchen/kitchenModel';
import type { Order } from '../orders/ordersModel';

const isServed = ({ status }: Order) => status === 'DELIVERED';

/**
 * Sorts kiosk orders for the counter, with today's open orders first. Those served on earlier days are kept apart:
 * numbers restart after a reset, so several cards would read "#1".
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
