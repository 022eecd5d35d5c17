import { sessionStore } from '../browserStorage';
import { parseRecord } from '../text/json';

/** What a guest has typed on a public page. It outlives a reload, and goes with the tab or with his sign-out. */

const PREFIX = 'draft:';

export const readDraft = (name: string) => parseRecord(sessionStore.read(PREFIX + name));

/** Without a draft, or with an empty one, nothing is kept. */
export function keepDraft(name: string, draft?: object): void {
  if (draft && Object.keys(draft).length > 0) sessionStore.writeJson(PREFIX + name, draft);
  else sessionStore.remove(PREFIX + name);
}

/** What goes with his sign-out, too, but not beyond a reload. */
export const draftsInMemory = new Map<unknown, unknown>();

/** The table that this tab's guest has booked and not paid yet. It tells his name, and where he will be. */
export const UNPAID_TABLE_KEY = 'booking_prepay_pending';

export function forgetDrafts(): void {
  sessionStore.remove(UNPAID_TABLE_KEY);
  for (const key of sessionStore.keys()) if (key.startsWith(PREFIX)) sessionStore.remove(key);
  draftsInMemory.clear();
}
