import { isNativeApp } from '../../core/native/plugins';
import { currentRoute } from '../../core/page/address';
import { PLATFORM_BASE_URL } from '../../core/page/platformAddresses';
import { allOf, PAID_RETURN, type PaymentReturn } from './paymentReturn';

/** The phone app opens the payment page in a separate browser, which can only return to the public address. */
export const returnOrigin = () => (isNativeApp() ? PLATFORM_BASE_URL : window.location.origin);

/** A placeholder in the success URL, which the payment service replaces with its session ID. */
export const CHECKOUT_SESSION_ID = '{CHECKOUT_SESSION_ID}';

/**
 * Returns the URLs that lead from the payment page back to this one. Removes the parameters of earlier payments, and
 * adds `pairs` to the success URL.
 */
export function paymentReturnAddresses(pairs: PaymentReturn = { paid: '1' }) {
  const back = new URL(currentRoute(), returnOrigin());
  for (const key of [...allOf(PAID_RETURN), ...Object.keys(pairs)]) back.searchParams.delete(key);
  const cancelUrl = back.href;
  for (const [key, value] of Object.entries(pairs)) if (value) back.searchParams.set(key, value);
  const successUrl = back.href.replace(encodeURIComponent(CHECKOUT_SESSION_ID), CHECKOUT_SESSION_ID);
  return { successUrl, cancelUrl };
}
