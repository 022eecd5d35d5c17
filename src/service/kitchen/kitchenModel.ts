import { serverNow, serverTime } from '../../core/http/serverClock';
import { groupBy } from '../../core/text/values';
import type { KdsStation } from '../../menu/categories/kitchenStations';
import { isCreatedToday, lastChangeOf, type Order, type OrderItem } from '../orders/ordersModel';
import { isActiveOrder } from '../orders/orderStatus';

const HOUR = 3_600_000;

/** True for orders from today or the last six hours: no ticket may vanish at midnight in a bar that is still open. */
export const isOfThisService = (order: Pick<Order, 'createdAt'>, now = serverNow()): boolean =>
  isCreatedToday(order, now) || now.getTime() - Date.parse(order.createdAt) < 6 * HOUR;

/**
 * True when staff are done with an order: at a table once it is freed, otherwise at the end of the service in which
 * the order was handed over. Without that end, such orders would pile up.
 */
export const isOver = (order: Order, now?: Date): boolean =>
  !isActiveOrder(order.status) ||
  (order.status === 'DELIVERED' &&
    order.tableNumber === null &&
    !isOfThisService({ createdAt: lastChangeOf(order) }, now));

/** How long a served order keeps its place on the screen, so that a mistaken "SERVITO" is noticed and undone. */
const UNDO_MS = 10 * 60_000;

export const isLongServed = (order: Order, now: number) =>
  order.status === 'DELIVERED' && now - Date.parse(lastChangeOf(order)) > UNDO_MS;

/**
 * Sorts orders that were served a while ago to the end. A recently served one keeps its place, with its undo button.
 */
export const awaitedFirst = (left: Order, right: Order, now = serverTime()): number =>
  Number(isLongServed(left, now)) - Number(isLongServed(right, now));

export interface TableOrders {
  tableNumber: number | null;
  /** Oldest first, so the first order is the first course. */
  orders: Order[];
}

interface GroupingOptions {
  /** Only orders since midnight, even if the service isn't over yet. */
  onlyToday?: boolean;
  /** Only orders with a dish for this station. Their other dishes are included. */
  stationFilter?: string | null;
  now?: Date;
}

/** Groups the open orders by table. Those without a table come first. */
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
 * True for an order that still has to be cooked but appears at no kitchen station, because its food has none. With
 * drinks it appears at the bar, so only the other stations are warned.
 */
export const isOfNoStation = ({ status, items }: Order, lookedAt: KdsStation) =>
  (status === 'PENDING' || status === 'CONFIRMED') &&
  items.some(({ kdsStation }) => !kdsStation) &&
  items.every(({ kdsStation }) => !kdsStation || (kdsStation === 'Bar' && lookedAt !== 'Bar'));

export const byTimeSent = (left: Pick<Order, 'createdAt'>, right: Pick<Order, 'createdAt'>): number =>
  new Date(left.createdAt).getTime() - new Date(right.createdAt).getTime();

/** Returns how many units of each line were served, by line ID. */
export function deliveredQuantitiesById(items: readonly OrderItem[]): Record<number, number> {
  const known = items.filter((item) => item.id !== undefined);
  return Object.fromEntries(known.map(({ id, deliveredQuantity = 0 }) => [id, deliveredQuantity]));
}
