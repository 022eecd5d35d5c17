import { localStore, type BrowserStore } from '../browserStorage';

/** What a person has dismissed on this device. Where nothing can be kept, it comes back with the next page. */

export const isDismissed = (key: string, store: BrowserStore = localStore) => store.read(key) !== undefined;

export function dismiss(key: string, store: BrowserStore = localStore): void {
  store.write(key, '1');
}

const isId = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Several things under one key. */
export const readDismissed = (key: string): unknown[] => localStore.readList(key, isId);

/** Adds to them. */
export function dismissAlso(key: string, things: readonly unknown[]): void {
  const before = readDismissed(key);
  const after = new Set([...before, ...things]);
  if (after.size > before.length) localStore.writeJson(key, [...after]);
}
