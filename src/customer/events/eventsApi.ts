/*
 * Sends the requests for public events and for a customer's attendance and likes. Event answers
 * pass through the tidy functions before anyone sees them, so lists are arrays and counts are
 * whole numbers from 0. The catalog queries wrap these fetchers and share the first part of their
 * keys, so they can be addressed together; the customer's own events have a separate key.
 */
import { infiniteQueryOptions, queryOptions } from '@tanstack/react-query';
import { deleteRecord, putRecord, readAnswer, readRecord, readRecordOr } from '../../core/http/apiClient';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { asArray } from '../../core/text/values';
import {
  normalizeAttendeeCount,
  normalizeLikeCount,
  tidyEvent,
  tidyEventPage,
  type PublicEvent,
  type PublicEventPage,
} from './eventsModel';

/** The requests for public events, and for what customers say about them: "Partecipa" and "Mi piace". */

export const EVENTS_PAGE_SIZE = 20;

/**
 * The whole filter becomes part of a query key. Keys are compared by content, so two equal objects
 * share one cache entry, and an undefined field counts as missing.
 */
export interface PublicEventFilter {
  text?: string;
  municipalityId?: number | null;
  provinciaId?: number | null;
  /** The region's code. */
  regione?: string;
  /** Days as YYYY-MM-DD. */
  from?: string;
  to?: string;
  /**
   * Starts at 0.
   */
  page?: number;
  size?: number;
}

/** Returns only the most precise area. */
function areaOf({ municipalityId, provinciaId, regione }: PublicEventFilter) {
  // `!= null` excludes null and undefined but lets an id of 0 through. With town 12 and province
  // 3, only the town is sent.
  if (municipalityId != null) return { municipalityId };
  return provinciaId != null ? { provinciaId } : { regione: regione || undefined };
}

export async function searchPublicEvents(filter: PublicEventFilter): Promise<PublicEventPage> {
  const { text, from, to, page = 0, size = EVENTS_PAGE_SIZE } = filter;
  // Blank texts become undefined, so a filter left empty and one not given lead to the same
  // parameters.
  const params = {
    q: text?.trim() || undefined,
    ...areaOf(filter),
    from: from || undefined,
    to: to || undefined,
    page,
    size,
  };
  return tidyEventPage(await readRecord('/api/public/events', { params }));
}

export const fetchPublicEvent = async (slug: string) =>
  tidyEvent(await readRecord(`/api/public/events/${encodeURIComponent(slug)}`));

/** Each search has its own key, so that a late answer never replaces a newer one. */
export const EVENTS_CATALOG_KEY = ['events-catalog'];
/**
 * With a `staleTime` of 0, cached events may be shown at once but are fetched again when a
 * component mounts.
 */
const ALWAYS_ASKED = { staleTime: 0, meta: NEVER_SAVED };

export const eventsPageQuery = (filter: PublicEventFilter) =>
  queryOptions({
    queryKey: [...EVENTS_CATALOG_KEY, 'page', filter],
    queryFn: () => searchPublicEvents(filter),
    ...ALWAYS_ASKED,
  });

/** A list that grows by one page at a time. */
export const eventsListQuery = (filter: PublicEventFilter) =>
  infiniteQueryOptions({
    queryKey: [...EVENTS_CATALOG_KEY, 'list', filter],
    // `page` comes after the spread, because the filter's own page is only the starting point and
    // would otherwise be requested again and again.
    queryFn: ({ pageParam }) => searchPublicEvents({ ...filter, page: pageParam }),
    initialPageParam: filter.page ?? 0,
    // Pages count from 0: with 3 pages, page 1 leads to 2, and after page 2 the undefined result
    // ends the list. An empty result with 0 pages ends at once.
    getNextPageParam: ({ page, totalPages }) => (page + 1 < totalPages ? page + 1 : undefined),
    ...ALWAYS_ASKED,
  });

/** Removes duplicates: if an event is published between two requests, another one appears on both pages. */
export const eventsOfPages = (pages: readonly PublicEventPage[] = []) => [
  ...new Map(pages.flatMap(({ items }) => items).map((event) => [event.id, event])).values(),
];

export const publicEventQuery = (slug: string) =>
  queryOptions({
    queryKey: [...EVENTS_CATALOG_KEY, 'event', slug],
    queryFn: () => fetchPublicEvent(slug),
    ...ALWAYS_ASKED,
  });

export interface EventAttendance {
  attending: boolean;
  count: number;
}

export interface EventLike {
  liked: boolean;
  count: number;
}

/**
 * Lets the method name select the request function, so that reading, setting and removing share
 * one path in `send`.
 */
const CALLS = { get: readAnswer, put: putRecord, delete: deleteRecord };
type Method = keyof typeof CALLS;

const send = (method: Method, id: number, what: string) =>
  CALLS[method]<Record<string, unknown> | null>(`/api/customer/events/${encodeURIComponent(id)}/${what}`);

/**
 * Takes the method first and returns the function that callers use with an event's id. Each of the
 * three variants returns the state after the call, so a caller can take it over without a second
 * request.
 */
const attendance =
  (method: Method) =>
  async (id: number): Promise<EventAttendance> => {
    // The answer may be null, which reads as not attending with a count of 0. Only a real `true`
    // counts as attending.
    const answer = await send(method, id, 'attendance');
    return { attending: answer?.attending === true, count: normalizeAttendeeCount(answer?.count) };
  };

/**
 * Works like `attendance`, with the same treatment of a null answer.
 */
const like =
  (method: Method) =>
  async (id: number): Promise<EventLike> => {
    const answer = await send(method, id, 'like');
    return { liked: answer?.liked === true, count: normalizeLikeCount(answer?.count) };
  };

export const fetchEventAttendance = attendance('get');
export const attendEvent = attendance('put');
export const unattendEvent = attendance('delete');
export const fetchEventLike = like('get');
export const likeEvent = like('put');
export const unlikeEvent = like('delete');

export interface MyEvents {
  liked: PublicEvent[];
  attending: PublicEvent[];
}

/**
 * A list that is missing from the answer becomes an empty one, so callers can use both without a
 * check.
 */
export async function fetchMyEvents(): Promise<MyEvents> {
  const { liked, attending } = await readRecordOr<Partial<MyEvents>>('/api/customer/events/mine', {});
  return {
    liked: asArray<PublicEvent>(liked).map(tidyEvent),
    attending: asArray<PublicEvent>(attending).map(tidyEvent),
  };
}

/**
 * The key names no customer, and `gcTime: 0` drops the lists from the cache as soon as no
 * component uses them.
 */
export const myEventsQuery = queryOptions({
  queryKey: ['my-events'],
  gcTime: 0,
  queryFn: fetchMyEvents,
  ...ALWAYS_ASKED,
});

/**
 * Encoding keeps a slug with a slash or a question mark within one segment of the path.
 */
export const customerEventPath = (slug: string) => `/cliente/eventi/${encodeURIComponent(slug)}`;
export const publicEventPath = (slug: string) => `/eventi/${encodeURIComponent(slug)}`;
