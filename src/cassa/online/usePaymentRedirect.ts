import { useState } from 'react';
import { useAction, type Action, type ActionOptions } from '../../ui/writing/useAction';
import { usePageReturn } from '../../ui/usePageReturn';
import { safeStripeRedirect } from './safeStripeRedirect';

interface PaymentRedirectOptions extends Pick<
  ActionOptions<[], void>,
  'failed' | 'ifUnconfirmed' | 'onFailed' | 'describe' | 'inPlace'
> {
  /** Called if the server's URL isn't a payment page. The user has already been told. */
  onRefused?: () => void;
  /** Called when the user is back on this page, by the Back button or by closing the payment page. */
  onBack?: () => void;
}

/**
 * Redirects to a payment page. `ask` prepares the payment on the server, and returns the page's URL. The action stays
 * busy until the user is back, unless the URL is refused.
 */
export function usePaymentRedirect<Arguments extends unknown[]>(
  ask: (...args: Arguments) => Promise<string>,
  { onRefused, onBack, ...telling }: PaymentRedirectOptions,
): Action<Arguments> {
  const [isAway, setAway] = useState(false);
  async function redirect(...args: Arguments): Promise<void> {
    if ((await safeStripeRedirect(await ask(...args))) === 'refused') onRefused?.();
    else setAway(true);
  }
  // Preparing a payment charges nothing, so it can simply be repeated after a lost answer.
  const action = useAction(redirect, { ifUnconfirmed: false, ...telling });
  usePageReturn(() => {
    setAway(false);
    onBack?.();
  }, isAway);
  return { ...action, busy: action.busy || isAway };
}
