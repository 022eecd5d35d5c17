import { useSyncExternalStore } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { CHECKOUT_EMAIL_KEY } from '../../core/session/checkoutEmail';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { checkoutEmailProblem } from './tableCheckoutModel';

const listeners = new Listeners();

function change(text: string): void {
  sessionStore.write(CHECKOUT_EMAIL_KEY, text);
  listeners.notify();
}

/** Keeps the email address for receipts, so that guests only enter it once per visit for all ways to pay. */
export function useCheckoutEmail() {
  const email = useSyncExternalStore(listeners.subscribe, () => sessionStore.read(CHECKOUT_EMAIL_KEY) ?? '');
  return [email, change] as const;
}

/** The email address as a form field, for forms with several ways to pay, of which only some need it. */
export function useCheckoutEmailField() {
  const [email, setEmail] = useCheckoutEmail();
  const { errors, refuse, reset } = useFieldErrors<'email'>({});
  return {
    email,
    problem: errors.email,
    onChange(text: string): void {
      reset();
      setEmail(text);
    },
    /** Returns true if the address is valid. Otherwise, the field shows the problem and gets the focus. */
    check(required: boolean): boolean {
      const problem = checkoutEmailProblem(email, required);
      if (problem) refuse({ email: problem });
      return !problem;
    },
  };
}
