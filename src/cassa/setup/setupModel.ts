/*
 * Holds the plain data and rules behind the payment setup wizard, without any state or requests.
 * It reduces a venue record to a complete set of payment settings, supplies the Italian texts for
 * the ways to ask for the bill, and turns the step in the address into a valid step number.
 */
import type { Restaurant, TablePaymentMode } from '../../venue/restaurant';

/** How guests at a table can pay. The venue's record has the same fields. */
export type CassaSettings = Pick<
  Restaurant,
  'tablePaymentMode' | 'tipsEnabled' | 'copertoCents' | 'romanaBillEnabled' | 'minOnlinePaymentCents'
>;

/**
 * Missing fields get the most restrictive value, so that a partial record still gives a complete
 * form. The flags compare with true because an absent flag has to count as off.
 */
export const cassaSettingsOf = (venue: Partial<Restaurant>): CassaSettings => ({
  tablePaymentMode: venue.tablePaymentMode ?? 'DISABLED',
  tipsEnabled: venue.tipsEnabled === true,
  copertoCents: venue.copertoCents ?? 0,
  romanaBillEnabled: venue.romanaBillEnabled === true,
  minOnlinePaymentCents: venue.minOnlinePaymentCents ?? 0,
});

/**
 * DISABLED is a possible mode but has no entry here, so a list built from these options can't
 * offer it.
 */
export const BILL_REQUEST_MODE_OPTIONS = [
  {
    mode: 'TABLE_ONLY',
    icon: '📱',
    text: 'Il cameriere porta il terminale al tavolo',
    detail:
      'Il cliente preme «Chiedi il conto» → il personale riceve la notifica e raggiunge il tavolo con il POS fisico.',
    summary: 'Cameriere porta il terminale al tavolo',
  },
  {
    mode: 'CASHIER_ONLY',
    icon: '🏪',
    text: 'Il cliente si reca in cassa',
    detail:
      'Il cliente preme «Vai in cassa» → si alza e paga autonomamente allo sportello. Nessun POS al tavolo.',
    summary: 'Cliente si reca in cassa',
  },
  {
    mode: 'CUSTOMER_CHOICE',
    icon: '🔀',
    text: 'Il cliente sceglie',
    detail:
      'Entrambe le opzioni sono visibili nel menu: il cliente decide se chiamare il cameriere o andare in cassa.',
    summary: 'Cliente sceglie',
  },
] as const;

/**
 * The Record type makes the compiler ask for a text here when a mode is added to TablePaymentMode.
 */
export const BILL_REQUEST_MODE_SUMMARY: Record<TablePaymentMode, string> = {
  DISABLED: 'Non attivo',
  TABLE_ONLY: 'Il cameriere porta il terminale',
  CASHIER_ONLY: 'Il cliente va in cassa',
  CUSTOMER_CHOICE: 'Il cliente sceglie',
};

export const SETUP_PATH = '/admin/cassa/setup';
/**
 * Steps count from 1 by their position here. useCassaSetup relies on 2 being Modalità and 4 being
 * Pagamento, also in the addresses that Stripe leads back to, so a new order has to be carried
 * over there.
 */
export const SETUP_STEPS = ['Benvenuto', 'Modalità', 'Scontrino', 'Pagamento', 'Anteprima', 'Fine'];

/**
 * Gives '4' as 4, and falls back to 1 for '9', which is beyond the six steps. A null becomes ''
 * and parses to NaN, which fails both comparisons and also gives 1.
 */
export function openingStep(parameter: string | null): number {
  const step = Number.parseInt(parameter ?? '', 10);
  return step >= 1 && step <= SETUP_STEPS.length ? step : 1;
}
