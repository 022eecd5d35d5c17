import { queryOptions } from '@tanstack/react-query';
import { readList } from '../core/http/apiClient';

/** A page of the venue's public site. */
export interface SitePage {
  id: number;
  /** What follows the venue's own name in the address; "home" for the first page. */
  slug: string;
  title: string;
  /** "menu", "about", "contacts" …; none for the first page. */
  pageType?: string;
  /** What was chosen for the page, as JSON. */
  content?: string | null;
  /** The picture of its link when it is shared. */
  ogImageUrl?: string | null;
}

export const sitePagesQuery = queryOptions({
  queryKey: ['site', 'pages'],
  queryFn: () => readList<SitePage>('/api/site/pages'),
});
