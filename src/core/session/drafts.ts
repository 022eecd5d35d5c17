import { localStore, sessionStore } from '../browserStorage';
import { parseRecord } from '../text/json';

/**
 * What a guest has typed on a public page. It outlives a reload, and goes with the tab or with his sign-out. In
 * `localStore` it outlives the tab, too.
 */

const PREFIX = 'draft:';

export const readDraft = (name: string, store = sessionStore) => parseRecord(store.read(PREFIX + name));

/** Without a draft, or with an empty one, nothing is kept. */
export function keepDraft(name: string, draft?: object, store = sessionStore): void {
  if (draft && Object.keys(draft).length > 0) store.writeJson(PREFIX + name, draft);
  else store.remove(PREFIX + name);
}

/** What goes with his sign-out, too, but not beyond a reload. */
export const draftsInMemory = new Map<unknown, unknown>();

/** The table that this tab's guest has booked and not paid yet. It tells his name, and where he will be. */
export const UNPAID_TABLE_KEY = 'booking_prepay_pending';

export function forgetDrafts(): void {
  sessionStore.remove(UNPAID_TABLE_KEY);
  for (const store of [sessionStore, localStore])
    for (const key of store.keys()) if (key.startsWith(PREFIX)) store.remove(key);
  draftsInMemory.clear();
}
