/** What a person has dismissed on this device. Where nothing can be kept, it comes back with the next page. */

type StorageName = 'localStorage' | 'sessionStorage';

export function isDismissed(key: string, place: StorageName = 'localStorage'): boolean {
  try {
    return window[place].getItem(key) !== null;
  } catch {
    return false;
  }
}

export function dismiss(key: string, place: StorageName = 'localStorage'): void {
  try {
    window[place].setItem(key, '1');
  } catch {
    // It comes back.
  }
}

/** Several things under one key. */
export function readDismissed(key: string): unknown[] {
  try {
    const kept: unknown = JSON.parse(localStorage.getItem(key) ?? '');
    return Array.isArray(kept) ? kept : [];
  } catch {
    return [];
  }
}

/** Adds to them. */
export function dismissAlso(key: string, things: readonly unknown[]): void {
  const before = readDismissed(key);
  const after = new Set([...before, ...things]);
  if (after.size === before.length) return;
  try {
    localStorage.setItem(key, JSON.stringify([...after]));
  } catch {
    // They come back.
  }
}
