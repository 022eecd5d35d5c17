/** A bill that the table pays in equal shares. The server divides it; here is what one guest pays of it. */
export interface SplitBill {
  guestCount: number;
  perPersonCents: number;
  /** The shares that are paid or being paid at this moment. */
  committedCoverCount: number;
  paidCoverCount: number;
  /** The cents that the division leaves over: who completes the shares pays them. */
  remainder: number;
}

export const FEWEST_GUESTS = 2;
export const MOST_GUESTS = 20;

/** How many shares can still be chosen; with none left there is nothing to offer. */
export const sharesLeft = ({ guestCount, committedCoverCount }: SplitBill) =>
  Math.max(0, guestCount - committedCoverCount);

/** The server counts the shares under way but doesn't say whose they are: they may be those that the guest left. */
export const mayHoldShares = ({ committedCoverCount, paidCoverCount }: SplitBill, shares: number) =>
  committedCoverCount - paidCoverCount >= shares;

export const sharesCents = (bill: SplitBill, shares: number) =>
  bill.perPersonCents * shares + (shares >= sharesLeft(bill) ? bill.remainder : 0);

/** "2 / 4 quote già pagate (+1 in corso di pagamento)"; nothing before the first. */
export function sharesProgress({
  guestCount,
  committedCoverCount,
  paidCoverCount,
}: SplitBill): string | undefined {
  if (committedCoverCount <= 0) return undefined;
  const underWay = committedCoverCount - paidCoverCount;
  const more = underWay > 0 ? ` (+${underWay} in corso di pagamento)` : '';
  return `${paidCoverCount} / ${guestCount} quote già pagate${more}`;
}
