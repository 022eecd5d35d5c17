/*
 * Serves the badge numbers for staff and records when a member opens a list. The member's marks
 * for the current venue give a start time for each key, and the matching function in COUNTS counts
 * the entries after it. Some lists go by what has been viewed instead of that time. Marking a key
 * as seen replaces its mark, so the next count starts from that moment.
 */
import { BADGE_KEYS, type BadgeKey } from '../../src/core/badges/badgeCounts';
import { pendingBeachReservations } from '../beach/reservations';
import { countUnviewedCharges, countUnviewedStays } from '../hotel/stayRecords';
import { countForumMentions } from '../community/forum';
import { oneOf, read } from '../kit/fields';
import type { Platform } from '../kit/platform';
import type { Server } from '../kit/server';
import { platformTable, type Venue } from '../kit/store';
import { anonymousNotes } from '../ordering/guestFeedback';
import { reservations } from '../reservations/reservations';
import { orders } from '../service/orders';
import { takeawaysToAccept } from '../service/takeaway';
import { isAtTheDesk, payments } from '../cassa/payments';
import { staff } from '../venue/staff';

/** Counts the new entries in each list since the member last opened it. */

interface SeenMark {
  id: number;
  accountId: number;
  /**
   * Marks are kept per venue, so opening a list in one venue leaves the badge in another
   * unchanged.
   */
  venueId: number;
  key: BadgeKey;
  /**
   * UTC time in ISO format, so comparing it as text also compares it by time.
   */
  at: string;
}

const seenMarks = platformTable<SeenMark>('seenMarks');

/** Counts the entries since a given time. Lists without such a function never have new ones. */
type Count = (venue: Venue, since: string, platform: Platform, memberId: number) => number;

const COUNTS: Partial<Record<BadgeKey, Count>> = {
  // Takeaways are left out because they have a badge of their own; otherwise, one order would show
  // up in both.
  orders: (venue, since) =>
    orders(venue).where(
      ({ status, createdAt, orderType }) =>
        status === 'PENDING' && createdAt > since && orderType !== 'TAKEAWAY',
    ).length,
  // Ignores the time: a note counts until it is marked as viewed, even if the list has been opened
  // since.
  anonymousNotes: (venue) => anonymousNotes(venue).where(({ viewed }) => !viewed).length,
  forumMentions: countForumMentions,
  hotelStays: countUnviewedStays,
  hotelCharges: (venue, _since, _platform, memberId) => countUnviewedCharges(venue, memberId),
  takeawayOrders: (venue, since, platform) =>
    takeawaysToAccept(platform, venue).filter(({ order }) => order.createdAt > since).length,
  beachReservations: (venue, since) =>
    pendingBeachReservations(venue).filter(({ createdAt }) => createdAt > since).length,
  // Reservations for past days no longer wait for an answer.
  reservations: (venue, since, { clock }) =>
    reservations(venue).where(
      ({ status, createdAt, reservationDate }) =>
        status === 'PENDING' && createdAt > since && reservationDate >= clock.today(),
    ).length,
  cassa: (venue, since) =>
    payments(venue).where(
      (payment) => payment.status === 'PENDING' && payment.requestedAt > since && isAtTheDesk(payment),
    ).length,
};

export function badgeRoutes(server: Server): void {
  server.get('/api/badges', staff(), ({ platform, member, venue }) => {
    const seen = seenMarks(platform).where(
      (mark) => mark.accountId === member.id && mark.venueId === venue.id,
    );
    const since = (key: BadgeKey) => seen.find((mark) => mark.key === key)?.at ?? '';
    return Object.fromEntries(
      BADGE_KEYS.map((key) => [key, COUNTS[key]?.(venue, since(key), platform, member.id) ?? 0]),
    );
  });

  server.post('/api/badges/:key/seen', staff(), ({ platform, member, venue, params }) => {
    const { key } = read(params, { key: oneOf(...BADGE_KEYS) });
    if (!key) return;
    const mark = { accountId: member.id, venueId: venue.id, key };
    // Removing the old mark first keeps one row per member, venue and key. The GET route takes the
    // first match, so a leftover row could bring back the older time.
    seenMarks(platform).removeWhere((row) =>
      Object.entries(mark).every(([name, value]) => row[name as keyof typeof mark] === value),
    );
    seenMarks(platform).add({ ...mark, at: platform.clock.now().toISOString() });
  });
}
