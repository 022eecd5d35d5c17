import { replaceEqualDeep } from '@tanstack/react-query';
import { serverNow } from '../../core/http/serverClock';
import type { Order } from './ordersModel';
import type { OrderUpdatedEvent } from './orderStream';

/** How the list of orders changes between two readings. */
export type OrdersChange = (orders: Order[]) => Order[];

export const withOrder =
  (order: Order): OrdersChange =>
  (orders) =>
    orders.some(({ id }) => id === order.id) ? orders : [order, ...orders];

export const withoutOrder =
  (orderId: number): OrdersChange =>
  (orders) =>
    orders.filter(({ id }) => id !== orderId);

/** The order waits in its new state from now on; the echo of a change that is already there changes nothing. */
export function withStatus({ orderId, status }: OrderUpdatedEvent): OrdersChange {
  const updatedAt = serverNow().toISOString();
  return (orders) =>
    orders.map((order) =>
      order.id === orderId && order.status !== status ? { ...order, status, updatedAt } : order,
    );
}

/** The same, but only where the order still stands as it did before the step. */
export const withStep =
  (step: OrderUpdatedEvent, from: Order['status']): OrdersChange =>
  (orders) =>
    orders.some(({ id, status }) => id === step.orderId && status === from)
      ? withStatus(step)(orders)
      : orders;

export const withDeliveries =
  (orderId: number, delivered: Readonly<Partial<Record<number, number>>>): OrdersChange =>
  (orders) =>
    orders.map((order) => {
      if (order.id !== orderId) return order;
      const items = order.items.map((item) => ({
        ...item,
        deliveredQuantity: delivered[item.id ?? -1] ?? item.deliveredQuantity,
      }));
      return { ...order, items };
    });

/** Orders that are as they were stay the same objects, wherever they stand now: their cards aren't drawn again. */
export function keepUnchanged(before: Order[] = [], now: Order[]): Order[] {
  const known = new Map(before.map((order) => [order.id, order]));
  const kept = now.map((order) => replaceEqualDeep(known.get(order.id), order));
  const isSame = kept.length === before.length && kept.every((order, index) => order === before[index]);
  return isSame ? before : kept;
}
