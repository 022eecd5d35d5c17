import { replaceEqualDeep } from '@tanstack/react-query';
import { serverNow } from '../../core/http/serverClock';
import type { Order } from './ordersModel';
import type { OrderUpdatedEvent } from './orderStream';

/** A change to the cached orders between two reads. */
export type OrdersChange = (orders: Order[]) => Order[];

export const withOrder =
  (order: Order): OrdersChange =>
  (orders) =>
    orders.some(({ id }) => id === order.id) ? orders : [order, ...orders];

export const withoutOrder =
  (orderId: number): OrdersChange =>
  (orders) =>
    orders.filter(({ id }) => id !== orderId);

/** Sets an order's status, which restarts its waiting time. If the order already has that status, nothing changes. */
export function withStatus({ orderId, status }: OrderUpdatedEvent): OrdersChange {
  const updatedAt = serverNow().toISOString();
  return (orders) =>
    orders.map((order) =>
      order.id === orderId && order.status !== status ? { ...order, status, updatedAt } : order,
    );
}

/** Like `withStatus`, but only if the order still has the status `from`. */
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

/** Reuses the objects of unchanged orders, wherever they are in the list, so that their cards don't render again. */
export function keepUnchanged(before: Order[] = [], now: Order[]): Order[] {
  const known = new Map(before.map((order) => [order.id, order]));
  const kept = now.map((order) => replaceEqualDeep(known.get(order.id), order));
  const isSame = kept.length === before.length && kept.every((order, index) => order === before[index]);
  return isSame ? before : kept;
}
