/** What a person has put aside on this device. Where nothing can be kept, it comes back with the next page. */

type Place = 'localStorage' | 'sessionStorage';

export function isPutAside(key: string, place: Place = 'localStorage'): boolean {
  try {
    return window[place].getItem(key) !== null;
  } catch {
    return false;
  }
}

export function putAside(key: string, place: Place = 'localStorage'): void {
  try {
    window[place].setItem(key, '1');
  } catch {
    // It comes back.
  }
}

/** Several things under one key. */
export function readPutAside(key: string): unknown[] {
  try {
    const kept: unknown = JSON.parse(localStorage.getItem(key) ?? '');
    return Array.isArray(kept) ? kept : [];
  } catch {
    return [];
  }
}

/** Adds to them. */
export function putAsideAlso(key: string, things: readonly unknown[]): void {
  const before = readPutAside(key);
  const after = new Set([...before, ...things]);
  if (after.size === before.length) return;
  try {
    localStorage.setItem(key, JSON.stringify([...after]));
  } catch {
    // They come back.
  }
}
