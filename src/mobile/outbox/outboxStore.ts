import { nativeStoreList, nativeStoreSet } from '../../core/native/deviceStore';
import { oneTabAtATime } from '../../core/page/oneTabAtATime';
import { isNumber, isRecord, isText } from '../../core/text/json';
import type { OutboxAction } from './outboxModel';

export const OUTBOX_STORAGE_KEY = 'brisko.mobile.outbox';

const isSeenRecord = (seen: unknown) =>
  isRecord(seen) && isText(seen.list) && isNumber(seen.id) && Array.isArray(seen.statuses);

const isAction = (row: unknown): row is OutboxAction =>
  isRecord(row) &&
  [row.id, row.method, row.url, row.label].every(isText) &&
  isNumber(row.attempts) &&
  (!row.seen || isSeenRecord(row.seen));

/** Fails if the storage does, because a queue that can't be read isn't empty. Damaged rows are left out. */
export const readOutbox = () => nativeStoreList(OUTBOX_STORAGE_KEY, isAction);

const writeOutbox = (actions: readonly OutboxAction[]) =>
  nativeStoreSet(OUTBOX_STORAGE_KEY, JSON.stringify(actions));

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes the stored queue. Changes run one after the other, even in different tabs, so that none is lost. */
export async function changeOutbox(
  change: (stored: readonly OutboxAction[]) => OutboxAction[],
): Promise<OutboxAction[]> {
  let stored: OutboxAction[] = [];
  async function apply(): Promise<void> {
    stored = change(await readOutbox());
    await writeOutbox(stored);
  }
  const done = lastChange.then(() => oneTabAtATime(`${OUTBOX_STORAGE_KEY}.write`, apply));
  lastChange = done.catch(() => undefined);
  await done;
  return stored;
}
