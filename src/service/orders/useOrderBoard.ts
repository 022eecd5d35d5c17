import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { gathered } from '../../core/stream/gathered';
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

/** Requests, notices and sounds wait until the order itself is on the screen. */
const AFTER_DRAWING_MS = 100;

/** Repairs what no event told: a payment, or a deleted order. */
const REREAD_EVERY_MS = 30_000;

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
  const latest = useLatestRef(options);
  const followsGuests = options.onGuestFinished !== undefined;

  // When the line is back the stream opens anew, and that reads them again.
  const read = useQuery({ ...ordersQuery, refetchInterval: false, refetchOnReconnect: false });
  const finished = useQuery({
    ...guestFinishedQuery,
    refetchInterval: REREAD_EVERY_MS,
    refetchIntervalInBackground: true,
    enabled: followsGuests,
  });

  // Each event would start a `refetchInterval` anew: while orders keep coming, it never ends.
  const { refetch } = read;
  useEffect(() => {
    const timer = setInterval(() => void refetch({ cancelRefetch: false }), REREAD_EVERY_MS);
    return () => clearInterval(timer);
  }, [refetch]);

  // On a busy evening events come by the dozen, and each changes a table.
  const refreshTables = useMemo(
    () => gathered(() => void client.invalidateQueries({ queryKey: ['tables'] })),
    [client],
  );

  // No event tells of a deleted order, and its table may be free now. In the list an older, closed one takes its place.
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

  // The first reading may have begun before the stream; after a break, the server may have forgotten events.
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

  // A connection can outlive the network by minutes without breaking.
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
    /** The tables whose guests wait for the bill, with the time at which they said so. */
    finishedAt: (tableNumber: number | null) =>
      finished.data?.find((table) => table.tableNumber === tableNumber)?.finishedAt,
  };
}

const NONE: Order[] = [];

export type OrderBoard = ReturnType<typeof useOrderBoard>;
