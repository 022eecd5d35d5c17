import type { SplitBill } from '../../src/ordering/bill/splitBillModel';
import { HOUR } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { checkPaymentWay } from './paymentOffer';
import { venueTable, type Stored, type Venue } from '../kit/store';
import {
  costOf,
  depositFor,
  isStanding,
  openPayment,
  ordersOf,
  owedOrdersAt,
  payments,
  type Payment,
  type StoredPayment,
} from './payments';
import { restaurants } from '../venue/venues';

/** A table that splits its bill into equal shares. Together, they come to exactly the total. */

interface SplitSession {
  id: number;
  tableNumber: number;
  guestCount: number;
  openedAt: string;
  /** True once the table has been freed. Unpaid shares can still be paid after that. */
  closed: boolean;
}

const splitSessions = venueTable<SplitSession>('splitSessions');

const LASTS = 12 * HOUR;

export function splitSessionAt(platform: Platform, venue: Venue, tableNumber: number) {
  const since = new Date(platform.clock.now().getTime() - LASTS).toISOString();
  return splitSessions(venue).find(
    (session) => session.tableNumber === tableNumber && !session.closed && session.openedAt > since,
  );
}

/** Starts splitting a table's bill. If another guest has already started, the existing session is returned. */
export function openSplitSession(
  platform: Platform,
  venue: Venue,
  tableNumber: number,
  guestCount: number,
): Stored<SplitSession> {
  const open = splitSessionAt(platform, venue, tableNumber);
  if (open) return open;
  const openedAt = platform.clock.now().toISOString();
  return splitSessions(venue).add({ tableNumber, guestCount, openedAt, closed: false });
}

export function closeSplitSession(venue: Venue, tableNumber: number): void {
  const open = splitSessions(venue).where((session) => session.tableNumber === tableNumber);
  for (const { id } of open) splitSessions(venue).change(id, { closed: true });
}

const sum = (shares: readonly Payment[], count: (share: Payment) => number | null | undefined) =>
  shares.reduce((total, share) => total + (count(share) ?? 0), 0);

const isSettled = ({ status }: Payment) => status !== 'PENDING';

const sharesOf = (venue: Venue, sessionId: number | null | undefined, orderIds: readonly number[]) =>
  payments(venue).where(
    (payment) =>
      payment.splitSessionId === sessionId &&
      isStanding(payment) &&
      payment.orderIds.some((id) => orderIds.includes(id)),
  );

/** Returns the shares of the current bill. Once all are paid, it stays the current one until guests order again. */
function currentShares(venue: Venue, { id: sessionId, tableNumber }: Stored<SplitSession>) {
  const owed = owedOrdersAt(venue, tableNumber);
  const last = payments(venue)
    .where((payment) => payment.splitSessionId === sessionId && isStanding(payment))
    .at(-1);
  const orderIds = owed.length > 0 ? owed.map(({ id }) => id) : (last?.orderIds ?? []);
  const shares = sharesOf(venue, sessionId, orderIds);
  const takenCents = sum(shares, ({ totalCents }) => totalCents);
  // Staff may have removed a dish that was already paid. The other guests don't get money for it.
  return { orderIds, shares, takenCents, billCents: Math.max(costOf(owed), takenCents) };
}

function priceOfShare(
  { shares, takenCents, billCents }: ReturnType<typeof currentShares>,
  guestCount: number,
  left: number,
): number {
  const equal = Math.floor(billCents / guestCount);
  // The cost of later orders is shared by the guests who haven't paid yet.
  if (left > 0)
    return takenCents === equal * (guestCount - left) ? equal : Math.floor((billCents - takenCents) / left);
  // All shares are taken, but some guests may have left the card page. They pay as much as the last ones did.
  const last = shares.at(-1);
  const lastCents = Math.floor((last?.totalCents ?? 0) / (last?.coverCount ?? 1));
  return Math.abs(lastCents - equal) < guestCount ? equal : lastCents;
}

