import { queryOptions } from '@tanstack/react-query';
import type { filledInvoiceFields } from '../../cassa/fiscal/invoiceRequest';
import { apiClient, postRecord, readAnswer } from '../../core/http/apiClient';
import { WordedError } from '../../core/http/errors';
import { THIS_VISIT_ONLY } from '../../core/http/queryClient';
import { isRecord, isText } from '../../core/text/json';
import { publicPath } from '../../ordering/publicPaths';
import type { PaidBookingRef } from './advancePayment';

/** For reads that a booking depends on: data from an earlier visit would be wrong, and failures show at once. */
export const BOOKING_READ = {
  ...THIS_VISIT_ONLY,
  retry: false,
  refetchOnWindowFocus: false,
};

/** The page may have been open since yesterday, so prices are read again before a booking is sent. */
export const AMOUNTS_CHANGED = new WordedError(
  'Nel frattempo gli importi sono cambiati: controllali, poi premi di nuovo.',
);

export const restaurantPath = (slug: string, rest: string) =>
  `/api/public/restaurants/${encodeURIComponent(slug)}/${rest}`;

export interface BookingPaymentStatus {
  paid: boolean;
  receiptStatus: string | null;
  receiptEmailTo: string | null;
  invoiceEligible: boolean;
  invoiceAlreadyRequested: boolean;
}

/** Reads whether a booking is paid, no matter from which tab or link. Null if the server doesn't say. */
export const bookingStatusQuery = (slug: string, booking: PaidBookingRef) =>
  queryOptions({
    queryKey: ['booking-status', slug, booking],
    async queryFn(): Promise<BookingPaymentStatus | null> {
      const data = await readAnswer(publicPath(slug, 'post-payment/booking-status'), {
        params: booking,
      });
      if (!isRecord(data) || typeof data.paid !== 'boolean') return null;
      return {
        paid: data.paid,
        receiptStatus: isText(data.receiptStatus) ? data.receiptStatus : null,
        receiptEmailTo: isText(data.receiptEmailTo) ? data.receiptEmailTo : null,
        invoiceEligible: data.invoiceEligible === true,
        invoiceAlreadyRequested: data.invoiceAlreadyRequested === true,
      };
    },
    ...BOOKING_READ,
  });

export const requestBookingInvoice = (
  slug: string,
  booking: PaidBookingRef,
  invoice: ReturnType<typeof filledInvoiceFields>,
  email: string,
) =>
  apiClient.post(publicPath(slug, 'post-payment/booking-invoice-request'), {
    ...booking,
    ...invoice,
    customerEmail: email.trim() || undefined,
  });

/** Payments for tables and umbrellas use the same calls, with different paths. */
const pathOf = (slug: string, isBeach: boolean, rest: string) =>
  isBeach ? publicPath(slug, `beach/${rest}`) : restaurantPath(slug, rest);

/** Returns the address of the payment page. */
export async function openPrepayCheckout(
  slug: string,
  booking: PaidBookingRef,
  body: object,
): Promise<string> {
  const { bookingKind, bookingId, prepayToken } = booking;
  const path = pathOf(slug, bookingKind === 'BEACH', `reservations/${bookingId}/prepay-checkout`);
  const answer = await postRecord<{ checkoutUrl?: string } | null>(path, { prepayToken, ...body });
  return answer?.checkoutUrl ?? '';
}

/** Checks whether this payment session has paid. Another one may have paid the booking: see `bookingStatusQuery`. */
export async function verifyBookingPayment(slug: string, isBeach: boolean, sessionId: string) {
  const answer = await postRecord(pathOf(slug, isBeach, 'verify-reservation-payment'), { sessionId });
  return { paid: (isRecord(answer) ? answer.paid : answer) === true };
}

/** The answer for a room has no fixed format. It counts as a confirmation unless it says otherwise. */
export async function verifyRoomPayment(slug: string, sessionId: string) {
  const answer = await postRecord<boolean | { paid?: boolean } | null>(
    restaurantPath(slug, 'hotel/verify-payment'),
    {
      sessionId,
    },
  );
  return { paid: (isRecord(answer) ? answer.paid : answer) !== false };
}
