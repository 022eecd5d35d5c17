import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, postRecord, readList } from '../../core/http/apiClient';
import { findListed } from '../../core/http/findListed';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { deliverKioskOrder } from '../kiosk/kioskDeskApi';
import { isOver } from '../kitchen/kitchenModel';
import { readAllOrders } from './allOrders';
import { keepUnchanged, type OrdersChange } from './liveOrders';
import { countToRead, NEWEST_ORDERS, sentAt, withOlder } from './newestOrders';
import { ordersSync } from './ordersSync';
import { tidyOrder, type Order } from './ordersModel';
import type { GuestFinishedEvent } from './orderStream';
import type { OrderStatus } from './orderStatus';

const ORDERS_PATH = '/api/orders';

/** The changes that arrive during each read. They are applied to its answer, which may be older. */
const readsUnderWay = new Set<OrdersChange[]>();

async function readOrders(read: () => Promise<Order[]>): Promise<Order[]> {
  const meanwhile: OrdersChange[] = [];
  readsUnderWay.add(meanwhile);
  try {
    const orders = (await read()).map(tidyOrder);
    return meanwhile.reduce((changed, change) => change(changed), orders);
  } finally {
    readsUnderWay.delete(meanwhile);
  }
}

async function readNewest(count: number): Promise<Order[]> {
  const noteRead = ordersSync.beginRead();
  try {
    const newest = await readOrders(() => readList(`${ORDERS_PATH}?limit=${count}`));
    noteRead(newest.length < NEWEST_ORDERS ? 0 : Math.min(...newest.map(sentAt)));
    return newest;
  } catch (error) {
    ordersSync.eventsMayBeMissing();
    throw error;
  }
}

/**
 * Reads all orders once, after the newest ones, because an open order may be older than those that each refresh
 * reads. The key doesn't start with `orders`, otherwise each refresh would read them all.
 */
const allOrdersQuery = queryOptions({
  queryKey: ['all-orders-read'],
  queryFn: async ({ client }) => {
    const noteRead = ordersSync.beginRead();
    const all = await readOrders(() => readAllOrders(ORDERS_PATH));
    noteRead(0);
    changeOrders(client, (orders) => withOlder(orders.slice(0, NEWEST_ORDERS), all));
    return true;
  },
  retry: false,
  gcTime: Infinity,
  meta: NEVER_SAVED,
});

/** The newest orders and all that are still open, for every screen of the service. */
export const ordersQuery = queryOptions({
  queryKey: ['orders'],
  queryFn: async ({ client }) => {
    const known = () => client.getQueryData<Order[]>(['orders']) ?? [];
    const newest = await readNewest(countToRead(known()));
    if (newest.length < NEWEST_ORDERS) return newest;

    const before = known();
    // After a long break, orders may be missing between the known ones and the newest, so read all of them again.
    if (!newest.some(({ id }) => before.some((order) => order.id === id)))
      client.removeQueries(allOrdersQuery);
    // Waits until the newest orders are in the cache, because this query adds the others to them.
    setTimeout(() => client.ensureQueryData(allOrdersQuery).catch(() => undefined));
    return withOlder(newest, before);
  },
  staleTime: 0,
  gcTime: Infinity,
  meta: { toSave: (orders: Order[]) => orders.filter((order) => !isOver(order)) },
  structuralSharing: (before, now) => keepUnchanged(before as Order[] | undefined, now as Order[]),
});

/** Applies a change to the cached orders, and to any read that is still running. */
export function changeOrders(client: QueryClient, change: OrdersChange): void {
  for (const meanwhile of readsUnderWay) meanwhile.push(change);
  client.setQueryData(ordersQuery.queryKey, (orders) => orders && change(orders));
}

/** The tables whose guests have finished. The key starts with `tables`, so both are refreshed together. */
export const guestFinishedQuery = queryOptions({
  queryKey: ['tables', 'guest-finished'],
  queryFn: () => readList<GuestFinishedEvent>('/api/tables/guest-finished'),
  staleTime: 0,
});

/** On a bad network, a request can hang for minutes. Waiters need to know sooner that it failed. */
const PATIENCE = { timeout: 10_000 };

/** Tells `findListed` where to find the order. */
export const orderLookup = ({ id, createdAt }: Pick<Order, 'id' | 'createdAt'>) => ({
  id,
  createdAt,
  list: ORDERS_PATH,
  newest: `${ORDERS_PATH}?limit=${NEWEST_ORDERS}`,
});

/** Reads the order as it is on the server, or undefined if it was deleted. */
export const readOrder = (order: Order) => findListed<Order>(orderLookup(order), PATIENCE);

export async function readOrderStatus(order: Order): Promise<OrderStatus | undefined> {
  return (await readOrder(order))?.status;
}

type SteppedOrder = Pick<Order, 'id' | 'isKiosk'>;

/** Returns the request that moves an order, to send now or to keep for later. */
export const orderStep = ({ id, isKiosk }: SteppedOrder, status: OrderStatus) =>
  isKiosk && status === 'DELIVERED'
    ? deliverKioskOrder(id)
    : ({ method: 'PUT', url: `/api/orders/${id}/status`, body: { status } } as const);

export function setOrderStatus(order: SteppedOrder, status: OrderStatus) {
  const { method, url, body } = orderStep(order, status);
  return apiClient.request({ method, url, data: body, ...PATIENCE });
}

export const deleteOrder = (id: number) => apiClient.delete(`/api/orders/${id}`);

export interface ItemDelivery {
  orderItemId: number;
  deliveredQuantity: number;
}

export const saveItemDeliveries = (id: number, items: ItemDelivery[]) =>
  apiClient.put(`/api/orders/${id}/item-deliveries`, { items });

/** An order that staff take at a table. */
export interface ManualOrderPayload {
  tableId: number;
  items: {
    dishId: number;
    quantity: number;
    note?: string;
    modifiers?: { modifierId: number; quantity: number }[];
  }[];
  guestCount?: number;
  /** Stays the same when the order is sent again, so that it isn't created twice. */
  clientRequestId: string;
}

export const createManualOrder = (order: ManualOrderPayload) =>
  postRecord<Order>('/api/orders/manual', order, PATIENCE);

/** A report of guests who left without paying. It is kept with the venue's records of the table. */
export interface VazeDideReport {
  tableNumber: number | null;
  orderId: number | null;
  paymentRequestId: number | null;
  reportText: string;
}

export const sendVazeDideReport = (report: VazeDideReport) =>
  apiClient.post('/api/vaze-dide-reports', report);