export function readSplitBill(venue: Venue, session: Stored<SplitSession>): SplitBill {
  const { guestCount } = session;
  const current = currentShares(venue, session);
  const { shares, takenCents, billCents } = current;
  const committedCoverCount = sum(shares, ({ coverCount }) => coverCount);
  const left = guestCount - committedCoverCount;
  const perPersonCents = priceOfShare(current, guestCount, left);
  return {
    guestCount,
    perPersonCents,
    committedCoverCount,
    paidCoverCount: sum(shares.filter(isSettled), ({ coverCount }) => coverCount),
    remainder: left > 0 ? billCents - takenCents - perPersonCents * left : 0,
  };
}

/** Returns the deposit that no payment has used yet, and each share's part of it. The last share gets the rest. */
function splitDeposit(venue: Venue, session: Stored<SplitSession>) {
  const { orderIds, shares } = currentShares(venue, session);
  const depositCents = depositFor(venue, ordersOf(venue, { orderIds }));
  const usedCents = sum(shares, ({ caparraAlreadyPaidCents }) => caparraAlreadyPaidCents);
  // Includes the used part, so that a guest's amount doesn't change by a cent whenever somebody else pays.
  return { depositCents, depositPerShare: Math.ceil((depositCents + usedCents) / session.guestCount) };
}

/** Returns the bill that the guests read: like the card page, it deducts each share's part of the deposit. */
export function readGuestBill(venue: Venue, session: Stored<SplitSession>): SplitBill {
  const bill = readSplitBill(venue, session);
  const { depositCents, depositPerShare } = splitDeposit(venue, session);
  const left = bill.guestCount - bill.committedCoverCount;
  const perPersonCents = Math.max(0, bill.perPersonCents - depositPerShare);
  const leftCents = Math.max(0, bill.perPersonCents * left + bill.remainder - depositCents);
  return { ...bill, perPersonCents, remainder: leftCents - perPersonCents * left };
}

/** Reserves shares for one guest. Those that others are paying at the moment aren't available. */
export function takeShares(
  platform: Platform,
  venue: Venue,
  session: Stored<SplitSession>,
  coverCount: number,
  fields: Pick<StoredPayment, 'paymentMethod'> & Partial<StoredPayment>,
): Payment {
  const bill = readSplitBill(venue, session);
  const left = bill.guestCount - bill.committedCoverCount;
  if (left <= 0) refuse(409, 'Le quote del tavolo sono già tutte pagate o in pagamento.');
  if (coverCount > left)
    refuse(409, left === 1 ? 'Resta una sola quota da pagare.' : `Restano ${left} quote da pagare.`);
  const { orderIds } = currentShares(venue, session);
  if (orderIds.length === 0) refuse(409, "A questo tavolo non c'è ancora nulla da pagare.");
  const totalCents = bill.perPersonCents * coverCount + (coverCount === left ? bill.remainder : 0);
  checkPaymentWay(restaurants(platform).get(venue.id), fields.paymentMethod, totalCents);
  const { depositCents, depositPerShare } = splitDeposit(venue, session);
  const part = coverCount === left ? depositCents : Math.min(depositCents, depositPerShare * coverCount);
  return openPayment(platform, venue, {
    ...fields,
    orderIds,
    coverCount,
    splitSessionId: session.id,
    sessionMode: 'ROMANA',
    // If the bill is smaller than the deposit, the rest of the deposit is left for the next bill.
    caparraAlreadyPaidCents: Math.min(part, totalCents),
    totalCents,
  });
}

/** Returns how much of a split bill has been paid, or undefined if the payment isn't a share. */
export function readProgress(venue: Venue, { splitSessionId, orderIds }: Payment) {
  const session = splitSessions(venue).find(({ id }) => id === splitSessionId);
  if (!session) return undefined;
  const shares = sharesOf(venue, splitSessionId, orderIds);
  const paid = sum(shares.filter(isSettled), ({ coverCount }) => coverCount);
  // The last share refers to all orders of the bill, including those added after the first shares.
  const completing = paid >= session.guestCount ? shares.at(-1) : undefined;
  return { splitPaidCovers: paid, splitGuestCount: session.guestCount, completing };
}
