import { useEffect } from 'react';
import { reloadApp } from '../page/address';
import { CUSTOMER_SIGNED_OUT_KEY, forgetTypedTexts } from './sessionLifecycle';
import { sessionMarkKey } from './sessionMark';

/**
 * Two tabs share one sign-in. When the other one signs out, or in as somebody else, this page starts
 * anew: what it shows belongs to the former person, or to the venue that a consultant has left.
 */
export function useReloadWhenSessionChangesElsewhere(session: 'staff' | 'customer'): void {
  useEffect(() => {
    const onStorage = ({ key }: StorageEvent) => {
      if (key === CUSTOMER_SIGNED_OUT_KEY) forgetTypedTexts();
      if (key === sessionMarkKey(session)) reloadApp();
    };
    window.addEventListener('storage', onStorage);
    return () => window.removeEventListener('storage', onStorage);
  }, [session]);
}
