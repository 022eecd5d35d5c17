import { expect, it, onTestFinished, vi } from 'vitest';
import { presetPeriod } from './period';

it.each([
  ['yesterday', '2026-03-04', '2026-03-04'],
  ['last7', '2026-02-27', '2026-03-05'],
  ['last30', '2026-02-04', '2026-03-05'],
  ['thisMonth', '2026-03-01', '2026-03-05'],
  ['last90', '2025-12-06', '2026-03-05'],
] as const)('on 5 March %s is %s to %s', (preset, from, to) => {
  vi.useFakeTimers({ now: new Date('2026-03-05T12:00:00Z') });
  onTestFinished(() => void vi.useRealTimers());
  expect(presetPeriod(preset)).toEqual({ preset, from, to });
});
