import { queryClient } from '../../core/http/queryClient';
import { dishOptionsQuery, smartMenuQuery, venueInfoQuery } from '../publicVenueApi';
import { courseProgressQuery } from './tableOrderApi';

/**
 * Moves the host page's answers into the cache before the first render. The page then appears all at once, and the
 * courses don't push the dishes away from under the guest's finger.
 */
export function cacheFirstReads(): void {
  const link = window.firstReads?.link;
  if (!link) return;
  void queryClient.prefetchQuery(venueInfoQuery(link.slug));
  void queryClient.prefetchQuery(smartMenuQuery(link.slug));
  void queryClient.prefetchQuery(dishOptionsQuery(link.slug));
  void queryClient.prefetchQuery(courseProgressQuery(link));
}
