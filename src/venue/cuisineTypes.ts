import { queryOptions, useQuery } from '@tanstack/react-query';
import { readList } from '../core/http/apiClient';

export interface CuisineType {
  code: string;
  label: string;
  emoji: string;
}

export const MAX_CUISINE_TYPES = 10;

/** Fetched once per start of the app. After a failure, the next screen that needs the list tries again. */
const cuisineTypesQuery = queryOptions({
  queryKey: ['cuisine-types'],
  queryFn: () => readList<CuisineType>('/api/public/cuisine-types'),
  staleTime: Infinity,
  gcTime: Infinity,
  retry: false,
});

const NONE: CuisineType[] = [];

/** Returns the cuisines that a venue can choose from, in the platform's order. Empty if the list couldn't be read. */
export function useCuisineTypes(): { options: CuisineType[]; loading: boolean } {
  const { data, isPending } = useQuery(cuisineTypesQuery);
  return { options: data ?? NONE, loading: isPending };
}
