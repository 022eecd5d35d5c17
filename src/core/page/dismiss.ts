import { localStore, type BrowserStore } from '../browserStorage';

/** True if the user has dismissed this on the device. If the browser stores nothing, it is back after a reload. */

export const isDismissed = (key: string, store: BrowserStore = localStore) => store.read(key) !== undefined;

export function dismiss(key: string, store: BrowserStore = localStore): void {
  store.write(key, '1');
}

const isId = (value: unknown) => typeof value === 'string' || typeof value === 'number';

/** Returns everything that was dismissed under a shared key. */
export const readDismissed = (key: string): unknown[] => localStore.readList(key, isId);

/** Adds to what was dismissed under a shared key. */
export function dismissAlso(key: string, things: readonly unknown[]): void {
  const before = readDismissed(key);
  const after = new Set([...before, ...things]);
  if (after.size > before.length) localStore.writeJson(key, [...after]);
}
