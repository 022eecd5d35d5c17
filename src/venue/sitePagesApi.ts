import { queryOptions } from '@tanstack/react-query';
import { readList } from '../core/http/apiClient';

/** A page of the venue's public site. */
export interface SitePage {
  id: number;
  /** The part of the address after the venue's own slug. "home" for the first page. */
  slug: string;
  title: string;
  /** "menu", "about", "contacts" and so on. Undefined for the first page. */
  pageType?: string;
  /** The page's settings, as JSON. */
  content?: string | null;
  /** The image that is shown when the page's link is shared. */
  ogImageUrl?: string | null;
}

export const sitePagesQuery = queryOptions({
  queryKey: ['site', 'pages'],
  queryFn: () => readList<SitePage>('/api/site/pages'),
});
