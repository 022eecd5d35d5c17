import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { apiClient, postRecord, readList } from '../../core/http/apiClient';
import { deliverKioskOrder } from '../kiosk/kioskDeskApi';
import { keepUnchanged, type OrdersChange } from './liveOrders';
import { tidyOrder, type Order } from './ordersModel';
import type { GuestFinishedEvent } from './orderStream';
import type { OrderStatus } from './orderStatus';

export const ORDERS_PATH = '/api/orders';

/** The orders on the screen are the server's only while the stream is open and they were read since it opened. */
export const ordersContact = { isStreaming: false, isRead: false };

/** What happened while the list was being read: the answer may be older. */
const readsUnderWay = new Set<OrdersChange[]>();

async function readOrders(path: string): Promise<Order[]> {
  const meanwhile: OrdersChange[] = [];
  readsUnderWay.add(meanwhile);
  try {
    const answer = await readList<Order>(path);
    ordersContact.isRead = true;
    return meanwhile.reduce((orders, change) => change(orders), answer.map(tidyOrder));
  } catch (error) {
    ordersContact.isRead = false;
    throw error;
  } finally {
    readsUnderWay.delete(meanwhile);
  }
}

const ordersListQuery = (queryKey: string[], path: string) =>
  queryOptions({
    queryKey,
    queryFn: () => readOrders(path),
    staleTime: 0,
    structuralSharing: (before, now) => keepUnchanged(before as Order[] | undefined, now as Order[]),
  });

/** The orders that dining room and kitchen share. Without a limit: an open order may be older than any. */
export const ordersQuery = ordersListQuery(['orders'], ORDERS_PATH);

/** What the orders page lists. Its key lies under the other, so both are read again together. */
export const latestOrdersQuery = ordersListQuery(['orders', 'latest'], `${ORDERS_PATH}?limit=200`);

/** Brings a change to the shared orders, also to the list that is just being read. */
export function changeOrders(client: QueryClient, change: OrdersChange): void {
  for (const meanwhile of readsUnderWay) meanwhile.push(change);
  for (const { queryKey } of [ordersQuery, latestOrdersQuery])
    client.setQueryData(queryKey, (orders) => orders && change(orders));
}

/** The tables whose guests have finished. Its key lies under that of the tables, so both are read again together. */
export const guestFinishedQuery = queryOptions({
  queryKey: ['tables', 'guest-finished'],
  queryFn: () => readList<GuestFinishedEvent>('/api/tables/guest-finished'),
  staleTime: 0,
});

/** In a bad network a request can hang for minutes. Who serves guests would rather know at once. */
const PATIENCE = { timeout: 10_000 };

/** How the order stands on the server; nothing once it is gone. */
export async function readOrderStatus(orderId: number): Promise<OrderStatus | undefined> {
  const orders = await readList<Order>(ORDERS_PATH, PATIENCE);
  return orders.find(({ id }) => id === orderId)?.status;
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
