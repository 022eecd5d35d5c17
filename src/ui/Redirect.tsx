import { useEffect } from 'react';
import { useNextPage } from './writing/useNextPage';

/**
 * Leads on from the page on which the app starts. Leaves alone who is on his way already: a mailed link opens the
 * app, and its page may still be loading.
 */
export function Redirect({ to }: { to: string }) {
  const leadTo = useNextPage();
  useEffect(() => leadTo(to, { replace: true }));
  return null;
}
