/*
 * Drives `usePolling` with fake timers and a mocked `document.hidden`. Each call records the
 * `turn` of the render its callback came from, which shows how often it ran and which version.
 */
import { renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { usePolling } from './usePolling';

afterEach(() => vi.useRealTimers());

test('pauses while the page is hidden, and catches up when it is visible again', () => {
  vi.useFakeTimers();
  const hidden = vi.spyOn(document, 'hidden', 'get').mockReturnValue(false);
  const see = (visible: boolean) => {
    hidden.mockReturnValue(!visible);
    document.dispatchEvent(new Event('visibilitychange'));
  };
  const calls: number[] = [];
  const { rerender, unmount } = renderHook(({ turn }) => usePolling(() => calls.push(turn), 30_000), {
    initialProps: { turn: 1 },
  });
  expect(calls).toEqual([]);

  vi.advanceTimersByTime(20_000);
  // Rendering at 20 seconds must not restart the interval: the call still comes at 30, with the
  // new callback.
  rerender({ turn: 2 });
  vi.advanceTimersByTime(10_000);
  expect(calls).toEqual([2]);

  see(false);
  // Four intervals pass unseen, yet returning makes one call, not four.
  vi.advanceTimersByTime(120_000);
  expect(calls).toEqual([2]);
  see(true);
  expect(calls).toEqual([2, 2]);

  unmount();
  vi.advanceTimersByTime(60_000);
  see(true);
  expect(calls).toHaveLength(2);
});
