import { useMemo } from 'react';
import { usePlatformPayments } from '../cassa/online/platformPayments';
import { useRankAvailability } from '../community/rank/rankApi';
import { useRestaurantMe } from '../venue/restaurantApi';
import { guideFor } from './guideContent';

/** The guide as it is true for this venue, in the words of the desk's screens or of the phone's. */
export function useGuide(phone = false) {
  const venue = useRestaurantMe();
  const payments = !usePlatformPayments().comingSoon;
  const ranking = !useRankAvailability().comingSoon;
  const delivery = venue.data?.deliveryFeatureEnabled === true;
  // Each article asks again for a record that was refused, and the query forgets its error meanwhile.
  const isVenueUnread = venue.isFetched && !venue.data;
  const isVenueComing = venue.isLoading && !venue.isFetched;
  const guide = useMemo(
    () => guideFor({ payments, delivery, ranking, phone }),
    [payments, delivery, ranking, phone],
  );
  return { ...guide, isVenueComing, isVenueUnread };
}

/** The articles then tell of every service as of one that is still to come. */
export const VENUE_UNREAD =
  'Non riusciamo a leggere quali servizi ha il tuo locale: dove leggi «in arrivo» potrebbe essere già attivo.';
