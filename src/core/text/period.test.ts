/*
 * Checks the dates that the preset periods give, first with a fixed clock and then with a server
 * time that differs from the device's.
 */
import { expect, it, onTestFinished, vi } from 'vitest';
import { learnServerTime } from '../http/serverClock';
import { todayInRome } from './dates';
import { presetPeriod } from './period';

// Both ends count: last7 is 5 March and the six days before it, so it starts on 27 February.
it.each([
  ['yesterday', '2026-03-04', '2026-03-04'],
  ['last7', '2026-02-27', '2026-03-05'],
  ['last30', '2026-02-04', '2026-03-05'],
  ['thisMonth', '2026-03-01', '2026-03-05'],
  ['last90', '2025-12-06', '2026-03-05'],
] as const)('on 5 March, "%s" is from %s to %s', (preset, from, to) => {
  // At 12:00 UTC, Rome has the same date.
  vi.useFakeTimers({ now: new Date('2026-03-05T12:00:00Z') });
  onTestFinished(() => void vi.useRealTimers());
  expect(presetPeriod(preset)).toEqual({ preset, from, to });
});

it('"Oggi" is the current day at the venue, even if the date of the device is wrong', () => {
  const tomorrow = new Date(Date.now() + 24 * 3_600_000);
  learnServerTime(`date: ${tomorrow.toUTCString()}`);
  const day = todayInRome(tomorrow);
  expect(presetPeriod('today')).toEqual({ preset: 'today', from: day, to: day });
});
