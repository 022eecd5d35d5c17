import type { UmbrellaLink } from './umbrellaOrderApi';
import { useBeachPaymentReturn } from './useBeachPaymentReturn';

/** Confirms a payment also where the link has lost its code, and nothing can be shown to the guest. */
export default function SilentPaymentCheck(place: Pick<UmbrellaLink, 'slug' | 'umbrellaId'>) {
  useBeachPaymentReturn(place);
  return null;
}
