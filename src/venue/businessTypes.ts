/*
 * Lists the categories and types of business, and translates between a word in a link, a type and
 * the text stored for a venue. Links are resolved through aliases and keys, while the stored text
 * is a comma-separated list of labels. Everything is constant data and functions without state.
 * The order of the two lists is kept when types are grouped by category.
 */
import type { BusinessCategory } from './restaurant';

/** The kinds of business on the platform. A venue's categories decide which parts of the product apply to it. */

interface BusinessCategoryInfo {
  code: BusinessCategory;
  label: string;
  emoji: string;
  description: string;
}

export const BUSINESS_CATEGORIES: readonly BusinessCategoryInfo[] = [
  {
    code: 'RISTORAZIONE',
    label: 'Ristorazione',
    emoji: '🍽️',
    description: 'Pizzeria, bar, ristorante, pub, sushi/AYCE, trattoria, dark kitchen',
  },
  { code: 'HOTEL', label: 'Hotel', emoji: '🏨', description: 'Hotel, B&B, camping, ostello' },
  {
    code: 'BALNEAZIONE',
    label: 'Balneazione',
    emoji: '🏖️',
    description: 'Stabilimento balneare, ombrelloni',
  },
];

export interface BusinessType {
  /**
   * Must be lower case, because it is compared with a lower-case word, and unique, because the
   * search stops at the first match.
   */
  key: string;
  /** Shown on screen, and also stored as the venue's type. */
  label: string;
  emoji: string;
  category: BusinessCategory;
}

/**
 * A label must not contain a comma: `parseBusinessTypeList` would split it into two types.
 * Renaming one doesn't change the text already stored for venues.
 */
export const BUSINESS_TYPES: readonly BusinessType[] = [
  { key: 'pizzeria', label: 'Pizzeria', emoji: '🍕', category: 'RISTORAZIONE' },
  { key: 'bar', label: 'Bar e caffetteria', emoji: '☕', category: 'RISTORAZIONE' },
  { key: 'ristorante', label: 'Ristorante al tavolo', emoji: '🍽️', category: 'RISTORAZIONE' },
  { key: 'pub', label: 'Pub e birreria', emoji: '🍺', category: 'RISTORAZIONE' },
  { key: 'sushi-ayce', label: 'Sushi e all you can eat', emoji: '🍣', category: 'RISTORAZIONE' },
  { key: 'agriturismo-trattoria', label: 'Agriturismo e trattoria', emoji: '🌿', category: 'RISTORAZIONE' },
  { key: 'dark-kitchen', label: 'Dark kitchen', emoji: '🛵', category: 'RISTORAZIONE' },
  { key: 'catene', label: 'Catene e franchising', emoji: '🏢', category: 'RISTORAZIONE' },
  { key: 'hotel-albergo', label: 'Albergo', emoji: '🏨', category: 'HOTEL' },
  { key: 'hotel', label: 'Hotel boutique', emoji: '🏨', category: 'HOTEL' },
  { key: 'bnb', label: 'B&B', emoji: '🛏️', category: 'HOTEL' },
  { key: 'camping', label: 'Camping', emoji: '⛺', category: 'HOTEL' },
  { key: 'hostel', label: 'Ostello', emoji: '🏘️', category: 'HOTEL' },
  { key: 'stabilimento-balneare', label: 'Stabilimento balneare', emoji: '🏖️', category: 'BALNEAZIONE' },
];

/**
 * Maps lower-case words to keys of `BUSINESS_TYPES`; a target that isn't a key there would find
 * nothing. A Map has only the entries listed, whereas a plain object would also answer to
 * inherited names such as "constructor".
 */
const BUSINESS_TYPE_ALIASES = new Map([
  ['sushi', 'sushi-ayce'],
  ['ayce', 'sushi-ayce'],
  ['trattoria', 'agriturismo-trattoria'],
  ['agriturismo', 'agriturismo-trattoria'],
  ['birreria', 'pub'],
  ['caffetteria', 'bar'],
  ['hotel', 'hotel-albergo'],
  ['albergo', 'hotel-albergo'],
  ['b&b', 'bnb'],
  ['bb', 'bnb'],
  ['bed-and-breakfast', 'bnb'],
  ['campeggio', 'camping'],
  ['ostello', 'hostel'],
  ['lido', 'stabilimento-balneare'],
  ['spiaggia', 'stabilimento-balneare'],
  ['stabilimento', 'stabilimento-balneare'],
  ['balneazione', 'stabilimento-balneare'],
]);

/**
 * The functions here don't apply this limit, so it is up to their callers.
 */
export const MAX_BUSINESS_TYPES = 5;

/** Finds the type for a word in a link. Aliases win over keys: "hotel" means "Albergo", not "Hotel boutique". */
export function findBusinessType(word: string | null | undefined): BusinessType | undefined {
  // " Sushi " becomes "sushi", which the alias turns into "sushi-ayce". A word without an alias is
  // tried as a key, and null becomes an empty string, which matches no type.
  const plain = (word ?? '').trim().toLowerCase();
  const wanted = BUSINESS_TYPE_ALIASES.get(plain) ?? plain;
  return BUSINESS_TYPES.find(({ key }) => key === wanted);
}

/**
 * Gives pairs of a category and its types, both in the order of the lists above. `as const` keeps
 * each pair typed as a tuple, so that callers can destructure it.
 */
export const businessTypesByCategory = () =>
  BUSINESS_CATEGORIES.map(
    (category) => [category, BUSINESS_TYPES.filter((type) => type.category === category.code)] as const,
  );

/**
 * Trims before it filters, so an entry of blanks only is dropped too. Trimming also lets the Set
 * below recognise duplicates: "Pizzeria" and "Pizzeria " become one entry.
 */
const filled = (entries: readonly string[]) => entries.map((entry) => entry.trim()).filter(Boolean);

/** Splits the stored text into types. Older venues have free text among them. */
export const parseBusinessTypeList = (stored: string | null | undefined) => [
  ...new Set(filled((stored ?? '').split(','))),
];

/**
 * Keeps duplicates, which are removed when the text is parsed. The labels "Pizzeria", " " and
 * "B&B" give "Pizzeria, B&B", and parsing trims the blank after the comma again.
 */
export const joinBusinessTypeList = (labels: readonly string[]) => filled(labels).join(', ');
