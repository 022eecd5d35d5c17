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

/** A table that divides its bill into equal shares. Together they are the bill, to the cent. */

interface SplitSession {
  id: number;
  tableNumber: number;
  guestCount: number;
  openedAt: string;
  /** The table was freed. Shares that nobody has paid yet can still be. */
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

/** One for a table: whoever opens it second joins the first. */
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

/**
 * The shares of what is being paid now. Guests who order again after all have paid begin a new division; until
 * then the last one stands.
 */
function currentShares(venue: Venue, { id: sessionId, tableNumber }: Stored<SplitSession>) {
  const owed = owedOrdersAt(venue, tableNumber);
  const last = payments(venue)
    .where((payment) => payment.splitSessionId === sessionId && isStanding(payment))
    .at(-1);
  const orderIds = owed.length > 0 ? owed.map(({ id }) => id) : (last?.orderIds ?? []);
  const shares = sharesOf(venue, sessionId, orderIds);
  const takenCents = sum(shares, ({ totalCents }) => totalCents);
  // Staff may have taken back a dish that was paid: nobody else gets money for it.
  return { orderIds, shares, takenCents, billCents: Math.max(costOf(owed), takenCents) };
}

function priceOfShare(
  { shares, takenCents, billCents }: ReturnType<typeof currentShares>,
  guestCount: number,
  left: number,
): number {
  const equal = Math.floor(billCents / guestCount);
  // Who pays after others have ordered more shares what was added with those who are left.
  if (left > 0)
    return takenCents === equal * (guestCount - left) ? equal : Math.floor((billCents - takenCents) / left);
  // Once all are taken, who has left his on the card's page is still to pay what the last ones cost.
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

/** Takes shares for one guest. What somebody else is paying at this moment is no longer there. */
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
  const deposit = depositFor(venue, ordersOf(venue, { orderIds }));
  const part = coverCount === left ? deposit : Math.floor(deposit / left) * coverCount;
  return openPayment(platform, venue, {
    ...fields,
    orderIds,
    coverCount,
    splitSessionId: session.id,
    sessionMode: 'ROMANA',
    // What a small bill leaves of it comes off the next one.
    caparraAlreadyPaidCents: Math.min(part, totalCents),
    totalCents,
  });
}

/** How far the table has come with the bill that this share belongs to; nothing for what is no share. */
export function readProgress(venue: Venue, { splitSessionId, orderIds }: Payment) {
  const session = splitSessions(venue).find(({ id }) => id === splitSessionId);
  if (!session) return undefined;
  const shares = sharesOf(venue, splitSessionId, orderIds);
  const paid = sum(shares.filter(isSettled), ({ coverCount }) => coverCount);
  // The share that was taken last covers everything that the bill was divided from.
  const completing = paid >= session.guestCount ? shares.at(-1) : undefined;
  return { splitPaidCovers: paid, splitGuestCount: session.guestCount, completing };
}
