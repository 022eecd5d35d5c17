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
    // With a `guestCount` of 0, the call only reads whether the table splits its bill, and starts nothing.
    queryFn: () => readAtTable<SplitSession>(link, 'split-session', { guestCount: 0 }),
    staleTime: 0,
  });

/** Starts splitting the bill. If another guest has already started, joins them instead. */
export const openSplitSession = (link: TableLink, guestCount: number) =>
  postFromTable<{ id: number; guestCount: number }>(link, 'split-session', { guestCount });
