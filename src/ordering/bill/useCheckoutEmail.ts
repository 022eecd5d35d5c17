import { useState } from 'react';
import { sessionStore } from '../../core/browserStorage';
import { useFieldErrors } from '../../ui/fields/useFieldErrors';
import { checkoutEmailProblem } from './tableCheckoutModel';

const KEY = 'checkoutEmail';

/** Where the guest wants his receipt. He types it once in a visit. */
export function useCheckoutEmail() {
  const [email, setEmail] = useState(() => sessionStore.read(KEY) ?? '');
  function change(text: string): void {
    setEmail(text);
    sessionStore.write(KEY, text);
  }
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
