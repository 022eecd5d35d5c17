import { useVerifiedReturn } from '../../cassa/online/useVerifiedReturn';
import { verifyBeachPayment, type UmbrellaLink } from './umbrellaOrderApi';
import { forgetOwedOrder, RETURN_KEYS, returnPlace } from './umbrellaReturn';

/** Asks the server about the payment that the guest comes back from. */
export const useBeachPaymentReturn = (place: Pick<UmbrellaLink, 'slug' | 'umbrellaId'>) =>
  useVerifiedReturn(returnPlace(place), RETURN_KEYS, async (sessionId) => {
    const status = await verifyBeachPayment(place.slug, sessionId);
    if (status.paid) forgetOwedOrder(place);
    return status;
  });
