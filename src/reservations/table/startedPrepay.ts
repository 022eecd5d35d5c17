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

/** The reservation that this tab has still to pay: who comes back without having paid finds it again. */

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
 * Only this venue's; nothing while there is none. The server may say that it was paid meanwhile. Whatever else it says,
 * the payment is offered: for a booking that was cancelled it is refused with the reason. Who comes back from the
 * payment page is asked about there first: if nothing was paid, he can try again from here.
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
