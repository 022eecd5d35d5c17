/*
 * Defines which filters each vertical offers, and how their values are written and counted.
 * VERTICAL_FILTERS is the central table: requests send just the keys listed for the selected
 * vertical, and the address reader looks up a key's kind in it. The values of all verticals share
 * one record, so a filter chosen in one is kept while another is selected.
 */
import type { SearchVertical } from '../searchRows';

/** The filters of each search. */

export const VERTICAL_LABELS: Record<SearchVertical, string> = {
  mangiare: 'Mangiare',
  dormire: 'Dormire',
  mare: 'Mare',
};

export const EMPTY_RESULT_HINTS: Record<SearchVertical, string> = {
  mangiare: 'Prova a cambiare città, oppure cerca il locale per nome.',
  dormire: "Prova un'altra città: non tutte le strutture sono già presenti.",
  mare: "Prova un'altra località di mare, oppure cerca il lido per nome.",
};

export interface SearchFilterSpec {
  /** The filter's name in requests, and in the page's address. */
  key: string;
  label: string;
  /**
   * Decides the type of the value: a boolean for "flag", an array of codes for "multi", and a
   * string for the others.
   */
  kind: 'flag' | 'multi' | 'price' | 'guests' | 'cuisine' | 'businessType';
}

export type FilterValue = boolean | string | string[] | undefined;

/** May contain filters for several verticals. Only those of the selected one count. */
export type SearchFilters = Record<string, FilterValue>;

const flag = (key: string, label: string): SearchFilterSpec => ({ key, label, kind: 'flag' });
/**
 * Listed in all three verticals under one key, so turning it on in one leaves it on in the others.
 */
const ONLINE_PAYMENT = flag('onlinePaymentEnabled', 'Paghi dal telefono');
const DEPOSIT = flag('depositRequired', 'Con acconto');
const RESTAURANT = flag('hasRestaurant', 'Anche ristorante');

/**
 * A key that occurs in several verticals must have the same kind in each, because readFilter takes
 * the first entry that it finds, whatever the vertical.
 */
export const VERTICAL_FILTERS: Record<SearchVertical, SearchFilterSpec[]> = {
  mangiare: [
    { key: 'cuisine', label: 'Tipo di cucina', kind: 'cuisine' },
    { key: 'businessType', label: 'Tipo di locale', kind: 'businessType' },
    flag('ayceEnabled', 'All you can eat'),
    ONLINE_PAYMENT,
    flag('romanaBillEnabled', 'Conto alla romana'),
    flag('fiscalReceiptEnabled', 'Scontrino digitale'),
    flag('fiscalInvoiceEnabled', 'Fa fattura'),
    DEPOSIT,
  ],
  dormire: [
    ONLINE_PAYMENT,
    RESTAURANT,
    flag('hasBeach', 'Anche lido'),
    { key: 'amenities', label: 'Dotazioni della struttura', kind: 'multi' },
    { key: 'roomAmenities', label: 'In camera', kind: 'multi' },
    { key: 'maxNightlyPriceCents', label: 'Prezzo massimo a notte', kind: 'price' },
    { key: 'minGuests', label: 'Ospiti in una camera', kind: 'guests' },
    DEPOSIT,
  ],
  mare: [
    { key: 'maxDailyPriceCents', label: 'Prezzo massimo al giorno', kind: 'price' },
    flag('bookingOnline', 'Prenoti online'),
    DEPOSIT,
    ONLINE_PAYMENT,
    RESTAURANT,
    flag('hasHotel', 'Anche hotel'),
  ],
};

/**
 * Takes euros and writes cents: 20 with "al giorno" gives the value "2000" and the label "Fino a
 * €20 al giorno".
 */
const upTo = (unit: string, ...euros: number[]) =>
  euros.map((price) => ({ value: String(price * 100), label: `Fino a €${price} ${unit}` }));

/**
 * The keys are those of the "price" filters above, and must change together with them.
 */
export const PRICE_OPTIONS: Record<string, { value: string; label: string }[]> = {
  maxDailyPriceCents: upTo('al giorno', 20, 35, 50, 80),
  maxNightlyPriceCents: upTo('a notte', 60, 90, 120, 200),
};

export const ANY_CAPACITY_LABEL = 'Qualsiasi capienza';

export const GUEST_BAND_OPTIONS = [
  { value: '2', label: 'Per 2 ospiti' },
  { value: '3', label: 'Per 3 ospiti' },
  { value: '4', label: 'Per 4 ospiti' },
  { value: '5', label: 'Per 5 ospiti' },
  { value: '6', label: 'Per 6 ospiti o più' },
];

/** Returns a value as it is written in a query. Empty if the filter is off. */
export const filterText = (value: FilterValue) => (value ? String(value) : '');

/**
 * Strict about types: the string "true" isn't an active flag, and an empty array isn't an active
 * multi filter.
 */
function isActive({ kind }: SearchFilterSpec, value: FilterValue): boolean {
  if (kind === 'flag') return value === true;
  if (kind === 'multi') return Array.isArray(value) && value.length > 0;
  return typeof value === 'string' && value !== '';
}

/**
 * With minGuests "3" and ayceEnabled true, the count is 1 for "dormire", which has no ayceEnabled
 * filter.
 */
export const countActiveFilters = (vertical: SearchVertical, filters: SearchFilters) =>
  VERTICAL_FILTERS[vertical].filter((spec) => isActive(spec, filters[spec.key])).length;
