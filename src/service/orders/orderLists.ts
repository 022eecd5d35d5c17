import { serverNow } from '../../core/http/serverClock';
import { groupBy } from '../../core/text/values';
import { awaitedFirst, isOver, type TableOrders } from '../kitchen/kitchenModel';
import { isCreatedToday, isTakeawayOrder, owedCents, owedText, type Order } from './ordersModel';
import { isActiveOrder, type OrderStatusFilter } from './orderStatus';

/** Which orders the staff's page lists, and under which table. */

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

/** What freeing the table closes, whichever of it the filters show. */
export const openOrdersAt = (orders: readonly Order[], tableNumber: number) =>
  orders.filter(
    (order) => order.tableNumber === tableNumber && isAtTable(order) && isActiveOrder(order.status),
  );

/** No time is the earliest: as soon as possible. */
const timeOf = (instant: string | null | undefined) => Date.parse(instant ?? '') || 0;

export function listOrders(orders: readonly Order[], filters: OrderFilters, now = serverNow()) {
  const filtered = orders.filter(
    (order) =>
      (!filters.onlyToday || isCreatedToday(order, now)) &&
      (!filters.onlyFromEvent || order.menuEventId != null),
  );
  // The kiosk's and the takeaway orders have no table: the choice of one would hide them all from the counter.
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
    /** How many orders a choice of state would list. */
    countOf: (status: OrderStatusFilter) => withStatus(status).length,
    tables: byTableNumber(atTables.filter((order) => !isOver(order, now))),
    /** One that still waits has not been paid. */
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

/** The orders of each table as they are listed; those without a table come last. */
function byTableNumber(orders: readonly Order[]): TableOrders[] {
  const place = ({ tableNumber }: TableOrders) => tableNumber ?? Infinity;
  return [...groupBy(orders, ({ tableNumber }) => tableNumber ?? null)]
    .map(([tableNumber, group]) => ({ tableNumber, orders: group }))
    .toSorted((left, right) => (place(left) < place(right) ? -1 : 1));
}

/** All of the calendar day but the kiosk's, whatever the filters say, each table's oldest first. */
export const todayByTable = (orders: readonly Order[]) =>
  byTableNumber(
    orders
      .filter((order) => !order.isKiosk && isCreatedToday(order))
      .toSorted((left, right) => timeOf(left.createdAt) - timeOf(right.createdAt)),
  );

export const countPending = (orders: readonly Order[]) =>
  orders.filter(({ status, isKiosk }) => status === 'PENDING' && !isKiosk).length;

/** The tables that have orders, for the choice of one. */
export const tablesOf = (orders: readonly Order[]): number[] =>
  [...new Set(orders.map(({ tableNumber }) => tableNumber))]
    .filter((tableNumber) => tableNumber !== null)
    .toSorted((left, right) => left - right);

/**
 * Warns whoever frees a table where a payment is still awaited, or where others have paid and something is left. Of a
 * table that has paid nothing here nobody knows: a till of the venue's own marks no order as paid.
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
