import type { TableLink } from './tableLink';

/** Apart from the calls, because the host page spells them too and must not carry the HTTP client. */

export const publicPath = (slug: string, rest: string) => `/api/public/${encodeURIComponent(slug)}/${rest}`;

export const courseProgressPath = ({ slug, table }: TableLink) =>
  publicPath(slug, `tables/${encodeURIComponent(table)}/course-progress`);
