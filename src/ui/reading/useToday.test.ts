/*
 * Checks that `useToday` never steps back or jumps ahead around midnight, then settles on the new
 * date.
 */
import { act, renderHook } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { useToday } from './useToday';

afterEach(() => vi.useRealTimers());

test.each([
  { opened: '23:59:50', day: '2026-03-05' },
  { opened: '00:00:05', day: '2026-03-06' },
])(
  'a screen opened at $opened keeps its date when the user returns just after midnight',
  ({ opened, day }) => {
    vi.useFakeTimers({ now: new Date(`${day}T${opened}`) });
    const { result } = renderHook(useToday);

    // The first row reaches 00:00:05, still within the tolerance, so the 5th stays. The second
    // reaches 00:00:20 and already shows the right date.
    vi.setSystemTime(Date.now() + 15_000);
    act(() => void document.dispatchEvent(new Event('visibilitychange')));
    expect(result.current).toBe(day);

    act(() => vi.advanceTimersByTime(60_000));
    expect(result.current).toBe('2026-03-06');
  },
);
