/** A bill that the table pays in equal shares. The server splits it. */
export interface SplitBill {
  guestCount: number;
  perPersonCents: number;
  /** How many shares are paid, or being paid right now. */
  committedCoverCount: number;
  paidCoverCount: number;
  /** The cents left over by the division. The guest who pays the last share pays them, too. */
  remainder: number;
}

export const FEWEST_GUESTS = 2;
export const MOST_GUESTS = 20;

export const sharesLeft = ({ guestCount, committedCoverCount }: SplitBill) =>
  Math.max(0, guestCount - committedCoverCount);

/** True if payments in progress may be the guest's own. The server counts them, but doesn't say whose they are. */
export const mayHoldShares = ({ committedCoverCount, paidCoverCount }: SplitBill, shares: number) =>
  committedCoverCount - paidCoverCount >= shares;

export const sharesCents = (bill: SplitBill, shares: number) =>
  bill.perPersonCents * shares + (shares >= sharesLeft(bill) ? bill.remainder : 0);

/** Returns "2 / 4 quote già pagate (+1 in corso di pagamento)", or undefined before the first payment. */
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
