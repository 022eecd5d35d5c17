/*
 * Reads the action log and its categories from the server, as query options for the page's hooks.
 * The log is fetched page by page, counted from 0, and each answer is normalized before it is
 * cached.
 */
import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';
import { readList, readRecord } from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { asArray } from '../../core/text/values';
import type { ActionLogCategory, ActionLogEntry, ActionLogPageResult } from './actionLogModel';

const PATH = '/api/restaurant/action-log';
const ACTION_LOG_PAGE_SIZE = 25;

async function fetchActionLog(page: number, category: string): Promise<ActionLogPageResult> {
  const params = { page, size: ACTION_LOG_PAGE_SIZE, category: category || undefined };
  const answer = await readRecord<Partial<ActionLogPageResult>>(PATH, { params });
  // Missing or unreadable totals become 0, so the page arithmetic below doesn't meet NaN.
  return {
    content: asArray<ActionLogEntry>(answer.content),
    totalElements: Number(answer.totalElements) || 0,
    totalPages: Number(answer.totalPages) || 0,
  };
}

const fetchActionLogCategories = () => readList<ActionLogCategory>(`${PATH}/categories`);

/**
 * The category is part of the key, so each has its own list of pages.
 */
export const actionLogQuery = (category: string) =>
  infiniteQueryOptions({
    queryKey: ['action-log', 'entries', category],
    queryFn: ({ pageParam }) => fetchActionLog(pageParam, category),
    initialPageParam: 0,
    // With 3 pages in total, page 1 leads to page 2, and after page 2 undefined ends the list.
    getNextPageParam: ({ totalPages }, _pages, page) => (page + 1 < totalPages ? page + 1 : undefined),
    gcTime: 0,
    meta: NEVER_SAVED,
  });

export const actionLogCategoriesQuery = queryOptions({
  queryKey: ['action-log', 'categories'],
  queryFn: fetchActionLogCategories,
});
