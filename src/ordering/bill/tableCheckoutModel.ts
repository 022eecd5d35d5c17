import { eurosToCents } from '../../core/text/money';
import { isEmailAddress } from '../../core/text/values';
import type { DeliveryFeeBand } from '../../venue/restaurant';
import type { PublicVenueInfo } from '../publicVenueModel';

/** How the guests of a table may pay, and what it comes to. Amounts are whole cents. */

// ── Delivery ────────────────────────────────────────────────────────────────────────────────────────

export interface DeliveryInfo {
  deliveryAddress: string;
  deliveryCity: string;
  deliveryPostalCode: string;
  deliveryFloor: string;
  deliveryNotes: string;
  /** Only where the distance decides what the delivery costs. */
  distanceKm?: number;
}

export const NO_ADDRESS: DeliveryInfo = {
  deliveryAddress: '',
  deliveryCity: '',
  deliveryPostalCode: '',
  deliveryFloor: '',
  deliveryNotes: '',
};

/** "2,5", "2.5" and "2,5 km"; none for an empty text and for what is no distance. */
export function readDistance(text: string): number | undefined {
  const figure = text.replace(/km\s*$/i, '').trim();
  const distance = figure === '' ? NaN : Number(figure.replace(',', '.'));
  return distance >= 0 ? distance : undefined;
}

/** None without a distance where it counts, and outside the zone. */
export function deliveryFeeForDistance(
  bands: readonly DeliveryFeeBand[] | undefined,
  distanceKm: number | undefined,
  flatFeeCents: number,
): number | undefined {
  if (!bands?.length) return flatFeeCents;
  if (distanceKm === undefined) return undefined;
  return bands.toSorted((left, right) => left.maxKm - right.maxKm).find(({ maxKm }) => maxKm >= distanceKm)
    ?.feeCents;
}

export type DeliveryErrors = Partial<Record<keyof DeliveryInfo, string>>;

/** What keeps a delivery from being ordered, one thing at a time, at its field. */
export function deliveryProblems(
  delivery: DeliveryInfo,
  { deliveryFeeBands: bands }: PublicVenueInfo,
): DeliveryErrors {
  const blank = (['deliveryAddress', 'deliveryCity', 'deliveryPostalCode'] as const).find(
    (name) => delivery[name].trim() === '',
  );
  if (blank) return { [blank]: 'Inserisci indirizzo, città e CAP per la consegna.' };
  if (!bands?.length) return {};
  if (delivery.distanceKm === undefined)
    return { distanceKm: 'Inserisci la distanza approssimativa in km per calcolare il costo di consegna.' };
  return deliveryFeeForDistance(bands, delivery.distanceKm, 0) === undefined
    ? { distanceKm: 'Indirizzo fuori dalla zona di consegna.' }
    : {};
}

// ── Ways to pay ─────────────────────────────────────────────────────────────────────────────────────

/** `cents`: what is to be paid, without the tip. */
export const belowOnlineMinimum = ({ minOnlinePaymentCents = 0 }: PublicVenueInfo, cents: number) =>
  minOnlinePaymentCents > 0 && cents < minOnlinePaymentCents;

export interface PaymentWays {
  card: boolean;
  /** Staff bring the bill. */
  table: boolean;
  cashier: boolean;
}

/** Before an order. What is too little for a payment online is paid at the desk, whatever else the venue says. */
export function paymentWaysForOrder(venue: PublicVenueInfo, cents: number): PaymentWays {
  if (belowOnlineMinimum(venue, cents)) return { card: false, table: false, cashier: true };
  return paymentWaysAfterOrder(venue, cents);
}

/** For what was ordered: here the minimum concerns the card alone. */
export function paymentWaysAfterOrder(venue: PublicVenueInfo, cents: number): PaymentWays {
  const { tablePaymentMode: mode = 'DISABLED', stripePaymentsEnabled } = venue;
  const isTooLittle = belowOnlineMinimum(venue, cents);
  const takesCards = stripePaymentsEnabled === true;
  return {
    card: takesCards && !isTooLittle,
    table: mode === 'TABLE_ONLY' || mode === 'CUSTOMER_CHOICE',
    cashier:
      mode === 'CASHIER_ONLY' ||
      mode === 'CUSTOMER_CHOICE' ||
      (mode === 'DISABLED' && takesCards && isTooLittle),
  };
}

// ── The e-mail for the receipt ──────────────────────────────────────────────────────────────────────

export const isValidCheckoutEmail = isEmailAddress;

export function checkoutEmailProblem(email: string, required: boolean): string | undefined {
  if (email.trim() === '')
    return required ? 'Inserisci una email per ricevere lo scontrino digitale.' : undefined;
  return isValidCheckoutEmail(email) ? undefined : 'Inserisci un indirizzo email valido.';
}

// ── The tip ─────────────────────────────────────────────────────────────────────────────────────────

export const TIP_PERCENTAGES = [0, 5, 10, 15] as const;

/** Per cent of the bill, or an amount of the guest's own. */
export type TipChoice = (typeof TIP_PERCENTAGES)[number] | 'custom';

export const HIGHEST_TIP_CENTS = 5_000;

export function tipAmountCents(
  choice: TipChoice,
  customEuros: number | undefined,
  dishesCents: number,
): number {
  const wished =
    choice === 'custom' ? eurosToCents(customEuros ?? 0) : Math.round((dishesCents * choice) / 100);
  return Math.min(Math.max(wished, 0), HIGHEST_TIP_CENTS);
}
