import type { TableLink } from './tableLink';

/** Separate from the API calls, because the host page needs the paths, too, but must not load the HTTP client. */

export const publicPath = (slug: string, rest: string) => `/api/public/${encodeURIComponent(slug)}/${rest}`;

export const courseProgressPath = ({ slug, table }: TableLink) =>
  publicPath(slug, `tables/${encodeURIComponent(table)}/course-progress`);
