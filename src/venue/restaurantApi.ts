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

/** For forms: read on opening and whenever the window is returned to, because the cached record may be a day old. */
export const freshRestaurantQuery = queryOptions({ ...restaurantQuery, staleTime: 0 });

/** The venue of the signed-in member; all screens share one record. */
export const useRestaurantMe = () => useQuery(restaurantQuery);

/** Changes the given fields and no others. Every screen shows the answer at once. */
export async function saveVenue(fields: VenueChanges): Promise<Restaurant> {
  const venue = await putRecord<Restaurant>(PATH, fields);
  await storeAnswer(queryClient, restaurantQuery.queryKey, venue);
  return venue;
}

/** For calls of their own that have changed some of the venue's fields. */
export const venueChanged = (fields: Partial<Restaurant>) =>
  storeAnswer(
    queryClient,
    restaurantQuery.queryKey,
    Object.assign({}, queryClient.getQueryData(restaurantQuery.queryKey), fields),
  );
