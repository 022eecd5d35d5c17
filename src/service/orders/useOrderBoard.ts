import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { useNewOrders } from './useNewOrders';
import { withOrder, withStatus } from './liveOrders';
import type { Order } from './ordersModel';
import { changeOrders, guestFinishedQuery, ordersContact, ordersQuery } from './ordersApi';
import {
  notifyOrdersChanged,
  useOrdersStream,
  type GuestFinishedEvent,
  type OrderUpdatedEvent,
} from './orderStream';

/** Repairs what no event told, a deleted order for example. */
const REREAD_EVERY = { refetchInterval: 30_000, refetchIntervalInBackground: true };

interface OrderBoardOptions {
  /** All orders, unless the screen has a list of its own. */
  query?: typeof ordersQuery;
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
  const latest = useLatestRef(options);
  const { query = ordersQuery } = options;
  const followsGuests = options.onGuestFinished !== undefined;

  const read = useQuery({ ...query, ...REREAD_EVERY });
  const finished = useQuery({ ...guestFinishedQuery, ...REREAD_EVERY, enabled: followsGuests });

  const refreshTables = useCallback(() => client.invalidateQueries({ queryKey: ['tables'] }), [client]);

  const announce = useNewOrders(
    read,
    useCallback(
      (order: Order) => {
        void refreshTables();
        latest.current.onNewOrder?.(order);
        notifyOrdersChanged();
      },
      [refreshTables, latest],
    ),
  );

  const onNewOrder = useCallback(
    (order: Order) => {
      announce(order);
      changeOrders(client, withOrder(order));
    },
    [client, announce],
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
    [refreshTables, latest],
  );

  // The first reading may have begun before the stream; after a break, the server may have forgotten events.
  const onOpen = useCallback(() => {
    Object.assign(ordersContact, { isStreaming: true, isRead: false });
    void client
      .ensureQueryData(query)
      .then(() => client.invalidateQueries({ queryKey: ordersQuery.queryKey }))
      .catch(() => undefined);
    void refreshTables();
  }, [client, query, refreshTables]);

  useOrdersStream(onNewOrder, onOrderUpdated, followsGuests ? onGuestFinished : undefined, onOpen, onBreak);

  // A connection can outlive the network by minutes without breaking.
  useEffect(() => {
    const onOffline = () => (ordersContact.isRead = false);
    window.addEventListener('offline', onOffline);
    return () => {
      window.removeEventListener('offline', onOffline);
      onBreak();
    };
  }, []);

  return {
    /** For `AsyncView`. */
    read,
    orders: read.data ?? NONE,
    /** The tables whose guests wait for the bill, with the time at which they said so. */
    finishedAt: (tableNumber: number | null) =>
      finished.data?.find((table) => table.tableNumber === tableNumber)?.finishedAt,
  };
}

function onBreak(): void {
  ordersContact.isStreaming = false;
}

const NONE: Order[] = [];

export type OrderBoard = ReturnType<typeof useOrderBoard>;
