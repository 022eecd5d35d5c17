import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { usePaymentRedirect } from '../../cassa/online/usePaymentRedirect';
import { errorStatus } from '../../core/http/errors';
import { toast } from '../../ui/notices';
import type { PaidBookingRef } from './advancePayment';
import { bookingStatusQuery, openPrepayCheckout } from './bookingPaymentApi';

const NONE: PaidBookingRef = { bookingKind: 'RESERVATION', bookingId: 0, prepayToken: '' };

/** The booking was paid or cancelled in the meantime, or its payment is still being processed. */
const NOT_PAYABLE = [404, 409, 410];
const WHILE_REFUSED = 5_000;

/**
 * Opens a booking's payment page. The booking may also be paid or cancelled elsewhere, so its status is read whenever
 * the guest comes back, and when the server refuses the payment.
 */
export function useBookingPayment(slug: string, booking: PaidBookingRef | undefined, failed: string) {
  const [refusal, setRefusal] = useState<string>();
  const status = useQuery({
    ...bookingStatusQuery(slug, booking ?? NONE),
    enabled: booking !== undefined,
    refetchOnMount: false,
    refetchOnWindowFocus: 'always',
    refetchInterval: refusal !== undefined && WHILE_REFUSED,
  });
  const paying = usePaymentRedirect(
    async (payment: PaidBookingRef, body: object, onOpen: () => void) => {
      const address = await openPrepayCheckout(slug, payment, body);
      onOpen();
      return address;
    },
    {
      failed,
      onBack: () => void status.refetch(),
      onFailed(message, error) {
        void status.refetch();
        if (NOT_PAYABLE.includes(errorStatus(error) ?? 0)) setRefusal(message);
        else toast.error(message);
      },
    },
  );
  return {
    isPaid: status.data?.paid === true,
    /** Why the server refuses the payment. Cleared when the guest tries again. */
    refusal,
    tryAgain: () => setRefusal(undefined),
    /** Calls `onOpen` before the payment page opens, to store what this page needs when the guest comes back. */
    pay: paying.run,
    busy: paying.busy,
  };
}
