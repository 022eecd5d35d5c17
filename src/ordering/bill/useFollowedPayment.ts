import { useEffect, useEffectEvent, useState } from 'react';
import { PAID_RETURN } from '../../cassa/online/paymentReturn';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import type { TableLink } from '../tableLink';
import { postPaymentStore, returnPlace, usePostPaymentMarker } from './postPaymentStore';
import { verifyTablePayment } from './tablePaymentApi';

/**
 * Returns the card payment that the page tracks: the one stored on this phone, or else the one in the URL that the
 * guest comes back to. `isOver` means that the guest has finished with it.
 */
export function useFollowedPayment(link: TableLink, isOver: boolean) {
  // Ignore a payment that this page has just started until the guest comes back from it.
  const [followed, setFollowed] = useState(() => postPaymentStore.read(link)?.ts);
  const stored = usePostPaymentMarker(link);
  const kept = stored?.ts === followed ? stored : undefined;

  // If the phone has stored no payment, ask the server about the session in the URL.
  const byAddress = useVerifiedReturn(
    returnPlace(link),
    PAID_RETURN,
    (sessionId) => verifyTablePayment(link, sessionId),
    { enabled: kept === undefined && !isOver },
  );
  // Otherwise, store the return with the payment, so that it doesn't count for a later one.
  const hasArrived = kept !== undefined && byAddress.back !== undefined;
  const isBackAsPaid = hasArrived && byAddress.back?.paid === '1';
  const sessionId = byAddress.back?.session_id;
  const takeReturn = useEffectEvent(() => {
    if (isBackAsPaid) postPaymentStore.write(link, { ...kept, returnedAt: Date.now(), sessionId });
    byAddress.dismiss();
  });
  useEffect(() => {
    if (hasArrived) takeReturn();
  }, [hasArrived]);

  return {
    marker: isBackAsPaid ? { ...kept, returnedAt: Infinity, sessionId } : kept,
    byAddress,
    /** Moves on to the payment that was started last. */
    followNewest: () => setFollowed(postPaymentStore.read(link)?.ts),
  };
}
