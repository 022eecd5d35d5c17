/*
 * Gathers a venue's settings, rooms, beach, payments and bookings into one flat record for the
 * customer pages. The venue's own data comes first, and the declared offer fills in where there is
 * none. Nothing is cached: every call reads the tables again, so a listing is a snapshot of that
 * moment.
 */
import type { VenueBookingLink } from '../../src/customer/place/clientePlace';
import type { BusinessCategory, Restaurant } from '../../src/venue/restaurant';
import { parseBusinessTypeList } from '../../src/venue/businessTypes';
import { beachOfferOf } from '../beach/offer';
import { issuesInvoices } from '../cassa/fiscal';
import { paymentOffer } from '../cassa/paymentOffer';
import { roomTypesOnSale } from '../hotel/roomTypes';
import { lowestPriceCents } from '../hotel/stayPrices';
import { hotelCin, hotelPaymentConfig } from '../hotel/settings';
import { HOTEL_AMENITIES } from '../hotel/vocabularies';
import type { Platform } from '../kit/platform';
import { venueRecord, type Stored } from '../kit/store';
import { bookingLinkOf } from '../reservations/bookingLink';
import { reservationConfig } from '../reservations/reservationConfig';
import { CUISINE_TYPES } from '../venue/cuisineTypes';
import { findTown } from '../venue/italy';
import { venueOf } from '../venue/staff';

/** The offer of venues that have no menu, rooms or umbrellas of their own, like most of those in the demo. */
export const declaredOffer = venueRecord('declaredOffer', {
  booking: null as VenueBookingLink | null,
  depositRequired: false,
  dishes: [] as { name: string; priceCents: number }[],
  rooms: [] as { nightlyPriceCents: number; capacity: number; amenities: string[] }[],
  umbrellaCount: 0,
  minDailyPriceCents: null as number | null,
  maxLettini: null as number | null,
});

/**
 * Keeps the order of the codes and drops those that the vocabulary doesn't contain. Missing codes
 * give an empty list.
 */
const labelsOf = (vocabulary: readonly { code: string; label: string }[], codes: readonly string[] = []) =>
  codes.flatMap((code) => vocabulary.find((entry) => entry.code === code)?.label ?? []);

/** Returns everything that the marketplace knows about a venue, from all areas. */
export function listingOf(platform: Platform, restaurant: Stored<Restaurant>) {
  const venue = venueOf(platform, restaurant.id);
  const declared = declaredOffer(venue).get();
  const town = findTown(restaurant.geoMunicipalityId);
  const is = (category: BusinessCategory) => restaurant.businessCategories.includes(category);
  // A type with a nightly price gets its lowest one as of today instead; an empty or zero price
  // stays as it is.
  const roomTypes = roomTypesOnSale(venue).map((type) => ({
    ...type,
    // Room types that are sold by the day have no price per night.
    nightlyPriceCents:
      type.nightlyPriceCents && lowestPriceCents(venue, type, 'NIGHTLY', platform.clock.today()),
  }));
  const beach = beachOfferOf(venue);
  // All three values come from the same source. A beach of its own replaces the declared figures
  // completely, even where its own value is null.
  const { umbrellaCount, minDailyPriceCents, maxLettini } = beach ?? declared;
  // The declared link is used only if the venue has none of its own. Having rooms on sale or a
  // beach that takes bookings is passed on as one yes or no.
  const booking =
    bookingLinkOf(venue, roomTypes.length > 0 || beach?.bookingEnabled === true) ?? declared.booking;
  // The declared offer is spread first, so that the fields below override it. Only its dishes pass
  // through unchanged. For bookingOnline, a beach's own setting wins even when it is false;
  // without a beach, any booking link counts. A deposit counts as required as soon as the beach or
  // declared offer, the hotel or the table reservations ask for one.
  return {
    ...declared,
    booking,
    restaurant,
    venue,
    town,
    city: town?.denominazione ?? null,
    logoUrl: restaurant.logoUrl || restaurant.photos[0] || null,
    cuisineTypes: labelsOf(CUISINE_TYPES, restaurant.cuisineTypes),
    businessTypes: parseBusinessTypeList(restaurant.businessType),
    hotelAmenities: labelsOf(HOTEL_AMENITIES, restaurant.hotelAmenities),
    hasRestaurant: is('RISTORAZIONE'),
    hasHotel: is('HOTEL'),
    hasBeach: is('BALNEAZIONE'),
    ayceEnabled: restaurant.ayceEnabled,
    romanaBillEnabled: restaurant.romanaBillEnabled,
    onlinePaymentEnabled: paymentOffer(restaurant).stripePaymentsEnabled,
    fiscalReceiptEnabled: restaurant.fiscalEnabled,
    fiscalInvoiceEnabled: issuesInvoices(venue),
    bookingOnline: beach?.bookingEnabled ?? booking !== null,
    depositRequired:
      (beach ?? declared).depositRequired ||
      hotelPaymentConfig(venue).get().caparraPerRoomCents > 0 ||
      reservationConfig(venue).get().prepayDepositPerGuestCents > 0,
    rooms: roomTypes.length > 0 ? roomTypes : declared.rooms,
    umbrellaCount,
    minDailyPriceCents,
    maxLettini,
    cin: hotelCin(venue).get().cin,
  };
}

/**
 * Derived from the function, so a field added or renamed there changes this type too, and the
 * compiler checks the search filters and the place page against it.
 */
export type Listing = ReturnType<typeof listingOf>;
