import { useState } from 'react';
import { useAction, type Action, type ActionOptions } from '../../ui/writing/useAction';
import { usePageReturn } from '../../ui/usePageReturn';
import { safeStripeRedirect } from './safeStripeRedirect';

interface PaymentRedirectOptions extends Pick<
  ActionOptions<[], void>,
  'failed' | 'ifUnconfirmed' | 'onFailed' | 'describe' | 'inPlace'
> {
  /** The server's address was not the payment service's. The person has been told. */
  onRefused?: () => void;
  /** The person is back on this very page: he went back, or closed the payment page that lay over the app. */
  onBack?: () => void;
}

/**
 * A button that leads to a payment page: `ask` has the server prepare the payment and answers the page's
 * address. It stays busy while our page is left, and is free again when the address was refused or the
 * person is back.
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
  // Preparing a payment takes no money, so an unanswered one can simply be prepared again.
  const action = useAction(redirect, { ifUnconfirmed: false, ...telling });
  usePageReturn(() => {
    setAway(false);
    onBack?.();
  }, isAway);
  return { ...action, busy: action.busy || isAway };
}
