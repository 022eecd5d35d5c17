import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '../core/http/apiClient';
import { asArray } from '../core/text/values';

/** A page of the venue's public site. */
export interface SitePage {
  /** What follows the venue's own name in the address; "home" for the first page. */
  slug: string;
  title: string;
}

export const sitePagesQuery = queryOptions({
  queryKey: ['site', 'pages'],
  queryFn: async () => asArray<SitePage>((await apiClient.get('/api/site/pages')).data),
});
