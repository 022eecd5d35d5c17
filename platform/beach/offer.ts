import type { Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import { beachUmbrellas } from './beach';
import { beachBookingConfig } from './bookingConfig';

/** A venue that no longer names the beach among its activities books none of it, as with a hotel's rooms. */
export const takesUmbrellaBookings = (venue: Venue) =>
  restaurants(venue).get(venue.id).businessCategories.includes('BALNEAZIONE') &&
  beachBookingConfig(venue).get().bookingEnabled;

/** What the marketplace says of a beach; nothing for a venue without umbrellas of its own. */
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
