import { useLayoutEffect } from 'react';
import { Navigate } from 'react-router';
import { sessionStore } from '../../core/browserStorage';
import { CHECKOUT_EMAIL_KEY } from '../../core/session/checkoutEmail';
import { useCustomer } from '../../core/session/customerSession';
import { SIGNED_IN_THERE, loyaltyBannerKey } from '../../ordering/deviceKeys';

/** Navigation options after a sign-in: they replace its page, and tell the next one where the customer comes from. */
export const AFTER_SIGN_IN = { replace: true, state: { afterSignIn: true } };

const ORDER_PAGE = /^\/(?:r\/)?([^/?]+)\/(?:order|ombrellone)\b/;

/** Customers who signed in to earn points at a venue aren't asked again there, and earn them. */
export function prepareReturn(to: string, email: string): void {
  const slug = ORDER_PAGE.exec(to)?.[1];
  if (!slug) return;
  sessionStore.write(loyaltyBannerKey(slug), SIGNED_IN_THERE);
  if (!sessionStore.read(CHECKOUT_EMAIL_KEY)) sessionStore.write(CHECKOUT_EMAIL_KEY, email);
}

/** Leads customers back to where they came from. */
export function BackAfterSignIn({ to }: { to: string }) {
  const email = useCustomer().customer?.email;
  useLayoutEffect(() => {
    if (email) prepareReturn(to, email);
  }, [to, email]);
  return <Navigate to={to} {...AFTER_SIGN_IN} />;
}
