import type { Restaurant } from '../../venue/restaurant';

/** Whether a venue can collect payments online, and what is missing. Flags only count if they are exactly `true`. */

type Venue = Partial<Restaurant> | undefined;

export const takesCards = (venue: Venue) =>
  venue?.stripeConnectOnboarded === true && venue.stripeConnectPaymentsEnabled === true;

export const incassoOnlinePronto = (venue: Venue) => passiMancantiIncasso(venue, false).length === 0;

export const incassoOnlineAttivo = (venue: Venue, comingSoon: boolean) =>
  passiMancantiIncasso(venue, comingSoon).length === 0;

const STEPS = {
  piattaforma: 'il pagamento online, che è in arrivo',
  stripe: 'il collegamento a Stripe',
  'stripe-incassi':
    'l’abilitazione agli incassi sul tuo account Stripe (risulta collegato ma non ancora attivo)',
  scontrino: 'lo scontrino elettronico',
};

export interface MissingStep {
  key: keyof typeof STEPS;
  /** Completes a sentence, such as "Manca lo scontrino elettronico." */
  label: string;
}

export function passiMancantiIncasso(venue: Venue, comingSoon: boolean): MissingStep[] {
  const missing = (key: keyof typeof STEPS, isMissing: boolean) =>
    isMissing ? [{ key, label: STEPS[key] }] : [];
  if (comingSoon) return missing('piattaforma', true);
  const isConnected = venue?.stripeConnectOnboarded === true;
  return [
    ...missing('stripe', !isConnected),
    ...missing('stripe-incassi', isConnected && venue.stripeConnectPaymentsEnabled !== true),
    ...missing('scontrino', venue?.fiscalEnabled !== true),
  ];
}
