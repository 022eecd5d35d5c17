import { nativeStoreGet, nativeStoreSet } from '../../core/native/deviceStore';
import { oneTabAtATime } from '../../core/page/oneTabAtATime';
import { asArray } from '../../core/text/values';
import type { OutboxAction } from './outboxModel';

export const OUTBOX_STORAGE_KEY = 'brisko.mobile.outbox';

function isWhole(row: Partial<OutboxAction> | null): row is OutboxAction {
  const { id, method, url, label, attempts, seen } = row ?? {};
  return (
    [id, method, url, label].every((text) => typeof text === 'string') &&
    typeof attempts === 'number' &&
    (!seen || (typeof seen.list === 'string' && Array.isArray(seen.statuses)))
  );
}

/** Fails when the store does: an unread queue is not an empty one. A damaged row is left out. */
export async function readOutbox(): Promise<OutboxAction[]> {
  const text = await nativeStoreGet(OUTBOX_STORAGE_KEY);
  try {
    return asArray<Partial<OutboxAction> | null>(JSON.parse(text ?? '[]')).filter(isWhole);
  } catch {
    return [];
  }
}

const writeOutbox = (actions: readonly OutboxAction[]) =>
  nativeStoreSet(OUTBOX_STORAGE_KEY, JSON.stringify(actions));

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes what is stored, one change after the other, each on what the one before has left in any tab. */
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
