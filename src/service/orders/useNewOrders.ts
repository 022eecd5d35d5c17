import type { UseQueryResult } from '@tanstack/react-query';
import { useCallback, useEffect, useRef } from 'react';
import { NEWEST_ORDERS, sentAt } from './newestOrders';
import type { Order } from './ordersModel';

const isToCook = ({ status }: Order) => status === 'PENDING' || status === 'CONFIRMED';

/**
 * Announces new orders that a refresh finds because the stream was down or silent. Returns a function that announces
 * an order from the stream, unless a refresh was quicker.
 */
export function useNewOrders(read: UseQueryResult<Order[]>, announce: (order: Order) => void) {
  const { data: orders, isFetchedAfterMount } = read;
  const known = useRef(new Set<number>());
  const foundByReading = useRef(new Set<number>());
  /** How far the first list goes back. Older orders that are found later aren't new. */
  const since = useRef<number>(undefined);

  useEffect(() => {
    if (!orders || !isFetchedAfterMount) return;
    for (const order of orders) {
      const isNews = since.current !== undefined && sentAt(order) > since.current;
      if (isNews && !known.current.has(order.id) && isToCook(order)) {
        foundByReading.current.add(order.id);
        announce(order);
      }
      known.current.add(order.id);
    }
    const last = orders[NEWEST_ORDERS - 1];
    since.current ??= last ? sentAt(last) : 0;
  }, [orders, isFetchedAfterMount, announce]);

  return useCallback(
    (order: Order) => {
      known.current.add(order.id);
      if (!foundByReading.current.delete(order.id)) announce(order);
    },
    [announce],
  );
}
