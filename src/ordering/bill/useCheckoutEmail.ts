import { useState } from 'react';
import { visitTexts } from '../../core/browserTexts';

const KEY = 'checkoutEmail';

/** Where the guest wants his receipt. He types it once in a visit. */
export function useCheckoutEmail() {
  const [email, setEmail] = useState(() => visitTexts.read(KEY) ?? '');
  function change(text: string): void {
    setEmail(text);
    visitTexts.write(KEY, text);
  }
  return [email, change] as const;
}
