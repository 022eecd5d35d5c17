import { useEffect, useSyncExternalStore } from 'react';
import { useSearchParams } from 'react-router';
import { sessionStore } from '../../core/browserStorage';
import { readQueryKey } from '../../core/page/address';
import {
  allOf,
  ARRIVED_AT,
  currentReturn,
  held,
  hold,
  inAddress,
  listeners,
  markUsed,
  storageKey,
  type PaymentReturn,
  type ReturnKeys,
} from './paymentReturn';

/**
 * Finds out whether the user has just come back from a payment page. `place` identifies the page and its venue
 * ("kiosk:osteria"), and `keys` must be a constant. Most pages need `useVerifiedReturn`, which also asks the server.
 */
export function usePaymentReturn<Key extends string>(place: string, keys: ReturnKeys<Key>) {
  const [searchParams, setSearchParams] = useSearchParams();
  const text = useSyncExternalStore(listeners.subscribe, () => currentReturn(place, keys));

  useEffect(() => {
    if (![keys.session, ...(keys.marks ?? [])].some(readQueryKey)) return;
    const arrived = inAddress(keys);
    if (arrived) hold(place, `${arrived}&${ARRIVED_AT}=${Date.now()}`);
    // The payment service may add its parameters to the page's query, while our own are in the route's.
    const page = new URL(window.location.href);
    const left = new URLSearchParams(searchParams);
    for (const key of allOf(keys)) for (const params of [page.searchParams, left]) params.delete(key);
    window.history.replaceState(window.history.state, '', page.href);
    setSearchParams(left, { replace: true });
  }, [place, keys, searchParams, setSearchParams]);

  const { [ARRIVED_AT]: arrivedAt, ...values } = Object.fromEntries(new URLSearchParams(text)) as Record<
    string,
    string | undefined
  >;
  const back = text ? (values as PaymentReturn<Key>) : undefined;
  return {
    back,
    /** When the user came back. A reload doesn't change it. */
    arrivedAt: Number(arrivedAt) || undefined,
    /** Call this once the outcome is known. Keeps the return on this page, but not after a reload or Back. */
    settle(): void {
      if (text) held.set(place, text);
      sessionStore.write(storageKey(place), undefined);
      markUsed(back?.[keys.session]);
    },
    /** Call this once the page no longer needs the return. */
    dismiss(): void {
      markUsed(back?.[keys.session]);
      hold(place, undefined);
    },
  };
}
