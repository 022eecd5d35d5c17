import { ORDERS_PATH, orderStatusPath } from '../../service/orders/ordersApi';
import type { Order } from '../../service/orders/ordersModel';
import type { OrderStatus } from '../../service/orders/orderStatus';
import { queueOfflineAction } from '../outbox/outbox';
import type { OutboxAction } from '../outbox/outboxModel';

/** The steps of orders that wait for the network. */

export const orderStatusOutboxKey = (orderId: number) => `order-status:${orderId}`;

/** Keeps the step for later. It is sent only if the order then still stands as it is seen now. */
export const queueOrderStep = (
  { id, status: seen }: Pick<Order, 'id' | 'status'>,
  status: OrderStatus,
  label: string,
) =>
  queueOfflineAction({
    method: 'PUT',
    url: orderStatusPath(id),
    body: { status },
    label,
    key: orderStatusOutboxKey(id),
    seen: { list: ORDERS_PATH, id, statuses: [seen], target: status },
  });

export const queuedStepOf = (pending: readonly OutboxAction[], orderId: number) =>
  pending.find(({ key }) => key === orderStatusOutboxKey(orderId));

/** The orders as the member left them, also where the server hasn't heard of it yet. */
export const withQueuedSteps = (orders: readonly Order[], pending: readonly OutboxAction[]): Order[] =>
  orders.map((order) => {
    const step = queuedStepOf(pending, order.id)?.body as Pick<Order, 'status'> | undefined;
    return step && step.status !== order.status ? { ...order, status: step.status } : order;
  });
