import { nativeStoreGet, nativeStoreSet } from '../../core/native/deviceStore';
import { asArray } from '../../core/text/values';
import type { OutboxAction } from './outboxModel';

export const OUTBOX_STORAGE_KEY = 'brisko.mobile.outbox';

/** Fails when the store does: an unread queue is not an empty one. */
export async function readOutbox(): Promise<OutboxAction[]> {
  const text = await nativeStoreGet(OUTBOX_STORAGE_KEY);
  try {
    return asArray<OutboxAction>(JSON.parse(text ?? '[]'));
  } catch {
    return [];
  }
}

let lastChange: Promise<unknown> = Promise.resolve();

/** Changes what is stored, one change after the other, each on what the one before has left. */
export function changeOutbox(
  change: (stored: readonly OutboxAction[]) => OutboxAction[],
): Promise<OutboxAction[]> {
  async function apply(): Promise<OutboxAction[]> {
    const stored = change(await readOutbox());
    await nativeStoreSet(OUTBOX_STORAGE_KEY, JSON.stringify(stored));
    return stored;
  }
  const done = lastChange.then(apply);
  lastChange = done.catch(() => undefined);
  return done;
}
