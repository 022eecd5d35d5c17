import { localStore, sessionStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { readQueryKey } from '../../core/page/address';

/**
 * The way back from a payment page. A return is one fact: it moves from the address into the tab's storage, where
 * it outlives unmounts and reloads, and once it is used the same address (the Back button) means nothing.
 */

/** The query keys by which a page knows its return. */
export interface ReturnKeys<Key extends string = string> {
  /** Carries the payment service's session id. */
  session: Key;
  /** One of these, or the session, makes an address a return. */
  marks?: readonly Key[];
  /** What else comes along. */
  others?: readonly Key[];
}

export type PaymentReturn<Key extends string = string> = Partial<Record<Key, string>>;

/** "?paid=1", to which the service adds its session. */
export const PAID_RETURN: ReturnKeys<'session_id' | 'paid'> = { session: 'session_id', marks: ['paid'] };

export const allOf = <Key extends string>({ session, marks = [], others = [] }: ReturnKeys<Key>) => [
  session,
  ...marks,
  ...others,
];

// ── Sessions that were used ─────────────────────────────────────────────────────────────────────────

const USED_KEY = 'usedPaymentSessions';
const MOST_USED = 20;

const usedSessions = () => localStore.read(USED_KEY)?.split(' ') ?? [];

export function markUsed(session: string | undefined): void {
  if (session) localStore.write(USED_KEY, [...usedSessions(), session].slice(-MOST_USED).join(' '));
}

// ── The return that is held ─────────────────────────────────────────────────────────────────────────

export const ARRIVED_AT = 'arrivedAt';

/** As query text, by place. It also serves where the browser stores nothing. */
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

/** Whether the person comes from a payment page: for pages that fetch the code for it only then. */
export const hasPaymentReturn = (place: string, keys: ReturnKeys) => currentReturn(place, keys) !== undefined;
