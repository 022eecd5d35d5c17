import { serverNow } from '../../core/http/serverClock';
import { groupBy } from '../../core/text/values';
import { awaitedFirst, isOver, type TableOrders } from '../kitchen/kitchenModel';
import { isCreatedToday, isTakeawayOrder, owedCents, owedText, type Order } from './ordersModel';
import { isActiveOrder, type OrderStatusFilter } from './orderStatus';

/** Filters and groups orders for the staff's orders page. */

export interface OrderFilters {
  status: OrderStatusFilter;
  onlyToday: boolean;
  onlyFromEvent: boolean;
  tableNumber: number | null;
}

export const NO_FILTERS: OrderFilters = {
  status: 'ALL',
  onlyToday: false,
  onlyFromEvent: false,
  tableNumber: null,
};

const isAtTable = (order: Order) => !order.isKiosk && !isTakeawayOrder(order);

/** Returns the orders that freeing the table closes, regardless of the filters. */
export const openOrdersAt = (orders: readonly Order[], tableNumber: number) =>
  orders.filter(
    (order) => order.tableNumber === tableNumber && isAtTable(order) && isActiveOrder(order.status),
  );

/** No time means "as soon as possible", so it comes first. */
const timeOf = (instant: string | null | undefined) => Date.parse(instant ?? '') || 0;

export function listOrders(orders: readonly Order[], filters: OrderFilters, now = serverNow()) {
  const filtered = orders.filter(
    (order) =>
      (!filters.onlyToday || isCreatedToday(order, now)) &&
      (!filters.onlyFromEvent || order.menuEventId != null),
  );
  // The table filter doesn't apply to kiosk and takeaway orders: they have no table, so it would hide them all.
  const atTable = filtered.filter(
    ({ tableNumber }) => filters.tableNumber === null || tableNumber === filters.tableNumber,
  );
  const staffed = atTable.filter(({ isKiosk }) => !isKiosk);
  const withStatus = (status: OrderStatusFilter) => {
    if (status === 'ALL') return staffed;
    const inIt = staffed.filter((order) => order.status === status);
    return status === 'TABLE_CLEARED' ? inIt : inIt.filter((order) => !isOver(order, now));
  };
  const atTables = atTable.filter(isAtTable);

  return {
    listed: withStatus(filters.status),
    countOf: (status: OrderStatusFilter) => withStatus(status).length,
    tables: byTableNumber(atTables.filter((order) => !isOver(order, now))),
    /** A pending kiosk order hasn't been paid yet. */
    kiosk: filtered
      .filter(({ isKiosk, status }) => isKiosk && status !== 'PENDING')
      .toSorted((left, right) => (left.kioskQueueNumber ?? 0) - (right.kioskQueueNumber ?? 0)),
    takeaway: filtered
      .filter((order) => isTakeawayOrder(order) && !isOver(order, now))
      .toSorted(
        (left, right) =>
          awaitedFirst(left, right, now.getTime()) ||
          timeOf(left.requestedTime) - timeOf(right.requestedTime),
      ),
    cleared: atTables.filter(({ status }) => !isActiveOrder(status)),
  };
}

/** Groups orders by table. Those without a table come last. */
function byTableNumber(orders: readonly Order[]): TableOrders[] {
  const place = ({ tableNumber }: TableOrders) => tableNumber ?? Infinity;
  return [...groupBy(orders, ({ tableNumber }) => tableNumber ?? null)]
    .map(([tableNumber, group]) => ({ tableNumber, orders: group }))
    .toSorted((left, right) => (place(left) < place(right) ? -1 : 1));
}

/** Returns today's orders by table, oldest first. Ignores the filters, and leaves out kiosk orders. */
export const todayByTable = (orders: readonly Order[]) =>
  byTableNumber(
    orders
      .filter((order) => !order.isKiosk && isCreatedToday(order))
      .toSorted((left, right) => timeOf(left.createdAt) - timeOf(right.createdAt)),
  );

export const countPending = (orders: readonly Order[]) =>
  orders.filter(({ status, isKiosk }) => status === 'PENDING' && !isKiosk).length;

export const tablesOf = (orders: readonly Order[]): number[] =>
  [...new Set(orders.map(({ tableNumber }) => tableNumber))]
    .filter((tableNumber) => tableNumber !== null)
    .toSorted((left, right) => left - right);

/**
 * Warns before a table is freed that has a pending payment, or has paid only in part. A table that has paid nothing
 * gets no warning: it may have paid at the venue's own till, which doesn't mark orders as paid.
 */
export function unpaidWarning(orders: readonly Order[]): string | null {
  const waiting = orders.filter(({ paymentStatus }) => paymentStatus === 'PENDING').length;
  const owed = orders.some(({ paymentStatus }) => paymentStatus === 'PAID') ? owedCents(orders) : 0;
  const request =
    waiting === 1
      ? "c'è 1 pagamento in attesa su questo tavolo."
      : `ci sono ${waiting} pagamenti in attesa su questo tavolo.`;
  const rest = owed > 0 && `restano da pagare ${owedText(orders)}.`;
  if (waiting === 0) return rest ? `Attenzione: ${rest}` : null;
  return `Attenzione: ${request}${rest ? ` In tutto ${rest}` : ''}`;
}
