import { eurosToCents } from '../../core/text/money';
import { isEmailAddress } from '../../core/text/values';
import type { DeliveryFeeBand } from '../../venue/restaurant';
import type { PublicVenueInfo } from '../publicVenueModel';

/** How guests at a table can pay, and how much. Amounts are in whole cents. */

// ── Delivery ────────────────────────────────────────────────────────────────────────────────────────

export interface DeliveryInfo {
  deliveryAddress: string;
  deliveryCity: string;
  deliveryPostalCode: string;
  deliveryFloor: string;
  deliveryNotes: string;
  /** Only needed if the delivery fee depends on the distance. */
  distanceKm?: number;
}

export const NO_ADDRESS: DeliveryInfo = {
  deliveryAddress: '',
  deliveryCity: '',
  deliveryPostalCode: '',
  deliveryFloor: '',
  deliveryNotes: '',
};

/** Reads "2,5", "2.5" and "2,5 km". Returns undefined if the text is empty or not a distance. */
export function readDistance(text: string): number | undefined {
  const figure = text.replace(/km\s*$/i, '').trim();
  const distance = figure === '' ? NaN : Number(figure.replace(',', '.'));
  return distance >= 0 ? distance : undefined;
}

/** Returns undefined outside the delivery area, or if a distance is needed but missing. */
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

/** Returns only the first problem, with its field. */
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

// ── Payment methods ─────────────────────────────────────────────────────────────────────────────────

/** `cents` is the amount to pay, without the tip. */
export const belowOnlineMinimum = ({ minOnlinePaymentCents = 0 }: PublicVenueInfo, cents: number) =>
  minOnlinePaymentCents > 0 && cents < minOnlinePaymentCents;

export interface PaymentWays {
  card: boolean;
  /** Staff bring the bill to the table. */
  table: boolean;
  cashier: boolean;
}

/** Returns the options while ordering. If the amount is too small to pay online, that is always the cash desk. */
export function paymentWaysForOrder(venue: PublicVenueInfo, cents: number): PaymentWays {
  if (belowOnlineMinimum(venue, cents)) return { card: false, table: false, cashier: true };
  return paymentWaysAfterOrder(venue, cents);
}

/** Returns the options after ordering. Here, the minimum amount only applies to the card. */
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

// ── Receipt email ───────────────────────────────────────────────────────────────────────────────────

export const isValidCheckoutEmail = isEmailAddress;

export function checkoutEmailProblem(email: string, required: boolean): string | undefined {
  if (email.trim() === '')
    return required ? 'Inserisci una email per ricevere lo scontrino digitale.' : undefined;
  return isValidCheckoutEmail(email) ? undefined : 'Inserisci un indirizzo email valido.';
}

// ── Tip ─────────────────────────────────────────────────────────────────────────────────────────────

export const TIP_PERCENTAGES = [0, 5, 10, 15] as const;

/** A percentage of the bill, or a custom amount. */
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
