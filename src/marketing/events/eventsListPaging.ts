export const EVENTS_LIST_PAGE_SIZE = 30;
export const EVENTS_FILTER_SEARCH_SIZE = 100;

/** Pages are counted from 1. Search engines must find each one at a single address. */
export const parseEventsListPage = (text: string | null) =>
  /^[1-9]\d{0,4}$/.test(text ?? '') ? Number(text) : 1;

export const eventsListPath = (page: number) => (page > 1 ? `/eventi?page=${page}` : '/eventi');
