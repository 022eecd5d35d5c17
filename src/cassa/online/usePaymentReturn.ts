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
