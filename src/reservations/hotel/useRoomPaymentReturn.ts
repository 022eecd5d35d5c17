import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { useOnLeave } from '../../core/useOnLeave';
import { verifyRoomPayment } from './roomBookingApi';

const KEYS = {
  session: 'session_id',
  marks: ['hotel_payment'],
  // The link that led to the room may still be in the address: it would begin the same booking again.
  others: ['stay', 'ptk', 'checkin', 'checkout', 'roomTypeId'],
} as const;

/** The return from a room's payment page, whose address the server has written. */
export function useRoomPaymentReturn(slug: string) {
  const payment = useVerifiedReturn(`room:${slug}`, KEYS, async (sessionId, { hotel_payment }) =>
    hotel_payment === 'success' ? verifyRoomPayment(slug, sessionId) : { paid: false },
  );
  // Who has read the outcome and comes again wants to book anew.
  useOnLeave(() => {
    if (payment.outcome !== 'checking' && payment.outcome !== 'unknown') payment.dismiss();
  });
  return payment;
}

export type RoomPaymentReturn = ReturnType<typeof useRoomPaymentReturn>;
