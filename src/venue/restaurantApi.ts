import { queryOptions, useQuery } from '@tanstack/react-query';
import { apiClient } from '../core/http/apiClient';
import type { Restaurant } from './restaurant';

export const restaurantQuery = queryOptions({
  queryKey: ['restaurant', 'me'],
  queryFn: async () => (await apiClient.get<Restaurant>('/api/restaurant/me')).data,
  staleTime: 60_000,
});

/** The venue of the signed-in member; all screens share one record. */
export const useRestaurantMe = () => useQuery(restaurantQuery);
