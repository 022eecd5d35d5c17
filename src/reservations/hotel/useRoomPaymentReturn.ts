import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { useOnLeave } from '../../core/useOnLeave';
import { verifyRoomPayment } from '../booking/bookingPaymentApi';

const KEYS = {
  session: 'session_id',
  marks: ['hotel_payment'],
  // Includes the keys of the link to the room: left in the address, they would start the same booking again.
  others: ['stay', 'ptk', 'checkin', 'checkout', 'roomTypeId'],
} as const;

/** Handles the return from a room's payment page. The server chooses the return address. */
export function useRoomPaymentReturn(slug: string) {
  const payment = useVerifiedReturn(`room:${slug}`, KEYS, async (sessionId, { hotel_payment }) =>
    hotel_payment === 'success' ? verifyRoomPayment(slug, sessionId) : { paid: false },
  );
  // Guests who have seen the outcome and come back later want to make a new booking.
  useOnLeave(() => {
    if (payment.outcome !== 'checking' && payment.outcome !== 'unknown') payment.dismiss();
  });
  return payment;
}

export type RoomPaymentReturn = ReturnType<typeof useRoomPaymentReturn>;
