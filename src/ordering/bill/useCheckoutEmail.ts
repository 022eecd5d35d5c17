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

/** Where the guest wants his receipt. He types it once in a visit, and every way to pay knows it. */
export function useCheckoutEmail() {
  const email = useSyncExternalStore(listeners.subscribe, () => sessionStore.read(CHECKOUT_EMAIL_KEY) ?? '');
  return [email, change] as const;
}

/** The address as a field of a form with several ways to pay, of which only some need it. */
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
    /** Whether it will do. If not, the field says why and takes the focus. */
    check(required: boolean): boolean {
      const problem = checkoutEmailProblem(email, required);
      if (problem) refuse({ email: problem });
      return !problem;
    },
  };
}
