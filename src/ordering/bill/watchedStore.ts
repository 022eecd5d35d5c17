import { useSyncExternalStore } from 'react';
import { localStore } from '../../core/browserStorage';

/** Texts on the device that screens follow, so that no component has to stay mounted to remember a payment. */

const listeners = new Set<() => void>();

export const watchedStore = {
  read: localStore.read,

  write(key: string, text: string | undefined): void {
    localStore.write(key, text);
    for (const listener of listeners) listener();
  },
};

/** Another tab, or the page that followed this one before Back revived it, may have written meanwhile. */
const OUTSIDE_CHANGES = ['storage', 'pageshow'];

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  for (const event of OUTSIDE_CHANGES) window.addEventListener(event, listener);
  return () => {
    listeners.delete(listener);
    for (const event of OUTSIDE_CHANGES) window.removeEventListener(event, listener);
  };
}

export const useWatchedText = (key: string) => useSyncExternalStore(subscribe, () => watchedStore.read(key));
