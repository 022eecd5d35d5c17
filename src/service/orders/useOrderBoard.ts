import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useRef } from 'react';
import { withOrder, withStatus } from './liveOrders';
import type { Order } from './ordersModel';
import { changeOrders, guestFinishedQuery, ordersQuery } from './ordersApi';
import {
  notifyOrdersChanged,
  useOrdersStream,
  type GuestFinishedEvent,
  type OrderUpdatedEvent,
} from './orderStream';

/** Repairs what no event told, a deleted order for example. */
const REREAD_EVERY = { refetchInterval: 30_000, refetchIntervalInBackground: true };

interface OrderBoardOptions {
  /** How this screen announces an order: its notice, its sound. */
  onNewOrder?: (order: Order) => void;
  /** With it the board also knows which tables have finished. */
  onGuestFinished?: (event: GuestFinishedEvent) => void;
}

/**
 * The venue's orders, live, for every screen of dining room and kitchen. What can be done with one of them is
 * in `useOrderActions`, `useItemDeliveries` and `useTableClearing`; how long it waits, in `serviceClock`.
 */
export function useOrderBoard(options: OrderBoardOptions = {}) {
  const client = useQueryClient();
  const latest = useRef(options);
  useEffect(() => {
    latest.current = options;
  });
  const followsGuests = options.onGuestFinished !== undefined;

  const refreshTables = useCallback(() => client.invalidateQueries({ queryKey: ['tables'] }), [client]);

  const onNewOrder = useCallback(
    (order: Order) => {
      changeOrders(client, withOrder(order));
      void refreshTables();
      latest.current.onNewOrder?.(order);
      notifyOrdersChanged();
    },
    [client, refreshTables],
  );

  const onOrderUpdated = useCallback(
    (event: OrderUpdatedEvent) => {
      changeOrders(client, withStatus(event));
      void refreshTables();
    },
    [client, refreshTables],
  );

  const onGuestFinished = useCallback(
    (event: GuestFinishedEvent) => {
      void refreshTables();
      latest.current.onGuestFinished?.(event);
    },
    [refreshTables],
  );

  // The first reading may have begun before the stream; after a break, the server may have forgotten events.
  const onOpen = useCallback(() => {
    void client
      .ensureQueryData(ordersQuery)
      .then(() => client.invalidateQueries({ queryKey: ordersQuery.queryKey }))
      .catch(() => undefined);
    void refreshTables();
  }, [client, refreshTables]);

  useOrdersStream(onNewOrder, onOrderUpdated, followsGuests ? onGuestFinished : undefined, onOpen);

  const read = useQuery({ ...ordersQuery, ...REREAD_EVERY });
  const finished = useQuery({ ...guestFinishedQuery, ...REREAD_EVERY, enabled: followsGuests });

  return {
    /** For `AsyncView`. */
    read,
    orders: read.data ?? NONE,
    /** The tables whose guests wait for the bill, with the time at which they said so. */
    finishedAt: (tableNumber: number | null) =>
      finished.data?.find((table) => table.tableNumber === tableNumber)?.finishedAt,
  };
}

const NONE: Order[] = [];

export type OrderBoard = ReturnType<typeof useOrderBoard>;
