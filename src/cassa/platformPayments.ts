import { useRestaurantMe } from '../venue/restaurantApi';

/** Online payments and receipts are opened by the platform, venue by venue. Until then they are announced. */

export const COMING_SOON_BADGE = 'In arrivo';
export const PAYMENTS_COMING_SOON_DETAIL =
  'Pagamenti online e scontrino fiscale sono in arrivo: per ora non si possono attivare per i clienti. Quello che c’è già resta al suo posto — richieste, report e scontrini emessi restano consultabili e scaricabili.';

/** What the platform offers this venue; nothing while that is not known. */
export function usePlatformPayments() {
  const { data: venue, isPending: loading } = useRestaurantMe();
  const paymentsAvailable = venue?.platformPaymentsEnabled === true;
  const fiscalAvailable = venue?.platformFiscalEnabled === true;
  return { paymentsAvailable, fiscalAvailable, comingSoon: !(paymentsAvailable && fiscalAvailable), loading };
}
