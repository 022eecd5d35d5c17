import { useSyncExternalStore } from 'react';
import { localStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { isRecord } from '../../core/text/json';

/** Values on the device that screens follow, so that no component has to stay mounted to remember a payment. */

const listeners = new Listeners();

export const watchedStore = {
  read: localStore.read,
  /** Its fields are the caller's to check. A damaged record has none. */
  readRecord: (key: string) => localStore.readJson(key, isRecord) ?? {},

  write(key: string, text: string | undefined): void {
    localStore.write(key, text);
    listeners.notify();
  },
  writeRecord: (key: string, record: object): void => watchedStore.write(key, JSON.stringify(record)),
};

/** Another tab, or the page that followed this one before Back revived it, may have written meanwhile. */
const OUTSIDE_CHANGES = ['storage', 'pageshow'];

function subscribe(listener: () => void): () => void {
  const unsubscribe = listeners.subscribe(listener);
  for (const event of OUTSIDE_CHANGES) window.addEventListener(event, listener);
  return () => {
    unsubscribe();
    for (const event of OUTSIDE_CHANGES) window.removeEventListener(event, listener);
  };
}

export function useWatchedRecord(key: string) {
  // The text is what is watched: each read makes a new record.
  useSyncExternalStore(subscribe, () => watchedStore.read(key));
  return watchedStore.readRecord(key);
}
