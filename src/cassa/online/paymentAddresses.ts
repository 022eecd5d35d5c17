import { isNativeApp } from '../../core/native/plugins';
import { currentRoute } from '../../core/page/address';
import { PLATFORM_BASE_URL } from '../../core/page/platformAddresses';
import { allOf, PAID_RETURN, type PaymentReturn } from './paymentReturn';

/** In the phone app the service's page lies in a browser of its own, which finds us only at the public address. */
export const returnOrigin = () => (isNativeApp() ? PLATFORM_BASE_URL : window.location.origin);

/** As a value of the success address: the service puts its session id in this place. */
export const CHECKOUT_SESSION_ID = '{CHECKOUT_SESSION_ID}';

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
