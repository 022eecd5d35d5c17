import { queryOptions } from '@tanstack/react-query';
import { postFromTable, readAtTable } from './tableCalls';
import type { TableLink } from '../tableLink';

/** Whether the table pays in equal shares, and in how many. */
export interface SplitSession {
  exists: boolean;
  sessionId: number | null;
  guestCount?: number;
}

export const splitSessionQuery = (link: TableLink) =>
  queryOptions({
    queryKey: ['split-session', link.slug, link.table],
    // With `guestCount` 0 the call only tells whether the table divides its bill, and opens nothing.
    queryFn: () => readAtTable<SplitSession>(link, 'split-session', { guestCount: 0 }),
    staleTime: 0,
  });

/** Whoever comes second joins the division that is there. */
export const openSplitSession = (link: TableLink, guestCount: number) =>
  postFromTable<{ id: number; guestCount: number }>(link, 'split-session', { guestCount });
