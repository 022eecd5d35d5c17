/*
 * Answers the searches for restaurants, hotels and beaches with one shared sequence. Each route
 * supplies its own condition and its own row format; the shared part builds a listing for every
 * searchable venue, applies the conditions, area, flags and text, then sorts and cuts out one
 * page. Query values arrive as text, and an absent or empty one generally means no restriction.
 */
import type { BeachSearchRow, HotelSearchRow, RestaurantSearchRow } from '../../src/customer/searchRows';
import { hotelRating } from '../hotel/reviews';
import { anyone, type Request, type Server } from '../kit/server';
import { folded, liesWithin } from '../venue/geography';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { listingOf, type Listing } from './listings';

/** The three public searches. All filters must match. Sorted by name, or nearest first, as the terms promise. */

type Query = Record<string, string>;

const PAGE_SIZE = 20;
const LARGEST_PAGE = 100;
/**
 * Length of one degree of latitude. A degree of longitude is shorter, which distanceKm corrects.
 */
const KM_PER_DEGREE = 111.2;
/** Filters that are either on or off, as the server spells them. Misspelt ones are ignored. */
const FLAGS = {
  mangiare: [
    'ayceEnabled',
    'onlinePaymentEnabled',
    'fiscalReceiptEnabled',
    'fiscalInvoiceEnabled',
    'romanaBillEnabled',
    'depositRequired',
  ],
  dormire: ['hasRestaurant', 'hasBeach', 'bookingOnline', 'onlinePaymentEnabled', 'depositRequired'],
  mare: ['bookingOnline', 'hasRestaurant', 'hasHotel', 'onlinePaymentEnabled', 'depositRequired'],
} satisfies Record<string, (keyof Listing)[]>;
/**
 * Selects the flags that a search understands. The type check above ensures that each is a field
 * of the listing.
 */
type Vertical = keyof typeof FLAGS;

/**
 * Takes a list separated by commas, all of which must be present: "WIFI,SPA" needs both. Empty
 * pieces are skipped, so an empty filter matches even a venue without codes.
 */
const holdsAll = (codes: readonly string[] | undefined, wanted = '') =>
  wanted.split(',').every((code) => !code || codes?.includes(code));
/**
 * With a limit set, a missing or zero price doesn't match, since it would otherwise pass as the
 * cheapest.
 */
const costsAtMost = (cents: number | null | undefined, most: string | undefined) =>
  !most || (Boolean(cents) && Number(cents) <= Number(most));

/**
 * Each word may match in a different field and inside a longer word, so a name and a town can be
 * combined in one search. An empty text matches everything.
 */
function matchesText({ restaurant, city, cuisineTypes, businessTypes }: Listing, text = ''): boolean {
  const known = folded([restaurant.name, city, ...cuisineTypes, ...businessTypes].join(' '));
  return folded(text)
    .split(/\s+/)
    .every((word) => known.includes(word));
}

/**
 * Only the text "true" restricts the result. "false" doesn't ask for venues without the feature;
 * it has no effect.
 */
const hasFlags = (listing: Listing, vertical: Vertical, query: Query) =>
  FLAGS[vertical].every((flag) => query[flag] !== 'true' || listing[flag] === true);

/**
 * A venue whose town is unknown appears only while no area is chosen.
 */
const isInArea = ({ town }: Listing, query: Query) =>
  town ? liesWithin(town, query) : !query.regione && !query.provinciaId && !query.municipalityId;

/** Ignores the curvature of the earth, which is accurate enough for 50 km. */
function distanceKm({ restaurant: { latitude, longitude } }: Listing, { lat, lng }: Query): number {
  // Infinity is beyond every finite radius, so venues without coordinates drop out of searches by
  // position.
  if (typeof latitude !== 'number' || typeof longitude !== 'number') return Infinity;
  // Degrees of longitude shrink towards the poles. At latitude 44 the cosine is about 0.72, so 0.1
  // degrees east is about 8 km, not 11.
  const east = (longitude - Number(lng)) * Math.cos((latitude * Math.PI) / 180);
  return KM_PER_DEGREE * Math.hypot(latitude - Number(lat), east);
}

const alphabet = new Intl.Collator('it');
/**
 * The id decides between equal names, so that the order is fixed and no venue moves between pages.
 */
const byName = ({ restaurant: a }: Listing, { restaurant: b }: Listing) =>
  alphabet.compare(a.name, b.name) || a.id - b.id;

/**
 * Needs radiusKm along with the position: without a number there, the comparison fails for every
 * venue.
 */
const nearestFirst = (listings: Listing[], query: Query) =>
  listings
    .filter((listing) => distanceKm(listing, query) <= Number(query.radiusKm))
    .toSorted((a, b) => distanceKm(a, query) - distanceKm(b, query) || byName(a, b));

