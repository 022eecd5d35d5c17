import type { Restaurant } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';

/** The platform turns on online payments and receipts for each venue. Until then, they are announced as coming soon. */

export const COMING_SOON_BADGE = 'In arrivo';
export const PAYMENTS_COMING_SOON_TITLE = 'Pagamenti e scontrino in arrivo';
export const PAYMENTS_COMING_SOON_TEXT =
  'I pagamenti online e lo scontrino fiscale non sono ancora attivi. Li trovi qui appena saranno disponibili: non devi configurare nulla adesso.';
export const PAYMENTS_COMING_SOON_DETAIL =
  'Pagamenti online e scontrino fiscale sono in arrivo: per ora non si possono attivare per i clienti. Quello che c’è già resta al suo posto — richieste, report e scontrini emessi restano consultabili e scaricabili.';

export const isPlatformPaymentsEnabled = (venue: Partial<Restaurant> | undefined, loading: boolean) =>
  !loading && venue?.platformPaymentsEnabled === true;

export interface PlatformPaymentsState {
  paymentsAvailable: boolean;
  fiscalAvailable: boolean;
  comingSoon: boolean;
  loading: boolean;
}

/** Returns what the platform offers this venue. Nothing is available until the venue is loaded. */
export function usePlatformPayments(): PlatformPaymentsState {
  const { data: venue, isPending: loading } = useRestaurantMe();
  const paymentsAvailable = isPlatformPaymentsEnabled(venue, loading);
  const fiscalAvailable = !loading && venue?.platformFiscalEnabled === true;
  return { paymentsAvailable, fiscalAvailable, comingSoon: !(paymentsAvailable && fiscalAvailable), loading };
}
