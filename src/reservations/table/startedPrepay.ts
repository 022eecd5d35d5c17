import { useQuery } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { isRefused } from '../../core/http/errors';
import { UNPAID_TABLE_KEY } from '../../core/session/drafts';
import { isNumber, isRecord, isText } from '../../core/text/json';
import type { Deposit, PaidBookingRef } from '../booking/advancePayment';
import { bookingStatusQuery } from '../booking/bookingPaymentApi';
import type { BookingReturn } from '../booking/useBookingReturn';
import type { ConfirmedReservation } from './tableBookingModel';

/** The reservation that is still to be paid in this tab, for guests who come back without having paid. */

interface StartedPrepay extends ConfirmedReservation {
  restaurantSlug: string;
  prepay: Deposit;
}

export const tableBookingRef = (id: number, prepayToken: string): PaidBookingRef => ({
  bookingKind: 'RESERVATION',
  bookingId: id,
  prepayToken,
});

export function rememberPrepay(
  reservation: ConfirmedReservation,
  restaurantSlug: string,
  prepay: Deposit,
): void {
  const started: StartedPrepay = { ...reservation, restaurantSlug, prepay };
  sessionStore.writeJson(UNPAID_TABLE_KEY, started);
}

export const forgetPrepay = () => void sessionStore.remove(UNPAID_TABLE_KEY);

const isStarted = (value: unknown): value is StartedPrepay =>
  isRecord(value) && isNumber(value.id) && isText(value.restaurantSlug) && isRecord(value.prepay);

export const readStartedPrepay = () => sessionStore.readJson(UNPAID_TABLE_KEY, isStarted);

/**
 * Returns this venue's unpaid reservation, if any. Payment is offered unless the server says that it was paid, and
 * refused with the reason if the booking was cancelled. A return from the payment page is checked first.
 */
export function useStartedPrepay(slug: string, { back, outcome }: Pick<BookingReturn, 'back' | 'outcome'>) {
  const [stored] = useState(readStartedPrepay);
  const reservation = stored?.restaurantSlug === slug ? stored : undefined;
  const booking = tableBookingRef(reservation?.id ?? 0, reservation?.prepay.token ?? '');
  const status = useQuery({
    ...bookingStatusQuery(slug, booking),
    enabled: reservation !== undefined && !back,
  });

  const isDecided = status.data !== undefined || isRefused(status.error) || outcome === 'paid';
  useEffect(() => {
    if (isDecided) forgetPrepay();
  }, [isDecided]);

  return reservation && { reservation, isChecking: !status.isFetched };
}
