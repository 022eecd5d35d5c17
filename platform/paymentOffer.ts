import type { PublicVenueInfo } from '../src/ordering/publicVenueModel';
import type { Restaurant } from '../src/venue/restaurant';
import type { Stored } from './kit/store';

/** How a venue lets its guests order and pay, as they read it. */
export const paymentOffer = (restaurant: Stored<Restaurant>) =>
  ({
    tablePaymentMode: restaurant.tablePaymentMode,
    romanaBillEnabled: restaurant.romanaBillEnabled,
    tipsEnabled: restaurant.tipsEnabled,
    minOnlinePaymentCents: restaurant.minOnlinePaymentCents,
    stripePaymentsEnabled:
      restaurant.platformPaymentsEnabled &&
      restaurant.stripeConnectOnboarded &&
      restaurant.stripeConnectPaymentsEnabled,
    fiscalEnabled: restaurant.fiscalEnabled,
    copertoCents: restaurant.copertoCents,
    takeawayEnabled: restaurant.takeawayEnabled,
    deliveryEnabled: restaurant.deliveryEnabled,
    deliveryFeeCents: restaurant.deliveryFeeCents,
    deliveryEstimatedMinutes: restaurant.deliveryEstimatedMinutes,
    deliveryFeeBands: restaurant.deliveryFeeBands,
  }) satisfies PublicVenueInfo;
