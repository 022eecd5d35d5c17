/*
 * Checks a race on the housekeeping list: a read that began before a move must not bring back the
 * old status when its answer arrives late. The same steps run for a move made here and for one
 * announced by the event stream.
 */
import { expect, test, vi } from 'vitest';
import { queryClient } from '../../core/http/queryClient';
import * as eventStream from '../../core/stream/eventStream';
import { mockServer } from '../../testing/mockServer';
import { followHousekeeping, housekeepingQuery, setHousekeepingStatus } from './housekeepingApi';

const CLEANED = { id: 1, housekeepingStatus: 'CLEAN' };

/**
 * Puts a spy in place of the event stream and calls the handler that followHousekeeping
 * registered, as if the event had arrived.
 */
function moveOnAnotherDesk(): void {
  const listen = vi.spyOn(eventStream, 'authenticatedSse').mockReturnValue(() => undefined);
  followHousekeeping();
  listen.mock.lastCall?.[1]['housekeeping-updated']?.(JSON.stringify(CLEANED));
}

test.each([
  ['on this device', () => setHousekeepingStatus(1, 'CLEAN')],
  ['on another device', moveOnAnotherDesk],
])('a read that began before a move %s does not move the room back', async (_, move) => {
  let stored = { id: 1, housekeepingStatus: 'DIRTY' };
  mockServer(() => ({ data: [stored] }));
  await queryClient.fetchQuery(housekeepingQuery);

  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  const asked = mockServer(async ({ method }) => {
    // Taken before the wait, so the held read still answers DIRTY after stored has changed.
    const data = [stored];
    if (method === 'GET') await held;
    return { data };
  });
  const oldRead = queryClient.prefetchQuery(housekeepingQuery);
  // The move has to wait until the read has been sent, or the two wouldn't overlap.
  await expect.poll(() => asked.length).toBe(1);
  stored = CLEANED;
  await move();
  release();
  await oldRead;
  expect(queryClient.getQueryData(housekeepingQuery.queryKey)).toMatchObject([CLEANED]);
});
