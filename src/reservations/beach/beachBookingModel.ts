import type { PlanUmbrella } from '../../beach/plan/planModel';
import { pluralize } from '../../core/text/values';
import { amountDueNowCents, depositForCount, onsitePaymentAllowed } from '../booking/advancePayment';

/** A beach club's payment terms for umbrellas. */
export interface BeachBookingInfo {
  caparraPerUmbrellaDayCents?: number | null;
  /** Undefined or null means yes, for this field and the next. */
  allowOnsitePayment?: boolean | null;
  onlinePaymentAvailable?: boolean | null;
  tipsEnabled?: boolean | null;
  fiscalInvoiceEnabled?: boolean | null;
}

export interface PublicUmbrella extends PlanUmbrella {
  lettiniCount: number;
  /** The price per day. 0 if the club doesn't publish one. */
  priceCents: number;
  /** True if the umbrella is free for the whole period. */
  available: boolean;
}

export const normalizeBeachUmbrellas = (sent: readonly Partial<PublicUmbrella>[]): PublicUmbrella[] =>
  sent.map((umbrella) => ({
    ...umbrella,
    id: Number(umbrella.id),
    number: Number(umbrella.number),
    lettiniCount: Number(umbrella.lettiniCount ?? 0),
    priceCents: umbrella.priceCents ?? 0,
    available: umbrella.available !== false,
  }));

/** Returns the price of a period, and how much is due now: nothing if the club can't take online payments. */
export function beachAmounts(
  info: BeachBookingInfo,
  dayPriceCents: number,
  days: number,
  wantsAllNow: boolean,
) {
  const mayPayOnsite = onsitePaymentAllowed(info.allowOnsitePayment);
  const isOnline = info.onlinePaymentAvailable !== false;
  const totalCents = dayPriceCents * days;
  const depositCents = depositForCount(info.caparraPerUmbrellaDayCents, days);
  const payFull = !mayPayOnsite || (isOnline && wantsAllNow);
  return {
    totalCents,
    /** Never more than the total price, because this is the amount that is charged. */
    depositCents: isOnline ? Math.min(depositCents, totalCents) : 0,
    isDepositCapped: depositCents > totalCents,
    mayPayOnsite,
    isOnline,
    payFull,
    isBlocked: !isOnline && !mayPayOnsite && totalCents + depositCents > 0,
    dueNowCents: isOnline ? amountDueNowCents(totalCents, depositCents, payFull) : 0,
  };
}

export type BeachAmounts = ReturnType<typeof beachAmounts>;

export const daysText = (days: number) => pluralize(days, 'giorno', 'giorni');
