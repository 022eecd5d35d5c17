import { serverNow } from '../../core/http/serverClock';
import { byTimeSent, isOfThisService, isOver } from '../kitchen/kitchenModel';
import { isCreatedToday, lastChangeOf, type Order } from './ordersModel';
import { isActiveOrder } from './orderStatus';

/** Decides which orders the screens keep: the newest ones, all of today's, and older ones that are still open. */

/** How many orders a refresh reads at least. A whole year would be 60,000. */
export const NEWEST_ORDERS = 200;

/** True while an order needs staff: at a table until it is freed, otherwise until the order is handed over. */
const needsStaff = ({ status, tableNumber }: Order) =>
  isActiveOrder(status) && (tableNumber !== null || status !== 'DELIVERED');

/** Returns how many orders a refresh reads. On a busy day it goes back to the oldest one that still needs staff. */
export const countToRead = (orders: readonly Order[], now = serverNow()): number =>
  Math.max(
    NEWEST_ORDERS,
    1 + orders.findLastIndex((order) => needsStaff(order) && isOfThisService(order, now)),
  );

export const sentAt = ({ createdAt }: Order): number => Date.parse(createdAt);

const TWO_DAYS = 2 * 24 * 3_600_000;

/** False after two days, because some venues never free their tables. Takeaway for a later day still counts. */
const isRecent = (order: Order, now: Date) =>
  Math.max(Date.parse(lastChangeOf(order)), Date.parse(order.requestedTime ?? '') || 0) >
  now.getTime() - TWO_DAYS;

/**
 * Returns the orders that the screens need, newest first. An occupied table keeps its last order, however old,
 * because without one nobody could free it.
 */
export function neededOf(listed: readonly Order[], now = serverNow()): Order[] {
  const orders = listed.toSorted((left, right) => byTimeSent(right, left));
  const count = countToRead(orders, now);
  const tables = new Set<number | null>();
  return orders.filter((order, index) => {
    const { tableNumber } = order;
    // All of today's orders are needed for the day's totals.
    if (isOver(order, now)) return index < count || isCreatedToday(order, now);
    const isLastOfTable = tableNumber !== null && !tables.has(tableNumber);
    tables.add(tableNumber);
    return index < count || isLastOfTable || isRecent(order, now);
  });
}

/** Adds the older orders that are still needed to the newest ones. */
export function withOlder(newest: readonly Order[], known: readonly Order[], now = serverNow()): Order[] {
  const from = Math.min(...newest.map(sentAt));
  const listed = new Set(newest.map(({ id }) => id));
  const older = known.filter((order) => sentAt(order) <= from && !listed.has(order.id));
  return neededOf([...newest, ...older], now);
}
