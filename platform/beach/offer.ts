import type { Venue } from '../kit/store';
import { beachUmbrellas } from './beach';
import { beachBookingConfig } from './bookingConfig';

/** What the marketplace says of a beach; nothing for a venue without umbrellas of its own. */
export function beachOfferOf(venue: Venue) {
  if (beachUmbrellas(venue).all().length === 0) return undefined;
  const onSale = beachUmbrellas(venue).where(({ active }) => active);
  const prices = onSale.flatMap(({ priceCents }) => priceCents ?? []);
  const sunbeds = onSale.flatMap(({ lettiniCount }) => lettiniCount ?? []);
  const { bookingEnabled, caparraPerUmbrellaDayCents } = beachBookingConfig(venue).get();
  return {
    umbrellaCount: onSale.length,
    minDailyPriceCents: prices.length > 0 ? Math.min(...prices) : null,
    maxLettini: sunbeds.length > 0 ? Math.max(...sunbeds) : null,
    bookingEnabled,
    depositRequired: bookingEnabled && caparraPerUmbrellaDayCents > 0,
  };
}
