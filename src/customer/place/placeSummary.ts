/*
 * Turns the rows of the three searches into one common summary, and the details of a venue into
 * badges for its page. Small helpers each return a list of badges, empty if there is nothing to
 * show, and the builders spread these lists in display order. Restaurants and venue details share
 * some helpers, so a change there affects both cards and pages.
 */
import { eurosToCents } from '../../core/text/money';
import { asArray } from '../../core/text/values';
import type {
  BeachSearchRow,
  HotelSearchRow,
  PlaceRow,
  RestaurantSearchRow,
  SearchVertical,
} from '../searchRows';
import type { PlaceDetail } from './clientePlace';

/** A short summary of a venue for cards and pages, whichever search has found it. */

export interface PlaceBadge {
  label: string;
  tone?: 'lime' | 'quiet' | 'accent';
}

export interface PlaceSummary {
  vertical: SearchVertical;
  slug: string;
  name: string;
  city: string | null;
  description: string;
  logoUrl: string | null;
  badges: PlaceBadge[];
  /**
   * Set together with priceUnit, or both are null.
   */
  priceFromCents: number | null;
  priceUnit: string | null;
  cin: string | null;
}

type Tone = PlaceBadge['tone'];

/**
 * Returns a list instead of a badge or null, so that callers can spread it without filtering.
 */
const badgeIf = (shown: unknown, label: string, tone: Tone): PlaceBadge[] => (shown ? [{ label, tone }] : []);

/**
 * Without a limit the slice keeps the whole list. Labels that aren't a list count as none.
 */
export const badgesOf = (labels: unknown, tone: Tone, most?: number): PlaceBadge[] =>
  asArray<string>(labels)
    .slice(0, most)
    .map((label) => ({ label, tone }));

/**
 * Five cuisine types and one business type give four badges: the first three cuisines and the
 * business type.
 */
const kindBadges = (place: RestaurantSearchRow | PlaceDetail) => [
  ...badgesOf(place.cuisineTypes, 'lime', 3),
  ...badgesOf(place.businessTypes, 'quiet', 2),
];

const tableBadges = (place: RestaurantSearchRow | PlaceDetail) => [
  ...badgeIf(place.ayceEnabled, 'All you can eat', 'accent'),
  ...badgeIf(place.onlinePaymentEnabled, 'Paghi dal telefono', 'accent'),
  ...badgeIf(place.romanaBillEnabled, 'Conto alla romana', 'quiet'),
];

const stayBadges = (row: HotelSearchRow | BeachSearchRow) => [
  ...badgeIf(row.bookingOnline, 'Prenoti online', 'accent'),
  ...badgeIf(row.depositRequired, 'Con acconto', 'quiet'),
  ...badgeIf(row.hasRestaurant, 'Anche ristorante', 'lime'),
];

const identity = (vertical: SearchVertical, row: PlaceRow) => ({
  vertical,
  slug: row.slug,
  name: row.name ?? '',
  city: row.city ?? null,
  description: row.description ?? '',
  logoUrl: row.logoUrl || null,
});

/**
 * A price of 0, a negative one or a missing one counts as unknown, and then the unit is dropped
 * too.
 */
const price = (cents: number | null | undefined, unit: string) =>
  cents && cents > 0 ? { priceFromCents: cents, priceUnit: unit } : { priceFromCents: null, priceUnit: null };

/**
 * This row has its price in euros, unlike the other two, so 25 becomes 2500 cents. A price without
 * the all-you-can-eat offer is ignored.
 */
export const restaurantSummary = (row: RestaurantSearchRow): PlaceSummary => ({
  ...identity('mangiare', row),
  badges: [...kindBadges(row), ...tableBadges(row), ...badgeIf(row.depositRequired, 'Con acconto', 'quiet')],
  ...price(row.ayceEnabled ? eurosToCents(row.aycePrice ?? 0) : null, 'a persona'),
  cin: null,
});

/**
 * The label is built before the test, so a missing number of guests is written into it, but the
 * badge is then discarded because 0 isn't above 0.
 */
export const hotelSummary = (row: HotelSearchRow): PlaceSummary => ({
  ...identity('dormire', row),
  badges: [
    ...badgeIf((row.maxGuests ?? 0) > 0, `Fino a ${row.maxGuests} ospiti`, 'quiet'),
    ...stayBadges(row),
    ...badgeIf(row.hasBeach, 'Anche lido', 'lime'),
    ...badgesOf(row.hotelAmenities, 'quiet', 2),
  ],
  ...price(row.minNightlyPriceCents, 'a notte'),
  cin: row.cin || null,
});

export const beachSummary = (row: BeachSearchRow): PlaceSummary => ({
  ...identity('mare', row),
  badges: [
    ...badgeIf(row.umbrellaCount > 0, `${row.umbrellaCount} ombrelloni`, 'quiet'),
    ...badgeIf((row.maxLettini ?? 0) > 0, `Fino a ${row.maxLettini} lettini`, 'quiet'),
    ...stayBadges(row),
    ...badgeIf(row.hasHotel, 'Anche hotel', 'lime'),
  ],
  ...price(row.minDailyPriceCents, 'al giorno'),
  cin: null,
});

/**
 * Starts with the same badges as a restaurant's card, but puts the hotel and beach badges before
 * the table ones.
 */
export const placeDetailChips = (place: PlaceDetail): PlaceBadge[] => [
  ...kindBadges(place),
  ...badgeIf(place.hasHotel, 'Hotel', 'lime'),
  ...badgeIf(place.hasBeach, 'Lido', 'lime'),
  ...tableBadges(place),
  ...badgeIf(place.takeawayEnabled, 'Asporto', 'quiet'),
  ...badgeIf(place.deliveryEnabled, 'Consegna a domicilio', 'quiet'),
  ...badgeIf(place.fiscalInvoiceEnabled, 'Fa fattura', 'quiet'),
];
