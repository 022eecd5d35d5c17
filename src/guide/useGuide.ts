import { useMemo } from 'react';
import { usePlatformPayments } from '../cassa/online/platformPayments';
import { useRankAvailability } from '../community/rank/rankApi';
import { useRestaurantMe } from '../venue/restaurantApi';
import { guideFor } from './guideContent';

/** Returns the guide with the texts that apply to this venue, for the web page or for the phone app. */
export function useGuide(phone = false) {
  const venue = useRestaurantMe();
  const payments = !usePlatformPayments().comingSoon;
  const ranking = !useRankAvailability().comingSoon;
  const delivery = venue.data?.deliveryFeatureEnabled === true;
  // Don't rely on the query's error: each article reads the venue again, which clears the error in the meantime.
  const isVenueUnread = venue.isFetched && !venue.data;
  const isVenueComing = venue.isLoading && !venue.isFetched;
  const guide = useMemo(
    () => guideFor({ payments, delivery, ranking, phone }),
    [payments, delivery, ranking, phone],
  );
  return { ...guide, isVenueComing, isVenueUnread };
}

/** Shown if the venue can't be read. The articles then describe every service as coming soon. */
export const VENUE_UNREAD =
  'Non riusciamo a leggere quali servizi ha il tuo locale: dove leggi «in arrivo» potrebbe essere già attivo.';
