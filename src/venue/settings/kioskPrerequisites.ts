import type { Restaurant } from '../restaurant';

/** Takeaway, delivery and the kiosk all require payments at the table. */
export const tableServiceConfigured = ({ tablePaymentMode }: Pick<Restaurant, 'tablePaymentMode'>) =>
  (tablePaymentMode ?? 'DISABLED') !== 'DISABLED';

/** Returns what the venue still has to set up before its kiosk can take orders. */
export function missingKioskPrerequisites(venue: Readonly<Restaurant>): string[] {
  return [
    !tableServiceConfigured(venue) &&
      '«Pagamenti e scontrino digitale» non abilitato/configurato — attiva i pagamenti al tavolo nel wizard pagamenti',
    !venue.fiscalEnabled && 'Scontrino digitale non configurato — configuralo nel wizard pagamenti',
    !(venue.stripeConnectOnboarded && venue.stripeConnectPaymentsEnabled) &&
      'Stripe Connect non configurato o pagamenti non abilitati — configura nel wizard pagamenti',
  ].filter((line) => line !== false);
}
