/*
 * Runs the connection watch on fake timers, with query observers in the role of screens. The mock
 * server answers while `online` is true, except at `/api/blocked`, and each path it's asked for
 * goes into `asked`. Those paths and the calls of `woken` show whether the watch polled and when
 * it stopped.
 */
import { QueryObserver } from '@tanstack/react-query';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { mockServer, NO_NETWORK } from '../../testing/mockServer';
import { readList } from '../http/apiClient';
import { queryClient } from '../http/queryClient';
import { connectionRestored } from './connectionRestored';
import { watchConnection } from './connectionWatch';

let online: boolean;
let asked: string[];
let stop: () => void;

const show = (path: string) =>
  new QueryObserver(queryClient, {
    queryKey: [path],
    queryFn: () => readList(path),
    retry: false,
  }).subscribe(() => undefined);

beforeEach(() => {
  vi.useFakeTimers();
  online = true;
  asked = [];
  mockServer(({ path }) => {
    asked.push(path);
    return online && path !== '/api/blocked' ? { data: [] } : NO_NETWORK;
  });
  stop = watchConnection();
});
afterEach(() => {
  stop();
  queryClient.clear();
  vi.useRealTimers();
});

it('after an outage, the first answer resumes everything once, even without an event', async () => {
  const woken = vi.fn();
  const ends = [connectionRestored.subscribe(woken), show('/api/tables')];
  // The watch polls only if the failed read started later than the last answer. `/api/orders`
  // starts 10 s after `/api/tables`, so its failure counts as an outage.
  await vi.advanceTimersByTimeAsync(10_000);

  online = false;
  ends.push(show('/api/orders'));
  await vi.advanceTimersByTimeAsync(60_000);
  // Only one read is polled, here `/api/tables`.
  expect(asked.filter((path) => path === '/api/orders')).toHaveLength(1);
  expect(woken).not.toHaveBeenCalled();

  online = true;
  await vi.advanceTimersByTimeAsync(5_000);
  expect(queryClient.getQueryData(['/api/orders'])).toEqual([]);
  const soFar = asked.length;
  await vi.advanceTimersByTimeAsync(60_000);
  expect(woken).toHaveBeenCalledOnce();
  expect(asked).toHaveLength(soFar);
  ends.forEach((end) => end());
});

// Both reads start at the same moment, so `/api/blocked` didn't start after the last answer, and
// its failure starts no polling.
it('one address that never answers is no outage while others do', async () => {
  const woken = vi.fn();
  const ends = [connectionRestored.subscribe(woken), show('/api/tables'), show('/api/blocked')];
  await vi.advanceTimersByTimeAsync(60_000);
  expect(woken).not.toHaveBeenCalled();
  expect(asked.length).toBeLessThan(5);
  ends.forEach((end) => end());
});
