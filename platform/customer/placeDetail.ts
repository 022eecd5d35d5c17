/*
 * Builds the public page of one venue from its listing, its current menu and its opening hours.
 * The listing supplies what the search shows as well, so both agree; the rest is read here on each
 * request. Empty texts become null along the way, so the page has one way to recognise a missing
 * value.
 */
import { eurosToCents } from '../../src/core/text/money';
import type { PlaceDetail } from '../../src/customer/place/clientePlace';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { dishPicture } from '../media';
import { visibleMenus } from '../menu/menus';
import { reviewSettings } from '../ordering/guestFeedback';
import { guestMenuOf } from '../ordering/guestMenu';
import { guest } from '../ordering/guests';
import { takesTableBookings } from '../reservations/availability';
import { takeawayBlock } from '../service/takeaway';
import { openingHours } from '../venue/openingHours';
import { listingOf, type Listing } from './listings';

/**
 * The most dishes of its own that a venue shows. Declared dishes aren't cut.
 */
const SHOWCASE_SIZE = 6;

/** Returns what guests can order now: the featured dishes, followed by the first dish of each category. */
function menuOf(
  { venue, restaurant, dishes }: Listing,
  now: Date,
): Pick<PlaceDetail, 'menuCategories' | 'showcaseDishes'> {
  const onMenus = visibleMenus(venue, now).flatMap(({ dishIds }) => dishIds);
  // If the menus visible now hold no dishes, or none is visible, this passes undefined and not an
  // empty list.
  const menu = guestMenuOf(venue, restaurant.menuDefaultLocale, onMenus.length > 0 ? onMenus : undefined);
  const featured = menu.flatMap((category) => category.dishes.filter((dish) => dish.featured));
  // The set removes dishes that are both featured and first in their category, keeping the earlier
  // place. With B featured in [A, B] and C in [C, D], the result is B, C, A.
  const shown = [...new Set([...featured, ...menu.flatMap((category) => category.dishes.slice(0, 1))])];
  // Cut after removing duplicates, so a repeated dish doesn't use up a place. A hidden price
  // becomes null, not 0.
  const own = shown.slice(0, SHOWCASE_SIZE).map(({ id, name, imageUrl, price, showPriceOnMenu }) => ({
    id,
    name,
    imageUrl: imageUrl || null,
    priceCents: showPriceOnMenu ? eurosToCents(price) : null,
  }));
  // These dishes have no id of their own, so they are numbered from 1 by position. Don't use the
  // numbers to look up a dish.
  const declared = dishes.map((dish, index) => ({
    ...dish,
    id: index + 1,
    imageUrl: dishPicture(dish.name),
  }));
  // One dish of its own is enough to leave out the declared ones; the two lists are never mixed.
  return { menuCategories: menu.map(({ name }) => name), showcaseDishes: own.length > 0 ? own : declared };
}

/**
 * Texts use || so that an empty one becomes null too. The all-you-can-eat price is compared with
 * null instead, because a price of 0 is still a price.
 */
function describePlace(platform: Platform, listing: Listing): PlaceDetail {
  const { restaurant, venue } = listing;
  return {
    name: restaurant.name,
    description: restaurant.description || null,
    city: listing.city,
    address: restaurant.address || null,
    postalCode: restaurant.postalCode || null,
    province: listing.town?.province.sigla ?? null,
    phone: restaurant.phone || null,
    logoUrl: listing.logoUrl,
    coverImageUrl: restaurant.photos[0] ?? null,
    photos: restaurant.photos,
    cuisineTypes: listing.cuisineTypes,
    businessTypes: listing.businessTypes,
    hotelAmenities: listing.hotelAmenities,
    ...menuOf(listing, platform.clock.now()),
    openingHours: openingHours(venue)
      .get()
      .days.map(({ dayOfWeek, enabled, shifts }) => ({
        dayOfWeek,
        // A closed day keeps its old shifts.
        shifts: enabled ? shifts.map(({ startTime, endTime }) => ({ start: startTime, end: endTime })) : [],
      })),
    ayceEnabled: restaurant.ayceEnabled,
    aycePriceCents: restaurant.aycePrice === null ? null : eurosToCents(restaurant.aycePrice),
    hasRestaurant: listing.hasRestaurant,
    tablesBookable: takesTableBookings(venue),
    hasHotel: listing.hasHotel,
    hasBeach: listing.hasBeach,
    onlinePaymentEnabled: listing.onlinePaymentEnabled,
    romanaBillEnabled: listing.romanaBillEnabled,
    takeawayEnabled: restaurant.takeawayEnabled,
    deliveryEnabled: restaurant.deliveryEnabled,
    fiscalInvoiceEnabled: listing.fiscalInvoiceEnabled,
    takeawayOrderingAvailable: takeawayBlock(platform, venue) === null,
    customDomain: restaurant.customDomain ?? null,
    googleReviewUrl: reviewSettings(venue).get().googleReviewUrl || null,
    booking: listing.booking,
    hotelCin: listing.cin,
  };
}

export function placeDetailRoutes(server: Server): void {
  server.get('/api/public/:slug/place', guest, ({ platform, restaurant }) =>
    describePlace(platform, listingOf(platform, restaurant)),
  );
}
