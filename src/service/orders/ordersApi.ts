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

/** What happened while a list was being read: the answer may be older. */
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
 * All orders, read once behind the newest: one that nobody has closed may be older than any that are read again.
 * Its key doesn't lie under theirs, or each refresh would read them all.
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
    // After a long break, orders may have come and gone between those that were known and the newest.
    if (!newest.some(({ id }) => before.some((order) => order.id === id)))
      client.removeQueries(allOrdersQuery);
    // Once the newest are in the cache, to which it adds the others.
    setTimeout(() => client.ensureQueryData(allOrdersQuery).catch(() => undefined));
    return withOlder(newest, before);
  },
  staleTime: 0,
  gcTime: Infinity,
  meta: { toSave: (orders: Order[]) => orders.filter((order) => !isOver(order)) },
  structuralSharing: (before, now) => keepUnchanged(before as Order[] | undefined, now as Order[]),
});

/** Brings a change to the shared orders, also to the list that is just being read. */
export function changeOrders(client: QueryClient, change: OrdersChange): void {
  for (const meanwhile of readsUnderWay) meanwhile.push(change);
  client.setQueryData(ordersQuery.queryKey, (orders) => orders && change(orders));
}

/** The tables whose guests have finished. Its key lies under that of the tables, so both are read again together. */
export const guestFinishedQuery = queryOptions({
  queryKey: ['tables', 'guest-finished'],
  queryFn: () => readList<GuestFinishedEvent>('/api/tables/guest-finished'),
  staleTime: 0,
});

/** In a bad network a request can hang for minutes. Who serves guests would rather know at once. */
const PATIENCE = { timeout: 10_000 };

/** Where the order is found again. */
export const orderLookup = ({ id, createdAt }: Pick<Order, 'id' | 'createdAt'>) => ({
  id,
  createdAt,
  list: ORDERS_PATH,
  newest: `${ORDERS_PATH}?limit=${NEWEST_ORDERS}`,
});

/** How the order stands on the server; nothing once it is gone. */
export const readOrder = (order: Order) => findListed<Order>(orderLookup(order), PATIENCE);

export async function readOrderStatus(order: Order): Promise<OrderStatus | undefined> {
  return (await readOrder(order))?.status;
}

type SteppedOrder = Pick<Order, 'id' | 'isKiosk'>;

/** The request that moves an order, sent now or kept for later. */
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
  /** The same for the same order, however often it is sent. */
  clientRequestId: string;
}

export const createManualOrder = (order: ManualOrderPayload) =>
  postRecord<Order>('/api/orders/manual', order, PATIENCE);

/** Guests who left without paying. It stays with the venue's records of the table. */
export interface VazeDideReport {
  tableNumber: number | null;
  orderId: number | null;
  paymentRequestId: number | null;
  reportText: string;
}

export const sendVazeDideReport = (report: VazeDideReport) =>
  apiClient.post('/api/vaze-dide-reports', report);
