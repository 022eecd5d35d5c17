import type { PlanUmbrella } from '../../beach/plan/planModel';
import { pluralize } from '../../core/text/values';
import { amountDueNowCents, depositForCount, onsitePaymentAllowed } from '../booking/advancePayment';

/** How a beach club wants its umbrellas paid. */
export interface BeachBookingInfo {
  caparraPerUmbrellaDayCents?: number | null;
  /** Of these two, only false means no. */
  allowOnsitePayment?: boolean | null;
  onlinePaymentAvailable?: boolean | null;
  tipsEnabled?: boolean | null;
  fiscalInvoiceEnabled?: boolean | null;
}

export interface PublicUmbrella extends PlanUmbrella {
  lettiniCount: number;
  /** For one day; 0 where the club names none. */
  priceCents: number;
  /** For the whole period. */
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

/** What a period costs, and how much of it is paid now: nothing where the club can't collect online. */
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
    /** Never more than the umbrella costs: that is what is taken. */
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
