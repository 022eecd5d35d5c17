import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { throttle } from '../../core/stream/throttle';
import { useLatestRef } from '../../core/useLatestRef';
import { useNewOrders } from './useNewOrders';
import { withOrder, withStatus } from './liveOrders';
import type { Order } from './ordersModel';
import { isActiveOrder } from './orderStatus';
import { changeOrders, guestFinishedQuery, ordersQuery } from './ordersApi';
import { ordersSync } from './ordersSync';
import {
  notifyOrdersChanged,
  useOrdersStream,
  type GuestFinishedEvent,
  type OrderUpdatedEvent,
} from './orderStream';

/** Delays requests, notices and sounds until the order itself is on the screen. */
const AFTER_DRAWING_MS = 100;

/** Finds changes that send no event, such as a payment or a deleted order. */
const REREAD_EVERY_MS = 30_000;

interface OrderBoardOptions {
  /** Announces an order on this screen, with a notice or a sound. */
  onNewOrder?: (order: Order) => void;
  /** If given, the board also knows which tables have finished. */
  onGuestFinished?: (event: GuestFinishedEvent) => void;
}

/**
 * Provides the venue's live orders to all screens of dining room and kitchen. To change them, see `useOrderActions`,
 * `useItemDeliveries` and `useTableClearing`; for waiting times, see `serviceClock`.
 */
export function useOrderBoard(options: OrderBoardOptions = {}) {
  const client = useQueryClient();
  const latest = useLatestRef(options);
  const followsGuests = options.onGuestFinished !== undefined;

  // When the connection is back, the stream opens again, which already refreshes the orders.
  const read = useQuery({ ...ordersQuery, refetchInterval: false, refetchOnReconnect: false });
  const finished = useQuery({
    ...guestFinishedQuery,
    refetchInterval: REREAD_EVERY_MS,
    refetchIntervalInBackground: true,
    enabled: followsGuests,
  });

  // Not a `refetchInterval`: every event would restart it, so it would never fire while orders keep coming.
  const { refetch } = read;
  useEffect(() => {
    const timer = setInterval(() => void refetch({ cancelRefetch: false }), REREAD_EVERY_MS);
    return () => clearInterval(timer);
  }, [refetch]);

  // Throttled, because each event changes a table, and on a busy evening they come by the dozen.
  const refreshTables = useMemo(
    () => throttle(() => void client.invalidateQueries({ queryKey: ['tables'] })),
    [client],
  );

  // A deleted order sends no event, but its table may be free now. Only open orders count, because an older, closed
  // one may take its place in the list.
  const count = read.data?.filter(({ status }) => isActiveOrder(status)).length ?? 0;
  const countBefore = useRef(count);
  useEffect(() => {
    if (count < countBefore.current) refreshTables();
    countBefore.current = count;
  }, [count, refreshTables]);

  const announce = useNewOrders(
    read,
    useCallback(
      (order: Order) =>
        void setTimeout(() => {
          refreshTables();
          latest.current.onNewOrder?.(order);
          notifyOrdersChanged();
        }, AFTER_DRAWING_MS),
      [refreshTables, latest],
    ),
  );

  const onNewOrder = useCallback(
    (order: Order) => {
      changeOrders(client, withOrder(order));
      announce(order);
    },
    [client, announce],
  );

  const onOrderUpdated = useCallback(
    (event: OrderUpdatedEvent) => {
      changeOrders(client, withStatus(event));
      refreshTables();
    },
    [client, refreshTables],
  );

  const onGuestFinished = useCallback(
    (event: GuestFinishedEvent) => {
      refreshTables();
      latest.current.onGuestFinished?.(event);
    },
    [refreshTables, latest],
  );

  // Read again: the first read may have started before the stream, and events during a break may be lost.
  const onOpen = useCallback(() => {
    ordersSync.streamOpened();
    const readAgain = () => {
      if (!ordersSync.hasRead()) void client.invalidateQueries({ queryKey: ordersQuery.queryKey });
    };
    client.ensureQueryData(ordersQuery).then(readAgain, () => undefined);
    refreshTables();
  }, [client, refreshTables]);

  useOrdersStream(
    onNewOrder,
    onOrderUpdated,
    followsGuests ? onGuestFinished : undefined,
    onOpen,
    ordersSync.streamBroke,
  );

  // A connection can stay open for minutes after the network is gone.
  useEffect(() => {
    window.addEventListener('offline', ordersSync.eventsMayBeMissing);
    return () => {
      window.removeEventListener('offline', ordersSync.eventsMayBeMissing);
      ordersSync.streamBroke();
    };
  }, []);

  return {
    /** For `AsyncView`. */
    read,
    orders: read.data ?? NONE,
    /** Returns when the guests of a table said that they have finished and wait for the bill. */
    finishedAt: (tableNumber: number | null) =>
      finished.data?.find((table) => table.tableNumber === tableNumber)?.finishedAt,
  };
}

const NONE: Order[] = [];

export type OrderBoard = ReturnType<typeof useOrderBoard>;
