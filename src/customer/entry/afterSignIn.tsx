import { useLayoutEffect } from 'react';
import { Navigate } from 'react-router';
import { sessionStore } from '../../core/browserStorage';
import { CHECKOUT_EMAIL_KEY } from '../../core/session/checkoutEmail';
import { useCustomer } from '../../core/session/customerSession';
import { SIGNED_IN_THERE, loyaltyBannerKey } from '../../ordering/deviceKeys';

/** How a sign-in moves on: in place of its own page, and telling the next one where it comes from. */
export const AFTER_SIGN_IN = { replace: true, state: { afterSignIn: true } };

const ORDER_PAGE = /^\/(?:r\/)?([^/?]+)\/(?:order|ombrellone)\b/;

/** Leads the customer back. Who was asked at a venue to sign in for his points isn't asked again, and earns them. */
export function BackAfterSignIn({ to }: { to: string }) {
  const email = useCustomer().customer?.email;
  useLayoutEffect(() => {
    const slug = ORDER_PAGE.exec(to)?.[1];
    if (!slug || !email) return;
    sessionStore.write(loyaltyBannerKey(slug), SIGNED_IN_THERE);
    if (!sessionStore.read(CHECKOUT_EMAIL_KEY)) sessionStore.write(CHECKOUT_EMAIL_KEY, email);
  }, [to, email]);
  return <Navigate to={to} {...AFTER_SIGN_IN} />;
}
