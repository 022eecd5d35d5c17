import type { UmbrellaLink } from './umbrellaOrderApi';
import { useBeachPaymentReturn } from './useBeachPaymentReturn';

/** Confirms a payment even if the link has lost its QR token, so that there is nothing to show to the guest. */
export default function SilentPaymentCheck(place: Pick<UmbrellaLink, 'slug' | 'umbrellaId'>) {
  useBeachPaymentReturn(place);
  return null;
}
