import { useState } from 'react';
import { orderNoticeTitle, type Order } from '../../service/orders/ordersModel';
import { announce } from '../../ui/announce';

/** Rings once for each order and announces it to screen readers, even if the stream reports it again after a break. */
export function useOrderBell(ring: () => void) {
  const [heard, setHeard] = useState<ReadonlySet<number>>(new Set());
  return {
    heard,
    onNewOrder(order: Order): void {
      const { id } = order;
      if (heard.has(id)) return;
      setHeard((before) => new Set(before).add(id));
      ring();
      announce(`Nuovo ordine: ${orderNoticeTitle(order)}`);
    },
  };
}
