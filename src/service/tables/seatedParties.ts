import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { formatTimeIt, todayInRome } from '../../core/text/dates';
import { reservationsQuery, type Reservation } from '../../reservations/records/reservationRecords';
import type { Order } from '../orders/ordersModel';

/** The number of guests by table, for parties that have arrived for their booking but not ordered yet. */
export type SeatedParties = ReadonlyMap<number, number>;

/** After this time, a party without an order counts as gone, because nobody records when it leaves. */
const LONGEST_WITHOUT_ORDER_MS = 3 * 60 * 60_000;

export function seatedParties(
  reservations: readonly Reservation[],
  orders: readonly Pick<Order, 'reservationId' | 'tableNumber' | 'createdAt'>[],
  now: number,
): SeatedParties {
  const present = new Date(now);
  // Booking times are in the venue's time zone, which may not be the device's.
  const ahead = now - Date.parse(`${todayInRome(present)}T${formatTimeIt(present.toISOString())}`);
  const parties = reservations.filter(({ id, status, reservationDate, reservationTime, tableNumber }) => {
    const bookedFor = Date.parse(`${reservationDate}T${reservationTime}`) + ahead;
    // Not every order names its booking. Those that don't are matched by table and time.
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

/** Returns the seated parties, or none if the member may not read bookings. */
export function useSeatedParties(orders: readonly Order[], now: number): SeatedParties {
  const { data } = useQuery({
    ...reservationsQuery,
    enabled: useAuth().hasPermission('RESERVATIONS'),
    refetchInterval: REREAD_EVERY_MS,
  });
  return useMemo(() => seatedParties(data ?? [], orders, now), [data, orders, now]);
}
