import { useEffect, useSyncExternalStore } from 'react';
import { useSearchParams } from 'react-router';
import { localStore, sessionStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { isNativeApp } from '../../core/native/plugins';
import { currentRoute, readQueryKey } from '../../core/page/address';
import { PLATFORM_BASE_URL } from '../../core/page/platformAddresses';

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

/** As a value of the success address: the service puts its session id in this place. */
export const CHECKOUT_SESSION_ID = '{CHECKOUT_SESSION_ID}';

const allOf = <Key extends string>({ session, marks = [], others = [] }: ReturnKeys<Key>) => [
  session,
  ...marks,
  ...others,
];

/** In the phone app the service's page lies in a browser of its own, which finds us only at the public address. */
export const returnOrigin = () => (isNativeApp() ? PLATFORM_BASE_URL : window.location.origin);

/**
 * This page's own address, as a plain path and without what an earlier payment left in it; after a success with
 * `pairs`.
 */
export function paymentReturnAddresses(pairs: PaymentReturn = { paid: '1' }) {
  const back = new URL(currentRoute(), returnOrigin());
  for (const key of [...allOf(PAID_RETURN), ...Object.keys(pairs)]) back.searchParams.delete(key);
  const cancelUrl = back.href;
  for (const [key, value] of Object.entries(pairs)) if (value) back.searchParams.set(key, value);
  const successUrl = back.href.replace(encodeURIComponent(CHECKOUT_SESSION_ID), CHECKOUT_SESSION_ID);
  return { successUrl, cancelUrl };
}

// ── Sessions that were used ─────────────────────────────────────────────────────────────────────────

const USED_KEY = 'usedPaymentSessions';
const MOST_USED = 20;

const usedSessions = () => localStore.read(USED_KEY)?.split(' ') ?? [];

function markUsed(session: string | undefined): void {
  if (session) localStore.write(USED_KEY, [...usedSessions(), session].slice(-MOST_USED).join(' '));
}

// ── The return that is held ─────────────────────────────────────────────────────────────────────────

const ARRIVED_AT = 'arrivedAt';

/** As query text, by place. It also serves where the browser stores nothing. */
const held = new Map<string, string>();
const listeners = new Listeners();
const storageKey = (place: string) => `paymentReturn:${place}`;

function hold(place: string, text: string | undefined): void {
  if (text) held.set(place, text);
  else held.delete(place);
  sessionStore.write(storageKey(place), text);
  listeners.notify();
}

function inAddress(keys: ReturnKeys): string | undefined {
  const { session, marks = [] } = keys;
  if (![session, ...marks].some(readQueryKey)) return undefined;
  const sessionId = readQueryKey(session);
  if (sessionId && usedSessions().includes(sessionId)) return undefined;
  const pairs = allOf(keys).map((key) => [key, readQueryKey(key) ?? '']);
  return new URLSearchParams(pairs.filter(([, value]) => value)).toString();
}

const currentReturn = (place: string, keys: ReturnKeys) =>
  inAddress(keys) ?? held.get(place) ?? sessionStore.read(storageKey(place));

/** Whether the person comes from a payment page: for pages that fetch the code for it only then. */
export const hasPaymentReturn = (place: string, keys: ReturnKeys) => currentReturn(place, keys) !== undefined;

/**
 * The return that a page has to deal with. `place` names the page and its venue ("kiosk:osteria"); `keys` is a
 * constant. Most pages want `useVerifiedReturn`, which also asks the server.
 */
export function usePaymentReturn<Key extends string>(place: string, keys: ReturnKeys<Key>) {
  const [query, setQuery] = useSearchParams();
  const text = useSyncExternalStore(listeners.subscribe, () => currentReturn(place, keys));

  useEffect(() => {
    if (![keys.session, ...(keys.marks ?? [])].some(readQueryKey)) return;
    const arrived = inAddress(keys);
    if (arrived) hold(place, `${arrived}&${ARRIVED_AT}=${Date.now()}`);
    // The payment service may write into the query of the page; our own keys stand in the route's.
    const page = new URL(window.location.href);
    const left = new URLSearchParams(query);
    for (const key of allOf(keys)) for (const params of [page.searchParams, left]) params.delete(key);
    window.history.replaceState(window.history.state, '', page.href);
    setQuery(left, { replace: true });
  }, [place, keys, query, setQuery]);

  const { [ARRIVED_AT]: arrivedAt, ...values } = Object.fromEntries(new URLSearchParams(text)) as Record<
    string,
    string | undefined
  >;
  const back = text ? (values as PaymentReturn<Key>) : undefined;
  return {
    back,
    /** When the person came back, which a reload doesn't change. */
    arrivedAt: Number(arrivedAt) || undefined,
    /** Its outcome is known: it stays on this page, but neither a reload nor Back brings it again. */
    settle(): void {
      if (text) held.set(place, text);
      sessionStore.write(storageKey(place), undefined);
      markUsed(back?.[keys.session]);
    },
    /** The page is done with it. */
    dismiss(): void {
      markUsed(back?.[keys.session]);
      hold(place, undefined);
    },
  };
}
