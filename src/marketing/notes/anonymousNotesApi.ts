/*
 * Reads the anonymous notes page by page and marks them all as read. The infinite query feeds the
 * notes page, and marking also announces the change inside the browser window through an event.
 */
import { infiniteQueryOptions } from '@tanstack/react-query';
import { ANON_NOTES_CHANGED_EVENT } from '../../core/badges/badgeEvents';
import { apiClient, readRecord } from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { asArray } from '../../core/text/values';
import type { AnonymousNote } from './anonymousNotesModel';

const NOTES = '/api/restaurant/anonymous-notes';
const ANON_NOTES_PAGE_SIZE = 20;

export interface AnonymousNotesPage {
  content: AnonymousNote[];
  totalPages: number;
  totalElements: number;
}

export async function listAnonymousNotes(page = 0, size = ANON_NOTES_PAGE_SIZE): Promise<AnonymousNotesPage> {
  const answer = await readRecord<AnonymousNotesPage>(NOTES, { params: { page, size } });
  // The notes page calls array methods on `content` of every page, so it goes through `asArray`
  // first.
  return { ...answer, content: asArray(answer.content) };
}

export async function markAnonymousNotesRead(): Promise<void> {
  await apiClient.put(`${NOTES}/mark-read`);
  // Sent only after the server has accepted the change; if the request fails, the error reaches
  // the caller and no event is sent.
  window.dispatchEvent(new Event(ANON_NOTES_CHANGED_EVENT));
}

/** Read only once per visit, because a second read would return the new notes as already seen. */
export const anonymousNotesQuery = (visit: string) =>
  infiniteQueryOptions({
    queryKey: ['anonymous-notes', visit],
    queryFn: ({ pageParam }) => listAnonymousNotes(pageParam),
    initialPageParam: 0,
    // Pages count from 0. With 3 pages in total, page 1 leads to 2, and page 2 to undefined, which
    // ends the list.
    getNextPageParam: ({ totalPages }, _pages, page) => (page + 1 < totalPages ? page + 1 : undefined),
    staleTime: Infinity,
    gcTime: 0,
    meta: NEVER_SAVED,
  });
