/*
 * Supplies the starting payment settings of a venue: everything is switched off, and the online
 * minimum is 0 cents.
 */
import type { VenueFields } from '../kit/venueFields';

export const paymentFields: VenueFields = {
  defaults: {
    tablePaymentMode: 'DISABLED',
    romanaBillEnabled: false,
    tipsEnabled: false,
    minOnlinePaymentCents: 0,
    stripeConnectOnboarded: false,
    stripeConnectPaymentsEnabled: false,
    fiscalEnabled: false,
  },
};
