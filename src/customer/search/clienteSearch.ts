/*
 * Turns a search into a request to its vertical's public endpoint, and the rows of the answer into
 * summaries. searchQuery builds the query string, which serves both as the request's parameters
 * and as part of the cache key. searchPlaces passes it to the vertical's function in SEARCHES, and
 * placesQuery wraps this in an infinite query that counts the pages up from 0.
 */
import { infiniteQueryOptions } from '@tanstack/react-query';
import { readList } from '../../core/http/apiClient';
import { addApproximatePosition, type NearPosition } from '../../ui/geography/posizioneApprossimata';
import { beachSummary, hotelSummary, restaurantSummary, type PlaceSummary } from '../place/placeSummary';
import type { SearchVertical } from '../searchRows';
import { takeFirstPlaces } from './firstPlaces';
import { filterText, VERTICAL_FILTERS, type SearchFilters } from './searchFilters';

/**
 * FIRST_PLACES_PATH spells out the same size, and takeFirstPlaces compares whole addresses. With
 * another value here, the host page's answer would no longer be used.
 */
export const SEARCH_PAGE_SIZE = 20;

export interface SearchRequest {
  text: string;
  /** The region's code. Empty for all of Italy. */
  regione?: string;
  provinciaId: number | null;
  municipalityId: number | null;
  page?: number;
  filters?: SearchFilters;
  near?: NearPosition;
}

export interface SearchPageResult {
  items: PlaceSummary[];
  /** True if the page was full. The next one may still be empty. */
  hasMore: boolean;
}

export function searchQuery(vertical: SearchVertical, request: SearchRequest): string {
  const { text, regione, provinciaId, municipalityId, near, filters = {}, page = 0 } = request;
  const query = new URLSearchParams();
  // Leaves out empty and undefined values. The text "0" isn't empty, so page=0 is still written.
  const add = (key: string, value = '') => value && query.set(key, value);
  add('query', text.trim());
  add('regione', regione);
  add('provinciaId', provinciaId?.toString());
  add('municipalityId', municipalityId?.toString());
  addApproximatePosition(query, near);
  // The order of the keys in `filters` carries over to the string, and so to the cache key.
  for (const [key, value] of Object.entries(filters))
    if (VERTICAL_FILTERS[vertical].some((spec) => spec.key === key)) add(key, filterText(value));
  add('page', String(page));
  add('size', String(SEARCH_PAGE_SIZE));
  return query.toString();
}

const searchOf =
  <Row>(path: string, summarise: (row: Row) => PlaceSummary) =>
  async (query: string) => {
    const address = `${path}?${query}`;
    // An empty array from the host page counts as an answer. Only undefined leads to a request.
    const rows = (await takeFirstPlaces<Row>(address)) ?? (await readList<Row>(address));
    return rows.map(summarise);
  };

const SEARCHES = {
  mangiare: searchOf('/api/public/restaurants/search', restaurantSummary),
  dormire: searchOf('/api/public/hotels/search', hotelSummary),
  mare: searchOf('/api/public/beaches/search', beachSummary),
};

export async function searchPlaces(
  vertical: SearchVertical,
  request: SearchRequest,
): Promise<SearchPageResult> {
  const items = await SEARCHES[vertical](searchQuery(vertical, request));
  return { items, hasMore: items.length === SEARCH_PAGE_SIZE };
}

/** Each search has its own key, so that a late answer never replaces a newer one. */
export const placesQuery = (vertical: SearchVertical, request: SearchRequest) =>
  infiniteQueryOptions({
    queryKey: ['places', vertical, searchQuery(vertical, request)],
    queryFn: ({ pageParam: page }) => searchPlaces(vertical, { ...request, page }),
    initialPageParam: 0,
    // After page 0 with 20 items, the next page is 1. With 19, undefined ends the list.
    getNextPageParam: ({ hasMore }, _pages, page) => (hasMore ? page + 1 : undefined),
    retry: false,
    // A refresh would read all pages so far, and move the list while somebody is reading it.
    refetchOnWindowFocus: false,
  });
