import { localStore, sessionStore } from '../browserStorage';
import { parseRecord } from '../text/json';

/**
 * Drafts of the texts that guests type on public pages. They survive a reload, and are deleted with the tab or when the
 * guest signs out. In `localStore`, they survive the tab, too.
 */

const PREFIX = 'draft:';

export const readDraft = (name: string, store = sessionStore) => parseRecord(store.read(PREFIX + name));

/** Saves a draft. A missing or empty one is deleted. */
export function keepDraft(name: string, draft?: object, store = sessionStore): void {
  if (draft && Object.keys(draft).length > 0) store.writeJson(PREFIX + name, draft);
  else store.remove(PREFIX + name);
}

/** Drafts that don't survive a reload. They are also deleted when the customer signs out. */
export const draftsInMemory = new Map<unknown, unknown>();

/** A table that was booked in this tab, but isn't paid yet. It contains the guest's name, and where they will be. */
export const UNPAID_TABLE_KEY = 'booking_prepay_pending';

export function forgetDrafts(): void {
  sessionStore.remove(UNPAID_TABLE_KEY);
  for (const store of [sessionStore, localStore])
    for (const key of store.keys()) if (key.startsWith(PREFIX)) store.remove(key);
  draftsInMemory.clear();
}
