import { queryOptions, useQuery } from '@tanstack/react-query';
import { putRecord, readRecord } from '../core/http/apiClient';
import { storeAnswer } from '../core/cache/storeAnswer';
import { queryClient } from '../core/http/queryClient';
import type { Restaurant, VenueChanges } from './restaurant';

const PATH = '/api/restaurant/me';

export const restaurantQuery = queryOptions({
  queryKey: ['restaurant', 'me'],
  queryFn: () => readRecord<Restaurant>(PATH),
  staleTime: 60_000,
});

/** For forms: refreshed when they open and when the window gets the focus, as the cached record may be a day old. */
export const freshRestaurantQuery = queryOptions({ ...restaurantQuery, staleTime: 0 });

/** Returns the signed-in member's venue. All screens share one record. */
export const useRestaurantMe = () => useQuery(restaurantQuery);

/** Changes only the given fields. Every screen shows the result at once. */
export async function saveVenue(fields: VenueChanges): Promise<Restaurant> {
  const venue = await putRecord<Restaurant>(PATH, fields);
  await storeAnswer(queryClient, restaurantQuery.queryKey, venue);
  return venue;
}

/** Updates the cached venue after other calls that change some of its fields. */
export const venueChanged = (fields: Partial<Restaurant>) =>
  storeAnswer(
    queryClient,
    restaurantQuery.queryKey,
    Object.assign({}, queryClient.getQueryData(restaurantQuery.queryKey), fields),
  );
