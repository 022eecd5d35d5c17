import { useEffect } from 'react';
import { localStore } from '../browserStorage';
import { reloadApp } from '../page/address';
import { CUSTOMER_SIGNED_OUT_KEY, forgetTypedTexts } from './sessionLifecycle';
import { sessionMarkKey } from './sessionMark';

/**
 * All tabs share one sign-in. If another tab signs out or signs in as somebody else, this page reloads, because it
 * shows data of the former person, or of a venue that a consultant has left.
 */
export function useReloadWhenSessionChangesElsewhere(session: 'staff' | 'customer'): void {
  useEffect(() => {
    const markKey = sessionMarkKey(session);
    const onStorage = ({ key }: StorageEvent) => {
      if (key === CUSTOMER_SIGNED_OUT_KEY) forgetTypedTexts();
      if (key === markKey) reloadApp();
    };
    // A page in the browser's back/forward cache gets no events from other tabs.
    let markWhenLeft = localStore.read(markKey);
    const onLeave = () => {
      markWhenLeft = localStore.read(markKey);
    };
    const onReturn = ({ persisted }: PageTransitionEvent) => {
      if (!persisted || localStore.read(markKey) === markWhenLeft) return;
      document.body.hidden = true;
      reloadApp();
    };
    const untilGone = new AbortController();
    const { signal } = untilGone;
    window.addEventListener('storage', onStorage, { signal });
    window.addEventListener('pagehide', onLeave, { signal });
    window.addEventListener('pageshow', onReturn, { signal });
    return () => untilGone.abort();
  }, [session]);
}
