import { isNetworkError } from '../../core/http/errors';
import { flushOutbox } from './outbox';

/**
 * Sends a change at once, or keeps it in the outbox while there is no network. The answer is the haptic feedback to give:
 * a change that waits is a warning.
 */
export async function sendOrQueue(
  isQueued: boolean,
  queue: () => Promise<boolean>,
  send: () => Promise<unknown>,
): Promise<'success' | 'warning'> {
  // A change that waits must not be overtaken by the next: this one joins it, or takes its place.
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
