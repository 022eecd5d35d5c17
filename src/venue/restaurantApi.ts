import { queryOptions, useQuery } from '@tanstack/react-query';
import { putRecord, readRecord } from '../core/http/apiClient';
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
  await changeCachedVenue(() => venue);
  return venue;
}

/** For calls of their own that have changed some of the venue's fields. */
export const venueChanged = (fields: Partial<Restaurant>) =>
  changeCachedVenue((known) => ({ ...known, ...fields }));

async function changeCachedVenue(change: (known: Restaurant) => Restaurant): Promise<void> {
  const { queryKey } = restaurantQuery;
  const record = { queryKey, exact: true };
  // A read that left before the change would bring the old values back, so it is made again.
  const wasBeingRead = queryClient.isFetching(record) > 0;
  await queryClient.cancelQueries(record);
  const changed = queryClient.setQueryData(queryKey, (known) => known && change(known));
  if (wasBeingRead || !changed) void queryClient.invalidateQueries(record);
}
