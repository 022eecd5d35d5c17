import { useState } from 'react';
import { sessionStore } from '../../core/browserStorage';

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
