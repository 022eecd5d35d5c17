import { queryOptions } from '@tanstack/react-query';
import { readList } from '../core/http/apiClient';
import type { GuideArticle } from './guideModel';

/** Articles that the platform adds to the app's own. They are read again each time the guide is opened. */
export const guideQuery = queryOptions({
  queryKey: ['guide'],
  queryFn: () => readList<GuideArticle>('/api/guide'),
  staleTime: Infinity,
  gcTime: 0,
  retry: false,
  refetchInterval: false,
});
