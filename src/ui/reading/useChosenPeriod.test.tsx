/*
 * Follows one mounted hook across three changes of date under a fake clock. Each step depends on
 * the date and period left by the one before.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { presetPeriod } from '../../core/text/period';
import { useChosenPeriod } from './useChosenPeriod';

it('"Oggi" moves on at midnight, but selected dates and a month that has ended stay', () => {
  vi.useFakeTimers({ now: new Date(2026, 2, 5, 23, 59, 50) });
  const { result } = renderHook(() => useChosenPeriod('today'));
  // Spans two of the 30-second polls in `useToday`, whose new date causes the render that
  // recalculates the period.
  const wait = () => act(() => vi.advanceTimersByTime(60_000));
  expect(result.current[0]).toMatchObject({ from: '2026-03-05', to: '2026-03-05' });
  wait();
  expect(result.current[0]).toMatchObject({ preset: 'today', from: '2026-03-06', to: '2026-03-06' });

  const days = { preset: 'custom', from: '2026-03-01', to: '2026-03-06' } as const;
  act(() => result.current[1](days));
  // Moves the clock without firing timers, so `wait` must follow.
  vi.setSystemTime(new Date(2026, 2, 7));
  wait();
  expect(result.current[0]).toEqual(days);

  vi.setSystemTime(new Date(2026, 11, 30, 23, 59, 50));
  act(() => result.current[1](presetPeriod('thisMonth')));
  wait();
  expect(result.current[0]).toEqual({ preset: 'thisMonth', from: '2026-12-01', to: '2026-12-31' });
  // The current month now starts on 2027-01-01, not 2026-12-01, so December is kept as custom
  // dates.
  vi.setSystemTime(new Date(2027, 0, 1, 0, 5));
  wait();
  expect(result.current[0]).toEqual({ preset: 'custom', from: '2026-12-01', to: '2026-12-31' });
  vi.useRealTimers();
});
