import { orderLookup, ordersQuery, orderStep } from '../../service/orders/ordersApi';
import type { Order } from '../../service/orders/ordersModel';
import type { OrderStatus } from '../../service/orders/orderStatus';
import { queueOfflineAction } from '../outbox/outbox';
import { queuedStatus, type OutboxAction } from '../outbox/outboxModel';

/** Queues the status changes of orders while there is no network. */

export const orderStatusOutboxKey = (orderId: number) => `order-status:${orderId}`;

/** Saves the step for later. It is only sent if the order still has the status that is shown now. */
export const queueOrderStep = (
  order: Pick<Order, 'id' | 'status' | 'isKiosk' | 'createdAt'>,
  target: OrderStatus,
  label: string,
) =>
  queueOfflineAction({
    ...orderStep(order, target),
    label,
    key: orderStatusOutboxKey(order.id),
    seen: { ...orderLookup(order), statuses: [order.status], target, queryKey: ordersQuery.queryKey },
  });

export const queuedStepOf = (pending: readonly OutboxAction[], orderId: number) =>
  queuedStatus<OrderStatus>(pending, orderStatusOutboxKey(orderId));

/** Returns the orders as they will be once the queued steps are sent. */
export const withQueuedSteps = (orders: readonly Order[], pending: readonly OutboxAction[]): Order[] =>
  orders.map((order) => {
    const status = queuedStepOf(pending, order.id);
    return status && status !== order.status ? { ...order, status } : order;
  });
