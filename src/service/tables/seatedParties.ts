import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { formatTimeIt, todayInRome } from '../../core/text/dates';
import { reservationsQuery, type Reservation } from '../../reservations/records/reservationRecords';
import type { Order } from '../orders/ordersModel';

/** The guests of each table whose booking has arrived and who have ordered nothing yet, by the table's number. */
export type SeatedParties = ReadonlyMap<number, number>;

/** Nobody says when a party leaves that orders nothing. */
const LONGEST_WITHOUT_ORDER_MS = 3 * 60 * 60_000;

export function seatedParties(
  reservations: readonly Reservation[],
  orders: readonly Pick<Order, 'reservationId' | 'tableNumber' | 'createdAt'>[],
  now: number,
): SeatedParties {
  const present = new Date(now);
  // A booking's time is the venue's, whatever the device is set to.
  const ahead = now - Date.parse(`${todayInRome(present)}T${formatTimeIt(present.toISOString())}`);
  const parties = reservations.filter(({ id, status, reservationDate, reservationTime, tableNumber }) => {
    const bookedFor = Date.parse(`${reservationDate}T${reservationTime}`) + ahead;
    // Not every order names the booking that it belongs to.
    const isTheirs = (order: (typeof orders)[number]) =>
      order.reservationId == null
        ? order.tableNumber === tableNumber && Date.parse(order.createdAt) >= bookedFor
        : order.reservationId === id;
    return status === 'ARRIVED' && now - bookedFor < LONGEST_WITHOUT_ORDER_MS && !orders.some(isTheirs);
  });
  return new Map(
    parties.flatMap(({ tableNumber, guestsCount }) =>
      tableNumber == null ? [] : [[tableNumber, guestsCount]],
    ),
  );
}

const REREAD_EVERY_MS = 5 * 60_000;

/** Whoever may not read the bookings goes by the orders alone. */
export function useSeatedParties(orders: readonly Order[], now: number): SeatedParties {
  const { data } = useQuery({
    ...reservationsQuery,
    enabled: useAuth().hasPermission('RESERVATIONS'),
    refetchInterval: REREAD_EVERY_MS,
  });
  return useMemo(() => seatedParties(data ?? [], orders, now), [data, orders, now]);
}
