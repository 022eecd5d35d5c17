import { useEffect, useState } from 'react';
import { useSearchParams } from 'react-router';
import { isNativeApp } from '../../core/native/plugins';
import { currentRoute, readQueryKey } from '../../core/page/address';
import { PLATFORM_BASE_URL } from '../../core/page/platformAddresses';

/** The way back from a payment page: the address that it leads to, and what it then says. */

const PAID = 'paid';
const SESSION = 'session_id';

/**
 * This page's own address, as a plain path and without what an earlier payment left in it. In the phone app
 * the payment page lies in a browser of its own, which finds us only at the public address.
 */
export function paymentReturnAddresses(): { successUrl: string; cancelUrl: string } {
  const back = new URL(currentRoute(), isNativeApp() ? PLATFORM_BASE_URL : window.location.origin);
  for (const key of [PAID, SESSION]) back.searchParams.delete(key);
  const cancelUrl = back.href;
  back.searchParams.set(PAID, '1');
  return { successUrl: back.href, cancelUrl };
}

export interface PaymentReturn {
  /** The payment service led to the page for paid bills. Whether it was paid, only the server knows. */
  paid: boolean;
  sessionId: string | undefined;
}

function readPaymentReturn(): PaymentReturn | undefined {
  const paid = readQueryKey(PAID);
  const sessionId = readQueryKey(SESSION);
  return paid || sessionId ? { paid: paid === '1', sessionId } : undefined;
}

/** Whether the person comes from a payment page: for pages that fetch the code for it only then. */
export const isPaymentReturn = () => readPaymentReturn() !== undefined;

/** The payment service writes its keys into the query of the page; our own stand in the route's. */
function cleanPageQuery(): void {
  const page = new URL(window.location.href);
  for (const key of [PAID, SESSION]) page.searchParams.delete(key);
  if (page.href !== window.location.href) window.history.replaceState(window.history.state, '', page.href);
}

/** What the address says of a payment that the person comes back from. It is read once and then taken out. */
export function usePaymentReturn(): PaymentReturn | undefined {
  const [query, setQuery] = useSearchParams();
  const [back, setBack] = useState<PaymentReturn>();
  const now = readPaymentReturn();
  if (now && (now.paid !== back?.paid || now.sessionId !== back.sessionId)) setBack(now);

  useEffect(() => {
    if (!readPaymentReturn()) return;
    cleanPageQuery();
    setQuery(
      (left) => {
        for (const key of [PAID, SESSION]) left.delete(key);
        return left;
      },
      { replace: true },
    );
  }, [query, setQuery]);

  return back;
}
