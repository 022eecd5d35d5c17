import { queryOptions, useQuery } from '@tanstack/react-query';
import { readList } from '../core/http/apiClient';

export interface CuisineType {
  code: string;
  label: string;
  emoji: string;
}

export const MAX_CUISINE_TYPES = 10;

/** Read once for the life of the app. After a failure the next screen that needs the list asks again. */
const cuisineTypesQuery = queryOptions({
  queryKey: ['cuisine-types'],
  queryFn: () => readList<CuisineType>('/api/public/cuisine-types'),
  staleTime: Infinity,
  gcTime: Infinity,
  retry: false,
});

const NONE: CuisineType[] = [];

/** What venues can say that they cook, in the platform's order; empty when the list could not be read. */
export function useCuisineTypes(): { options: CuisineType[]; loading: boolean } {
  const { data, isPending } = useQuery(cuisineTypesQuery);
  return { options: data ?? NONE, loading: isPending };
}
