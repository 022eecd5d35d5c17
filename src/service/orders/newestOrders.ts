import { serverNow } from '../../core/http/serverClock';
import { byTimeSent, isOfThisService, isOver } from '../kitchen/kitchenModel';
import { isCreatedToday, lastChangeOf, type Order } from './ordersModel';
import { isActiveOrder } from './orderStatus';

/** Which orders the screens of the service hold: the newest, the rest of today's, and those before that nobody closed. */

/** So many of the newest orders are read again and again. A year's would be 60,000. */
export const NEWEST_ORDERS = 200;

/** At a table somebody works on an order until the guests have left, elsewhere until it is handed over. */
const isAtWork = ({ status, tableNumber }: Order) =>
  isActiveOrder(status) && (tableNumber !== null || status !== 'DELIVERED');

/** How many orders a re-read asks for: on a busy day it goes further back, to the oldest that somebody works on. */
export const countToRead = (orders: readonly Order[], now = serverNow()): number =>
  Math.max(
    NEWEST_ORDERS,
    1 + orders.findLastIndex((order) => isAtWork(order) && isOfThisService(order, now)),
  );

export const sentAt = ({ createdAt }: Order): number => Date.parse(createdAt);

const TWO_DAYS = 2 * 24 * 3_600_000;

/** Where nobody frees the tables, their orders stay open for ever. A takeaway may be ordered for a later day. */
const isRecent = (order: Order, now: Date) =>
  Math.max(Date.parse(lastChangeOf(order)), Date.parse(order.requestedTime ?? '') || 0) >
  now.getTime() - TWO_DAYS;

/**
 * What the screens need of a list that goes further back, newest first however the server lists it. A table that isn't
 * free keeps its last order, however old: without one nobody could free it.
 */
export function neededOf(listed: readonly Order[], now = serverNow()): Order[] {
  const orders = listed.toSorted((left, right) => byTimeSent(right, left));
  const count = countToRead(orders, now);
  const tables = new Set<number | null>();
  return orders.filter((order, index) => {
    const { tableNumber } = order;
    // The day's sums are told of all its orders.
    if (isOver(order, now)) return index < count || isCreatedToday(order, now);
    const isLastOfTable = tableNumber !== null && !tables.has(tableNumber);
    tables.add(tableNumber);
    return index < count || isLastOfTable || isRecent(order, now);
  });
}

/** A fresh read of the newest orders, and what is needed of those that were known before. */
export function withOlder(newest: readonly Order[], known: readonly Order[], now = serverNow()): Order[] {
  const from = Math.min(...newest.map(sentAt));
  const listed = new Set(newest.map(({ id }) => id));
  const older = known.filter((order) => sentAt(order) <= from && !listed.has(order.id));
  return neededOf([...newest, ...older], now);
}
