/*
 * Stores one count per customer under a prefixed key, and lets components follow it as an external
 * store. Each change is announced by an event on `window`, because the browser sends `storage`
 * only to other tabs. Subscribers listen to both.
 */
import { useEffect, useSyncExternalStore } from 'react';
import { localStore } from '../browserStorage';

/** Counts the bookings that a customer has made on this device since they last looked at the list. */

const PREFIX = 'ovt-cliente-prenotazioni-nuove:';
const CHANGED = 'ovt-cliente-prenotazioni-nuove';
const LIST_PATH = '/cliente/prenotazioni';

const announce = () => window.dispatchEvent(new Event(CHANGED));

export function readNewBookings(customerId: number | undefined): number {
  if (customerId === undefined) return 0;
  const count = Number(localStore.read(PREFIX + customerId));
  // Unusable values count as 0, so the next booking after a stored `tre` writes 1.
  return Number.isInteger(count) && count > 0 ? count : 0;
}

export function markNewBooking(customerId: number | undefined): void {
  if (customerId === undefined) return;
  localStore.write(PREFIX + customerId, String(readNewBookings(customerId) + 1));
  announce();
}

function removeWhere(matches: (key: string) => boolean): void {
  const keys = localStore.keys().filter(matches);
  for (const key of keys) localStore.remove(key);
  if (keys.length > 0) announce();
}

/**
 * Compares the whole key, because a prefix match for customer 4 would also clear customer 41.
 */
const clearNewBookings = (customerId: number) => removeWhere((key) => key === PREFIX + customerId);
export const clearAllNewBookings = () => removeWhere((key) => key.startsWith(PREFIX));

function subscribe(listener: () => void): () => void {
  const events = [CHANGED, 'storage'];
  for (const event of events) window.addEventListener(event, listener);
  return () => {
    for (const event of events) window.removeEventListener(event, listener);
  };
}

/** Returns the customer's count for the tab bar. Looking at the bookings clears it. */
export function useNewBookingsCount(customerId: number | undefined, path: string): number {
  const count = useSyncExternalStore(subscribe, () => readNewBookings(customerId));
  // The slash lets `/cliente/prenotazioni/41` count as looking, but not a longer name such as
  // `/cliente/prenotazioni-x`.
  const looking = path === LIST_PATH || path.startsWith(`${LIST_PATH}/`);
  useEffect(() => {
    // Depending on `count` also clears a booking that arrives while the list is open.
    if (looking && count > 0 && customerId !== undefined) clearNewBookings(customerId);
  }, [looking, count, customerId]);
  // The effect runs after rendering, so this hides the old count until then.
  return looking ? 0 : count;
}
