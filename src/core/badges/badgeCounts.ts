/*
 * Turns the server's answer into one count per badge key, and a count into the text of a
 * navigation badge. An answer passes through normalizeBadgeCounts, which keeps unknown counts as
 * null; badgeCountsOrZero then makes them 0 for navBadgeForPath, which picks the wording by path.
 */
import { fieldsOf } from '../text/json';

/** The sections of the staff's app that show how many new items they have. The server counts them. */

export const BADGE_KEYS = [
  'reservations',
  'beachReservations',
  'orders',
  'takeawayOrders',
  'cassa',
  'hotelCharges',
  'hotelStays',
  'forumMentions',
  'anonymousNotes',
] as const;
export type BadgeKey = (typeof BADGE_KEYS)[number];

/** A count is null while it is unknown. */
export type BadgeCounts = Record<BadgeKey, number | null>;

/**
 * Calls read once for each key, so a record built here has them all. The cast is needed because
 * Object.fromEntries forgets the key names.
 */
const countsFrom = <Value>(read: (key: BadgeKey) => Value) =>
  Object.fromEntries(BADGE_KEYS.map((key) => [key, read(key)])) as Record<BadgeKey, Value>;

export const EMPTY_BADGE_COUNTS: BadgeCounts = countsFrom(() => null);

export function normalizeBadgeCounts(answer: unknown): BadgeCounts {
  const sent = fieldsOf(answer);
  // Goes through the known keys and not through the answer's, so extra fields are dropped and
  // missing ones become null.
  return countsFrom((key) => {
    const value = sent[key];
    // Number.isFinite keeps out NaN and Infinity, which Math.max and Math.trunc would let through.
    return typeof value === 'number' && Number.isFinite(value) ? Math.max(0, Math.trunc(value)) : null;
  });
}

/**
 * After this step an unknown count can't be told from a real 0.
 */
export const badgeCountsOrZero = (counts: BadgeCounts) => countsFrom((key) => counts[key] ?? 0);

// ── Navigation badges ───────────────────────────────────────────────────────────────────────────────

interface NavBadge {
  title: string;
  label?: string;
}

interface NavBadgeText {
  key: BadgeKey;
  one: string;
  many: string;
  label?: string;
}

/**
 * Looked up by the exact path, so a longer one such as /admin/orders/5 finds no entry. The Record
 * type doesn't show that a lookup may give undefined.
 */
const NAV_BADGES: Record<string, NavBadgeText> = {
  '/admin/reservations': {
    key: 'reservations',
    one: 'prenotazione in attesa di conferma',
    many: 'prenotazioni in attesa di conferma',
    label: 'Ci sono prenotazioni in attesa di conferma',
  },
  '/admin/beach/reservations': {
    key: 'beachReservations',
    one: 'prenotazione ombrellone in attesa di conferma',
    many: 'prenotazioni ombrellone in attesa di conferma',
    label: 'Ci sono prenotazioni ombrellone in attesa di conferma',
  },
  '/admin/cassa': {
    key: 'cassa',
    one: 'richiesta di pagamento in attesa',
    many: 'richieste di pagamento in attesa',
    label: 'Ci sono richieste di pagamento in attesa',
  },
  '/admin/orders': {
    key: 'orders',
    one: 'nuovo ordine da accettare',
    many: 'nuovi ordini da accettare',
    label: 'Ci sono nuovi ordini da accettare',
  },
  '/admin/takeaway/orders': {
    key: 'takeawayOrders',
    one: 'ordine d’asporto da accettare',
    many: 'ordini d’asporto da accettare',
    label: 'Ci sono ordini d’asporto da accettare',
  },
  '/admin/forum': {
    key: 'forumMentions',
    one: 'menzione non letta nel forum',
    many: 'menzioni non lette nel forum',
  },
  '/admin/anonymous-notes': {
    key: 'anonymousNotes',
    one: 'nota anonima non letta',
    many: 'note anonime non lette',
    label: 'Ci sono nuove note anonime dai clienti',
  },
  '/admin/hotel/stays': {
    key: 'hotelStays',
    one: 'nuova prenotazione camera',
    many: 'nuove prenotazioni camera',
    label: 'Ci sono nuove prenotazioni camera dal sito',
  },
  '/admin/hotel/charges': {
    key: 'hotelCharges',
    one: 'addebito camera non visualizzato',
    many: 'addebiti camera non visualizzati',
    label: 'Ci sono nuovi addebiti camera da visualizzare',
  },
};

export function navBadgeForPath(path: string, counts: Record<BadgeKey, number>): NavBadge | undefined {
  const text = NAV_BADGES[path];
  const count = text ? counts[text.key] : 0;
  // A path without an entry and a count of 0 both mean no badge, so callers need only check for
  // undefined.
  if (!text || count <= 0) return undefined;
  // A count of 1 gives "1 nuovo ordine da accettare", 12 gives "12 nuovi ordini da accettare". The
  // label stays undefined for the forum, whose entry has none.
  return { title: `${count} ${count === 1 ? text.one : text.many}`, label: text.label };
}
