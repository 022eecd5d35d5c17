import { useEffect } from 'react';
import { useNextPage } from './writing/useNextPage';

/**
 * Redirects from the page on which the app starts, unless the user is already on the way to another page: a link in an
 * e-mail opens the app, and its page may still be loading.
 */
export function Redirect({ to }: { to: string }) {
  const leadTo = useNextPage();
  useEffect(() => leadTo(to, { replace: true }));
  return null;
}
