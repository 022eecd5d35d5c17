import { centsToInputValue } from '../../core/text/money';

/** Advance payments for a table, an umbrella or a room. All amounts are whole cents. */

export type BookingKind = 'RESERVATION' | 'BEACH' | 'HOTEL';

/** Identifies the payment for a booking, without an account. */
export interface PaidBookingRef {
  bookingKind: BookingKind;
  bookingId: number;
  prepayToken: string;
}

/** The advance payment that the venue asks for a table. */
export interface Deposit {
  token: string;
  /** "DEPOSIT", "MENU_TOTAL" (for dishes chosen in advance), or anything else for a plain amount. */
  kind: string;
  amountDueCents: number;
  fullAmountCents?: number | null;
  discountPercent?: number | null;
  /** The part that the venue keeps if the guest cancels. */
  caparraCents?: number | null;
  mandatory?: boolean | null;
  canPayOnsite?: boolean | null;
  tipsEnabled?: boolean | null;
  fiscalInvoiceEnabled?: boolean | null;
}

export function depositTerms(prepay: Deposit, guests: number) {
  const depositCents = prepay.caparraCents ?? (prepay.kind === 'DEPOSIT' ? prepay.amountDueCents : 0);
  const isRequired = prepay.mandatory === true || depositCents > 0;
  return {
    depositCents,
    perPersonCents: guests > 0 ? Math.round(depositCents / guests) : depositCents,
    isRequired,
    mayPayLater: prepay.canPayOnsite ?? !isRequired,
  };
}

const isPositive = (value: number) => Number.isFinite(value) && value > 0;

export function depositForCount(unitCents: number | null | undefined, count: number): number {
  const unit = unitCents ?? 0;
  return isPositive(unit) && isPositive(count) ? Math.round(unit) * Math.floor(count) : 0;
}

export function amountDueNowCents(totalCents: number, depositCents: number, payInFull: boolean): number {
  const total = Math.max(0, Math.round(totalCents));
  return payInFull ? total : Math.max(0, Math.min(Math.round(depositCents), total));
}

export const onsitePaymentAllowed = (allowed: boolean | null | undefined) => allowed !== false;

/** Returns a text like "12,50". */
export const centsText = (cents: number) => centsToInputValue(cents).replace('.', ',');

export const DEPOSIT_HOLDS_PLACE_TEXT =
  'Senza la caparra la prenotazione non viene confermata: è quello che tiene il posto.';

const keptOnCancellation = (amount: string) => `In caso di disdetta resta al locale — trattenuti ${amount}.`;

export const depositAdvanceText = (amount: string, deductedFrom: string) =>
  `È un acconto: verrà scalata dal ${deductedFrom}. ${keptOnCancellation(amount)}`;

export const umbrellaDepositAdvanceText = (amount: string) =>
  `È un acconto sul noleggio dell'ombrellone: lo detrae il gestore quando salda il noleggio, non dal conto del bar. ${keptOnCancellation(amount)}`;
