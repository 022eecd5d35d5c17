import { orderStep, orderLookup } from '../../service/orders/ordersApi';
import type { Order } from '../../service/orders/ordersModel';
import type { OrderStatus } from '../../service/orders/orderStatus';
import { queueOfflineAction } from '../outbox/outbox';
import { queuedStatus, type OutboxAction } from '../outbox/outboxModel';

/** The steps of orders that wait for the network. */

export const orderStatusOutboxKey = (orderId: number) => `order-status:${orderId}`;

/** Keeps the step for later. It is sent only if the order then still stands as it is seen now. */
export const queueOrderStep = (
  order: Pick<Order, 'id' | 'status' | 'isKiosk' | 'createdAt'>,
  target: OrderStatus,
  label: string,
) =>
  queueOfflineAction({
    ...orderStep(order, target),
    label,
    key: orderStatusOutboxKey(order.id),
    seen: { ...orderLookup(order), statuses: [order.status], target },
  });

export const queuedStepOf = (pending: readonly OutboxAction[], orderId: number) =>
  queuedStatus<OrderStatus>(pending, orderStatusOutboxKey(orderId));

/** The orders as they will be once the waiting steps are sent. */
export const withQueuedSteps = (orders: readonly Order[], pending: readonly OutboxAction[]): Order[] =>
  orders.map((order) => {
    const status = queuedStepOf(pending, order.id);
    return status && status !== order.status ? { ...order, status } : order;
  });
