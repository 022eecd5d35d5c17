import { useMemo } from 'react';
import { usePlatformPayments } from '../cassa/online/platformPayments';
import { useRankAvailability } from '../community/rank/rankApi';
import { useRestaurantMe } from '../venue/restaurantApi';
import { guideFor } from './guideContent';

/** The guide as it is true for this venue, in the words of the desk's screens or of the phone's. */
export function useGuide(phone = false) {
  const payments = !usePlatformPayments().comingSoon;
  const ranking = !useRankAvailability().comingSoon;
  const delivery = useRestaurantMe().data?.deliveryFeatureEnabled === true;
  return useMemo(
    () => guideFor({ payments, delivery, ranking, phone }),
    [payments, delivery, ranking, phone],
  );
}
