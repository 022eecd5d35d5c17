import { useQueryClient } from '@tanstack/react-query';
import type { PaymentReturn } from '../../cassa/online/paymentReturn';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { useOnLeave } from '../../core/useOnLeave';
import type { PaidBookingRef } from './advancePayment';
import { bookingStatusQuery, verifyBookingPayment } from './bookingPaymentApi';

const KEYS = { session: 'prepay_session_id', others: ['rid', 'ptk', 'email', 'beach'] } as const;

const bookingOf = ({ rid, ptk, beach }: PaymentReturn<'rid' | 'ptk' | 'beach'>): PaidBookingRef | undefined =>
  Number(rid) > 0 && ptk
    ? { bookingKind: beach === '1' ? 'BEACH' : 'RESERVATION', bookingId: Number(rid), prepayToken: ptk }
    : undefined;

/** Verifies the payment when a guest returns from the page for a table or an umbrella, once the venue is known. */
export function useBookingReturn(place: string, slug: string | undefined) {
  const client = useQueryClient();
  const payment = useVerifiedReturn(
    place,
    KEYS,
    async (sessionId, back) => {
      const booking = bookingOf(back);
      const [session, status] = await Promise.allSettled([
        verifyBookingPayment(slug ?? '', back.beach === '1', sessionId),
        booking && client.fetchQuery(bookingStatusQuery(slug ?? '', booking)),
      ]);
      if (status.status === 'fulfilled' && status.value?.paid) return { paid: true };
      if (session.status === 'rejected') throw session.reason;
      return session.value;
    },
    { enabled: slug !== undefined },
  );

  // Guests who have seen the outcome and come back later want to make a new booking.
  useOnLeave(() => {
    if (payment.outcome === 'paid' || payment.outcome === 'unpaid') payment.dismiss();
  });

  return { ...payment, booking: payment.back && bookingOf(payment.back) };
}

export type BookingReturn = ReturnType<typeof useBookingReturn>;
