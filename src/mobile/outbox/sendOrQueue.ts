import { isNetworkError } from '../../core/http/errors';
import { flushOutbox } from './outbox';

/** Sends a change, or queues it if there is no network. Returns the haptic feedback: a queued change is a warning. */
export async function sendOrQueue(
  isQueued: boolean,
  queue: () => Promise<boolean>,
  send: () => Promise<unknown>,
): Promise<'success' | 'warning'> {
  // If a change is already queued, this one must not overtake it, so it joins the queue or replaces the older one.
  if (isQueued && (await queue())) {
    void flushOutbox();
    return 'warning';
  }
  try {
    await send();
    return 'success';
  } catch (error) {
    if (isNetworkError(error) && (await queue())) return 'warning';
    throw error;
  }
}
