import { localStore, sessionStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { readQueryKey } from '../../core/page/address';

/**
 * Remembers that a user has come back from a payment page. The return moves from the URL to the tab's storage, so that
 * it survives unmounts and reloads. Once it is used, the same URL (by the Back button) is ignored.
 */

/** The query parameters that identify a return. */
export interface ReturnKeys<Key extends string = string> {
  /** Contains the payment service's session ID. */
  session: Key;
  /** Any of these, or the session, marks a URL as a return. */
  marks?: readonly Key[];
  /** Further parameters that belong to the return. */
  others?: readonly Key[];
}

export type PaymentReturn<Key extends string = string> = Partial<Record<Key, string>>;

/** For "?paid=1", to which the payment service adds its session ID. */
export const PAID_RETURN: ReturnKeys<'session_id' | 'paid'> = { session: 'session_id', marks: ['paid'] };

export const allOf = <Key extends string>({ session, marks = [], others = [] }: ReturnKeys<Key>) => [
  session,
  ...marks,
  ...others,
];

// ── Used sessions ───────────────────────────────────────────────────────────────────────────────────

const USED_KEY = 'usedPaymentSessions';
const MOST_USED = 20;

const usedSessions = () => localStore.read(USED_KEY)?.split(' ') ?? [];

export function markUsed(session: string | undefined): void {
  if (session) localStore.write(USED_KEY, [...usedSessions(), session].slice(-MOST_USED).join(' '));
}

// ── Current return ──────────────────────────────────────────────────────────────────────────────────

export const ARRIVED_AT = 'arrivedAt';

/** Query strings by place. Also works in browsers that can't store anything. */
export const held = new Map<string, string>();
export const listeners = new Listeners();
export const storageKey = (place: string) => `paymentReturn:${place}`;

export function hold(place: string, text: string | undefined): void {
  if (text) held.set(place, text);
  else held.delete(place);
  sessionStore.write(storageKey(place), text);
  listeners.notify();
}

export function inAddress(keys: ReturnKeys): string | undefined {
  const { session, marks = [] } = keys;
  if (![session, ...marks].some(readQueryKey)) return undefined;
  const sessionId = readQueryKey(session);
  if (sessionId && usedSessions().includes(sessionId)) return undefined;
  const pairs = allOf(keys).map((key) => [key, readQueryKey(key) ?? '']);
  return new URLSearchParams(pairs.filter(([, value]) => value)).toString();
}

export const currentReturn = (place: string, keys: ReturnKeys) =>
  inAddress(keys) ?? held.get(place) ?? sessionStore.read(storageKey(place));

/** True if the user comes back from a payment page. Pages use it to load the code for that only if needed. */
export const hasPaymentReturn = (place: string, keys: ReturnKeys) => currentReturn(place, keys) !== undefined;
