import { serverNow, serverTime } from '../../core/http/serverClock';
import { groupBy } from '../../core/text/values';
import type { KdsStation } from '../../menu/categories/kitchenStations';
import { isCreatedToday, lastChangeOf, type Order, type OrderItem } from '../orders/ordersModel';
import { isActiveOrder } from '../orders/orderStatus';

const HOUR = 3_600_000;

/**
 * Whether an order belongs to the service that is going on: today's, and what came in the last six hours,
 * so that no ticket vanishes at midnight in a bar that is still open.
 */
export const isOfThisService = (order: Pick<Order, 'createdAt'>, now = serverNow()): boolean =>
  isCreatedToday(order, now) || now.getTime() - Date.parse(order.createdAt) < 6 * HOUR;

/**
 * Nothing is left to do about it. A table's orders end when it is freed; the others are handed over, stay in view for
 * the rest of the service, and would pile up for ever.
 */
export const isOver = (order: Order, now?: Date): boolean =>
  !isActiveOrder(order.status) ||
  (order.status === 'DELIVERED' &&
    order.tableNumber === null &&
    !isOfThisService({ createdAt: lastChangeOf(order) }, now));

/** A wrong "SERVITO" is noticed within this time, or not at the pass. */
const UNDO_MS = 10 * 60_000;

export const isLongServed = (order: Order, now: number) =>
  order.status === 'DELIVERED' && now - Date.parse(lastChangeOf(order)) > UNDO_MS;

/** Puts what is long gone below what somebody still waits for. A fresh one keeps its place, with its undo. */
export const awaitedFirst = (left: Order, right: Order, now = serverTime()): number =>
  Number(isLongServed(left, now)) - Number(isLongServed(right, now));

export interface TableOrders {
  tableNumber: number | null;
  /** Oldest first: the first is the first course. */
  orders: Order[];
}

interface GroupingOptions {
  /** Since midnight, also where the night isn't over. */
  onlyToday?: boolean;
  /** Only orders with a dish of this station. They stay whole. */
  stationFilter?: string | null;
  now?: Date;
}

/** The open orders by table, those without one first. */
export function groupOrdersByTable(
  orders: readonly Order[],
  { onlyToday = false, stationFilter, now = serverNow() }: GroupingOptions = {},
): TableOrders[] {
  const shown = orders.filter(
    (order) =>
      !isOver(order, now) &&
      (!onlyToday || isCreatedToday(order, now)) &&
      (!stationFilter || order.items.some(({ kdsStation }) => kdsStation === stationFilter)),
  );
  return [...groupBy(shown, ({ tableNumber }) => tableNumber ?? null)]
    .map(([tableNumber, group]) => ({ tableNumber, orders: group.toSorted(byTimeSent) }))
    .toSorted((left, right) => (left.tableNumber ?? 0) - (right.tableNumber ?? 0));
}

/**
 * Nobody has cooked it yet, and its categories name no station: whoever looks at one doesn't see it. A drink brings it
 * to the bar, where no pizza is made, and where it stands in view.
 */
export const isOfNoStation = ({ status, items }: Order, lookedAt: KdsStation) =>
  (status === 'PENDING' || status === 'CONFIRMED') &&
  items.some(({ kdsStation }) => !kdsStation) &&
  items.every(({ kdsStation }) => !kdsStation || (kdsStation === 'Bar' && lookedAt !== 'Bar'));

export const byTimeSent = (left: Pick<Order, 'createdAt'>, right: Pick<Order, 'createdAt'>): number =>
  new Date(left.createdAt).getTime() - new Date(right.createdAt).getTime();

/** How many units of each line are on the table, by the line's id. */
export function deliveredQuantitiesById(items: readonly OrderItem[]): Record<number, number> {
  const known = items.filter((item) => item.id !== undefined);
  return Object.fromEntries(known.map(({ id, deliveredQuantity = 0 }) => [id, deliveredQuantity]));
}
