import { useEffect, useEffectEvent, useState } from 'react';
import { PAID_RETURN } from '../../cassa/online/paymentReturn';
import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import type { TableLink } from '../tableLink';
import { postPaymentStore, returnPlace, usePostPaymentMarker } from './postPaymentStore';
import { verifyTablePayment } from './tablePaymentApi';

/**
 * Which card payment the page follows: the one that this phone remembers, else the one that the address tells of
 * on the way back from the payment page. `isOver`: the guest has taken his leave.
 */
export function useFollowedPayment(link: TableLink, isOver: boolean) {
  // A payment that this page has just opened is of no concern until the guest is back from it.
  const [followed, setFollowed] = useState(() => postPaymentStore.read(link)?.ts);
  const stored = usePostPaymentMarker(link);
  const kept = stored?.ts === followed ? stored : undefined;

  // Where the phone remembers no payment, the server's word about the session is all that there is.
  const byAddress = useVerifiedReturn(
    returnPlace(link),
    PAID_RETURN,
    (sessionId) => verifyTablePayment(link, sessionId),
    { enabled: kept === undefined && !isOver },
  );
  // Else the return goes into the marker, so that it holds for that payment and for none begun afterwards.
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
    /** Goes on to the payment that was begun last. */
    followNewest: () => setFollowed(postPaymentStore.read(link)?.ts),
  };
}
