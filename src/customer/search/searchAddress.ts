/*
 * Translates between the page's address and a Search. readSearch drops or replaces what it can't
 * use, and writeSearch puts the search back under its short keys. Both go through the same list of
 * filter keys, so reading an address and writing it again gives its tidy form.
 */
import type { SearchRequest } from './clienteSearch';
import { SEARCH_VERTICALS, type SearchVertical } from '../searchRows';
import { filterText, VERTICAL_FILTERS, type FilterValue, type SearchFilters } from './searchFilters';

/** The whole search is stored in the page's address, so that links, reloads and the back button keep it. */
export interface Search extends SearchRequest {
  vertical: SearchVertical;
  /** The text in "Dove". It is only used to find municipalities, and isn't part of the search. */
  placeText: string;
  regione: string;
  filters: SearchFilters;
}

/**
 * A filter needs an entry here as well as in VERTICAL_FILTERS. A key missing here is neither read
 * from the address nor written to it.
 */
export const SEARCH_URL_FILTER_KEYS = [
  'cuisine',
  'businessType',
  'ayceEnabled',
  'onlinePaymentEnabled',
  'romanaBillEnabled',
  'fiscalReceiptEnabled',
  'fiscalInvoiceEnabled',
  'hasRestaurant',
  'hasHotel',
  'hasBeach',
  'maxDailyPriceCents',
  'maxNightlyPriceCents',
  'minGuests',
  'bookingOnline',
  'depositRequired',
  'amenities',
  'roomAmenities',
];

const FILTER_SPECS = Object.values(VERTICAL_FILTERS).flat();

/**
 * A flag is on for exactly "true", so "1" gives false. A multi value such as ",WIFI, SPA," gives
 * ["WIFI", "SPA"].
 */
function readFilter(key: string, text: string): FilterValue {
  const kind = FILTER_SPECS.find((spec) => spec.key === key)?.kind;
  if (kind === 'flag') return text === 'true';
  if (kind !== 'multi') return text;
  return text
    .split(',')
    .map((code) => code.trim())
    .filter(Boolean);
}

/**
 * Blank text needs its own check, because Number(" ") is 0 and would pass as an id. "abc" gives
 * null too.
 */
const readId = (text: string) => (text.trim() && Number.isFinite(Number(text)) ? Number(text) : null);

/**
 * A province without a region is dropped, and filters that are off don't enter the object.
 */
export function readSearch(query: URLSearchParams): Search {
  const get = (key: string) => query.get(key) ?? '';
  const filters = SEARCH_URL_FILTER_KEYS.map((key) => [key, readFilter(key, get(key))] as const);
  return {
    vertical: SEARCH_VERTICALS.find((vertical) => vertical === get('m')) ?? 'mangiare',
    text: get('q'),
    placeText: get('c'),
    regione: get('reg'),
    provinciaId: get('reg') ? readId(get('prov')) : null,
    municipalityId: readId(get('mid')),
    filters: Object.fromEntries(filters.filter(([, value]) => filterText(value))),
  };
}

/** Keeps the keys that don't belong to the search. */
export function writeSearch(current: URLSearchParams, search: Search): URLSearchParams {
  const query = new URLSearchParams(current);
  // Clearing a field deletes its key, rather than leaving an empty "q=" behind.
  const put = (key: string, text = '') => (text ? query.set(key, text) : query.delete(key));
  put('m', search.vertical);
  put('q', search.text.trim());
  put('c', search.placeText.trim());
  put('reg', search.regione);
  put('prov', search.provinciaId?.toString());
  put('mid', search.municipalityId?.toString());
  for (const key of SEARCH_URL_FILTER_KEYS) put(key, filterText(search.filters[key]));
  return query;
}
