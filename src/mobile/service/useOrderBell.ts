import { useState } from 'react';
import type { Order } from '../../service/orders/ordersModel';

/** Rings once for each order, also when the stream tells of it again after a break. */
export function useOrderBell(ring: () => void) {
  const [heard, setHeard] = useState<ReadonlySet<number>>(new Set());
  return {
    heard,
    onNewOrder({ id }: Order): void {
      if (heard.has(id)) return;
      setHeard((before) => new Set(before).add(id));
      ring();
    },
  };
}
