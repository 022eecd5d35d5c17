/*
 * Checks that `sendOrQueue` passes on an error that isn't about the network.
 */
import { expect, it, vi } from 'vitest';
import { WordedError } from '../../core/http/errors';
import { sendOrQueue } from './sendOrQueue';

it('a problem that the client finds itself does not count as a missing network, and queues nothing', async () => {
  // Would accept the action, so queueing it by mistake would return 'warning' instead of
  // rejecting.
  const queue = vi.fn(async () => true);
  const found = new WordedError('Un collega è stato più veloce.');
  await expect(sendOrQueue(false, queue, () => Promise.reject(found))).rejects.toBe(found);
  expect(queue).not.toHaveBeenCalled();
});
