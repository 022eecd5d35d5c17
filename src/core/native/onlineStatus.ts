/*
 * Gives components the browser's connection state, and renders them again when an `online` or
 * `offline` event changes it.
 */
import { useSyncExternalStore } from 'react';

const isOnline = () => {
  const online = globalThis.navigator?.onLine;
  // Without a usable `onLine`, the app counts as online.
  return typeof online === 'boolean' ? online : true;
};

function subscribe(listener: () => void): () => void {
  const events = ['online', 'offline'];
  for (const event of events) window.addEventListener(event, listener);
  return () => {
    for (const event of events) window.removeEventListener(event, listener);
  };
}

export const useOnlineStatus = () => useSyncExternalStore(subscribe, isOnline, () => true);
