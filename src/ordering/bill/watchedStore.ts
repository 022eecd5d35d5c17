import { useSyncExternalStore } from 'react';
import { localStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { isRecord } from '../../core/text/json';

/** Stored values that screens can subscribe to, so that no component has to stay mounted to track a payment. */

const listeners = new Listeners();

export const watchedStore = {
  read: localStore.read,
  /** Returns an empty record if the stored one is damaged. Callers must check its fields. */
  readRecord: (key: string) => localStore.readJson(key, isRecord) ?? {},

  write(key: string, text: string | undefined): void {
    localStore.write(key, text);
    listeners.notify();
  },
  writeRecord: (key: string, record: object): void => watchedStore.write(key, JSON.stringify(record)),
};

/** Another tab may have changed the value, or a later page, before the Back button restored this one. */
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
  // Subscribe to the text, because each read creates a new record.
  useSyncExternalStore(subscribe, () => watchedStore.read(key));
  return watchedStore.readRecord(key);
}
