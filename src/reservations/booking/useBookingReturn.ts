import { useEffect, useEffectEvent } from 'react';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import type { PaidBookingRef } from './advancePayment';
import { verifyBookingPayment } from './bookingPaymentApi';

const KEYS = { session: 'prepay_session_id', others: ['rid', 'ptk', 'email', 'beach'] } as const;

/** The return from the payment page of a table or an umbrella. It is verified as soon as the venue is known. */
export function useBookingReturn(place: string, slug: string | undefined) {
  const payment = useVerifiedReturn(
    place,
    KEYS,
    (sessionId, { beach }) => verifyBookingPayment(slug ?? '', beach === '1', sessionId),
    { enabled: slug !== undefined },
  );

  // Who has read the outcome and comes again wants to book anew.
  const onLeave = useEffectEvent(() => {
    if (payment.outcome === 'paid' || payment.outcome === 'unpaid') payment.dismiss();
  });
  useEffect(() => () => onLeave(), []);

  const { rid, ptk, beach } = payment.back ?? {};
  const booking: PaidBookingRef | undefined =
    Number(rid) > 0 && ptk
      ? { bookingKind: beach === '1' ? 'BEACH' : 'RESERVATION', bookingId: Number(rid), prepayToken: ptk }
      : undefined;
  return { ...payment, booking };
}
