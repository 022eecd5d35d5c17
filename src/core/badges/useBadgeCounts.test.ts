/*
 * Runs the badge hooks against a fake server, with fake timers and a switchable page visibility.
 * The variables waiting and hidden steer the mocks, and both are reset before each test.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { apiClient } from '../http/apiClient';
import { BADGE_POLL_INTERVAL_MS, useAdminBadgeCounts, useMarkBadgeSeen } from './useBadgeCounts';

let waiting = 3;
let hidden = false;

beforeEach(() => {
  waiting = 3;
  hidden = false;
  vi.useFakeTimers();
  vi.spyOn(document, 'hidden', 'get').mockImplementation(() => hidden);
  vi.spyOn(apiClient, 'get').mockImplementation(async () => {
    // A negative count stands for a failed request.
    if (waiting < 0) throw new Error('no network');
    return { data: { orders: waiting } };
  });
  vi.spyOn(apiClient, 'post').mockImplementation(async () => {
    waiting = 0;
    // The response object itself is what tells the hook that marking worked; its data may be
    // undefined.
    return { data: undefined };
  });
});
afterEach(() => vi.useRealTimers());

/**
 * Advancing by 0 still lets pending promises settle, so pass(0) completes the first load.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

test('counts are refreshed every 30 seconds while the page is visible, and at once after a change', async () => {
  // Strict mode would run the effect twice on mount, and the extra request would spoil the count
  // of calls below.
  const { result } = renderHook(() => useAdminBadgeCounts(true), { reactStrictMode: false });
  await pass(0);
  expect(result.current.orders).toBe(3);

  waiting = 4;
  await act(async () => window.dispatchEvent(new Event('hotel:stays-updated')));
  expect(result.current.orders).toBe(4);

  waiting = -1;
  await pass(BADGE_POLL_INTERVAL_MS);
  expect(result.current.orders).toBe(0);

  hidden = true;
  await pass(3 * BADGE_POLL_INTERVAL_MS);
  // The three calls are the mount, the event and the failed poll; the three ticks while hidden add
  // none.
  expect(apiClient.get).toHaveBeenCalledTimes(3);
});

test('a visible list is marked as seen, and all badges follow', async () => {
  const counts = renderHook(() => useAdminBadgeCounts(true));
  await pass(0);
  hidden = true;
  const list = renderHook(() => useMarkBadgeSeen('orders'));
  await pass(BADGE_POLL_INTERVAL_MS);
  expect(apiClient.post).not.toHaveBeenCalled();

  hidden = false;
  await act(async () => document.dispatchEvent(new Event('visibilitychange')));
  await pass(0);
  expect(apiClient.post).toHaveBeenCalledExactlyOnceWith('/api/badges/orders/seen');
  // Marking sets the fake count to 0 and fires the seen event, which makes the other hook load
  // again.
  expect(counts.result.current.orders).toBe(0);

  list.unmount();
  await pass(2 * BADGE_POLL_INTERVAL_MS);
  expect(apiClient.post).toHaveBeenCalledOnce();
});