function search({ platform, query }: Request, vertical: Vertical, fits: (listing: Listing) => boolean) {
  // Venues where the setting is missing are left out as well, not just those that switched it off.
  const found = restaurants(platform)
    .where(({ searchable }) => searchable === true)
    .map((restaurant) => listingOf(platform, restaurant))
    .filter((listing) => fits(listing) && isInArea(listing, query))
    .filter((listing) => hasFlags(listing, vertical, query) && matchesText(listing, query.query));
  // A missing, zero or unreadable size gives 20, and 500 gives 100.
  const size = Math.min(Number(query.size) || PAGE_SIZE, LARGEST_PAGE);
  // Pages count from 0: page 2 with a size of 20 starts at index 40. A page past the end is empty.
  const first = (Number(query.page) || 0) * size;
  // Sorting has to come before the cut, or each page would be ordered only within itself.
  const ordered = query.lat && query.lng ? nearestFirst(found, query) : found.toSorted(byName);
  return ordered.slice(first, first + size);
}

const placeRow = ({ restaurant: { slug, name, description }, city, logoUrl, depositRequired }: Listing) => ({
  slug,
  name,
  city,
  description: description || null,
  logoUrl,
  depositRequired,
});

const restaurantRow = (listing: Listing): RestaurantSearchRow => ({
  ...placeRow(listing),
  publicId: String(listing.restaurant.id),
  snippetTitle: null,
  snippetDescription: null,
  cuisineTypes: listing.cuisineTypes,
  businessTypes: listing.businessTypes,
  ayceEnabled: listing.ayceEnabled,
  aycePrice: listing.restaurant.aycePrice,
  onlinePaymentEnabled: listing.onlinePaymentEnabled,
  romanaBillEnabled: listing.romanaBillEnabled,
  fiscalReceiptEnabled: listing.fiscalReceiptEnabled,
  fiscalInvoiceEnabled: listing.fiscalInvoiceEnabled,
});

function hotelRow(listing: Listing, rating: number | null): HotelSearchRow {
  // Drops missing and zero prices, so that a room without a price doesn't make the hotel look
  // free.
  const prices = listing.rooms.flatMap(({ nightlyPriceCents }) => nightlyPriceCents || []);
  // The 0 keeps Math.max from returning -Infinity for a hotel without rooms; the result 0 then
  // becomes null.
  return {
    ...placeRow(listing),
    minNightlyPriceCents: prices.length > 0 ? Math.min(...prices) : null,
    maxGuests: Math.max(0, ...listing.rooms.map(({ capacity }) => capacity)) || null,
    rating,
    bookingOnline: listing.bookingOnline,
    hasRestaurant: listing.hasRestaurant,
    hasBeach: listing.hasBeach,
    hotelAmenities: listing.hotelAmenities,
    cin: listing.cin,
  };
}

/**
 * A required deposit takes precedence over the other ways to pay, even if online payment is
 * enabled.
 */
const beachRow = (listing: Listing): BeachSearchRow => ({
  ...placeRow(listing),
  minDailyPriceCents: listing.minDailyPriceCents,
  umbrellaCount: listing.umbrellaCount,
  maxLettini: listing.maxLettini,
  bookingOnline: listing.bookingOnline,
  hasRestaurant: listing.hasRestaurant,
  hasHotel: listing.hasHotel,
  paymentModes: listing.depositRequired
    ? ['DEPOSIT']
    : listing.onlinePaymentEnabled
      ? ['PAY_BEFORE', 'PAY_AFTER']
      : ['PAY_AFTER'],
});

/** The price, the number of guests and the amenities must all match the same room. */
function hasRoomFor({ rooms }: Listing, { maxNightlyPriceCents, minGuests, roomAmenities }: Query): boolean {
  // Without a room filter, hotels that list no rooms match too. With one, they don't.
  if (!maxNightlyPriceCents && !minGuests && !roomAmenities) return true;
  // A room for 2 at 8000 cents and one for 4 at 15000 don't satisfy a search for 4 guests up to
  // 9000, although each meets one condition.
  return rooms.some(
    ({ nightlyPriceCents, capacity, amenities }) =>
      costsAtMost(nightlyPriceCents, maxNightlyPriceCents) &&
      capacity >= Number(minGuests ?? 0) &&
      holdsAll(amenities, roomAmenities),
  );
}

export function placeSearchRoutes(server: Server): void {
  server.get('/api/public/restaurants/search', anyone, (request) => {
    const { cuisine, businessType } = request.query;
    // Cuisines are compared by the codes stored with the venue, not by the labels in the listing.
    const fits = ({ hasRestaurant, restaurant, businessTypes }: Listing) =>
      hasRestaurant && holdsAll(restaurant.cuisineTypes, cuisine) && holdsAll(businessTypes, businessType);
    return search(request, 'mangiare', fits).map(restaurantRow);
  });

  server.get('/api/public/hotels/search', anyone, (request) => {
    const fits = (listing: Listing) =>
      listing.hasHotel &&
      holdsAll(listing.restaurant.hotelAmenities, request.query.amenities) &&
      hasRoomFor(listing, request.query);
    // Ratings are looked up after the cut, so only for the hotels on the page.
    return search(request, 'dormire', fits).map((listing) =>
      hotelRow(listing, hotelRating(venueOf(request.platform, listing.restaurant.id))),
    );
  });

  server.get('/api/public/beaches/search', anyone, (request) => {
    // Once a maximum is given, beaches without a daily price are left out.
    const fits = ({ hasBeach, minDailyPriceCents }: Listing) =>
      hasBeach && costsAtMost(minDailyPriceCents, request.query.maxDailyPriceCents);
    return search(request, 'mare', fits).map(beachRow);
  });
}
