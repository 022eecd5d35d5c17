/*
 * Derives from a venue's settings what guests are offered, and checks a chosen payment method
 * against it. Card payments count as enabled only if the platform allows them and the venue's
 * payment account is both onboarded and able to take payments. checkPaymentWay builds on the same
 * offer, so what guests see and what is accepted can't drift apart.
 */
import type { PaymentMethod } from '../../src/cassa/cassaModel';
import type { PublicVenueInfo } from '../../src/ordering/publicVenueModel';
import { belowOnlineMinimum, paymentWaysAfterOrder } from '../../src/ordering/bill/tableCheckoutModel';
import type { Restaurant } from '../../src/venue/restaurant';
import { refuse } from '../kit/refusal';
import type { Stored } from '../kit/store';

/** How guests can order and pay at a venue. */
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
    deliveryEnabled: restaurant.deliveryFeatureEnabled === true && restaurant.deliveryEnabled,
    deliveryFeeCents: restaurant.deliveryFeeCents,
    deliveryEstimatedMinutes: restaurant.deliveryEstimatedMinutes,
    deliveryFeeBands: restaurant.deliveryFeeBands,
  }) satisfies PublicVenueInfo;

/**
 * Returns nothing if the method is allowed, and refuses with 409 if not. The amount matters
 * because the ways to pay depend on the online minimum.
 */
export function checkPaymentWay(restaurant: Stored<Restaurant>, method: PaymentMethod, cents: number): void {
  const offer = paymentOffer(restaurant);
  const { card, table, cashier } = paymentWaysAfterOrder(offer, cents);
  // Orders below the online minimum are always sent to the cash desk, whatever the venue's settings say.
  const isSentToDesk = belowOnlineMinimum(offer, cents);
  // The method picks its own flag from the object. Only CASHIER has the exception for small
  // amounts.
  if (!{ STRIPE: card, TABLE: table, CASHIER: cashier || isSentToDesk }[method])
    refuse(409, 'Il locale non offre questo modo di pagare: scegline un altro.');
}
