import type { Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import { beachUmbrellas } from './beach';
import { beachBookingConfig } from './bookingConfig';

/** Also checks the venue's activities: without the beach among them, no umbrellas can be booked. */
export const takesUmbrellaBookings = (venue: Venue) =>
  restaurants(venue).get(venue.id).businessCategories.includes('BALNEAZIONE') &&
  beachBookingConfig(venue).get().bookingEnabled;

/** Returns the beach's details for the marketplace, or undefined if the venue has no umbrellas. */
export function beachOfferOf(venue: Venue) {
  if (beachUmbrellas(venue).all().length === 0) return undefined;
  const onSale = beachUmbrellas(venue).where(({ active }) => active);
  const prices = onSale.flatMap(({ priceCents }) => priceCents || []);
  const sunbeds = onSale.flatMap(({ lettiniCount }) => lettiniCount ?? []);
  const bookingEnabled = takesUmbrellaBookings(venue);
  const { caparraPerUmbrellaDayCents } = beachBookingConfig(venue).get();
  return {
    umbrellaCount: onSale.length,
    minDailyPriceCents: prices.length > 0 ? Math.min(...prices) : null,
    maxLettini: sunbeds.length > 0 ? Math.max(...sunbeds) : null,
    bookingEnabled,
    depositRequired: bookingEnabled && caparraPerUmbrellaDayCents > 0,
  };
}
