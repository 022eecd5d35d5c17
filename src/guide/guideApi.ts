import { queryOptions } from '@tanstack/react-query';
import { readList } from '../core/http/apiClient';
import type { GuideArticle } from './guideModel';

/** The articles that the platform adds to those of the app. Read once a visit, and never from an earlier one. */
export const guideQuery = queryOptions({
  queryKey: ['guide'],
  queryFn: () => readList<GuideArticle>('/api/guide'),
  staleTime: Infinity,
  gcTime: 0,
  retry: false,
  refetchInterval: false,
});
