import { useEffect } from 'react';
import { ORDERS_CHANGED_EVENT } from '../../core/badges/badgeEvents';
import { authenticatedSse } from '../../core/stream/eventStream';
import { throttle } from '../../core/stream/throttle';
import { tidyOrder, type Order } from './ordersModel';
import type { OrderStatus } from './orderStatus';

export interface OrderUpdatedEvent {
  orderId: number;
  status: OrderStatus;
}

export interface GuestFinishedEvent {
  tableNumber: number;
  finishedAt: string;
}

/**
 * Follows the venue's orders while the screen is shown. Callbacks must be stable, because a new one opens a new
 * stream. `onOpen` means that earlier events may have been missed, `onBreak` that the next ones will be.
 */
export function useOrdersStream(
  onNewOrder: (order: Order) => void,
  onOrderUpdated: (event: OrderUpdatedEvent) => void,
  onGuestFinished?: (event: GuestFinishedEvent) => void,
  onOpen?: () => void,
  onBreak?: () => void,
): void {
  useEffect(() => {
    const handlers: Record<string, (data: string) => void> = {
      'new-order': (data) => onNewOrder(tidyOrder(JSON.parse(data))),
      'order-updated': (data) => onOrderUpdated(JSON.parse(data)),
    };
    if (onGuestFinished) handlers['guest-finished'] = (data) => onGuestFinished(JSON.parse(data));
    return authenticatedSse('/api/orders/stream', handlers, onOpen, onBreak);
  }, [onNewOrder, onOrderUpdated, onGuestFinished, onOpen, onBreak]);
}

/** Tells other parts of the page that orders were added or changed. */
export const notifyOrdersChanged = throttle(() => void window.dispatchEvent(new Event(ORDERS_CHANGED_EVENT)));
