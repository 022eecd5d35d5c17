/*
 * Checks the written forms of dates, and which time zone each kind of input is shown in. The first
 * table runs in the device's own zone, the New York test replaces that zone, and the last table
 * covers parsing alone.
 */
import { expect, test, vi } from 'vitest';
import { formatItalianLongDate, formatItalianLongDateLower } from './calendarNames';
import {
  formatDateIt,
  formatDateTimeIt,
  formatDayMonthIt,
  parseIsoDate,
  toDateTimeLocalValue,
  todayInRome,
  toIsoTimestamp,
} from './dates';

/**
 * Built from local parts, so 14:30 holds in whatever zone the tests run. Months count from 0, so 2
 * is March.
 */
const afternoon = new Date(2026, 2, 5, 14, 30);

test.each([
  [formatDateIt(afternoon), '05/03/2026'],
  [formatDateTimeIt(afternoon.getTime()), '05/03/2026, 14:30'],
  [formatDayMonthIt(afternoon.toISOString()), '05 mar'],
  [formatDateIt(0), '-'],
  [formatDateIt('domani'), '-'],
  [toDateTimeLocalValue(afternoon), '2026-03-05T14:30'],
  [toIsoTimestamp('2026-03-05T14:30'), afternoon.toISOString()],
  [formatItalianLongDate('2026-09-06T20:00'), '6 Settembre 2026'],
  [formatItalianLongDateLower('2026-09-26'), '26 settembre 2026'],
  [formatItalianLongDate('2026-13-01'), '2026-13-01'],
  [todayInRome(new Date('2026-03-05T23:30:00Z')), '2026-03-06'],
])('writes %s', (written, expected) => {
  expect(written).toBe(expected);
});

test("a device in New York shows the venue's days and times", async () => {
  vi.stubEnv('TZ', 'America/New_York');
  // The formatters are kept after first use together with their time zone, so the module must be
  // loaded afresh to notice the new one.
  vi.resetModules();
  const there = await import('./dates');
  // 18:30 UTC is 19:30 in Rome in winter, though it is 13:30 in New York.
  expect(there.formatDateTimeIt('2026-03-05T18:30:00Z')).toBe('05/03/2026, 19:30');
  expect(there.formatDateTimeIt('2026-03-05T19:30:00')).toBe('05/03/2026, 19:30');
  // Read as midnight UTC, this would be 4 March in New York.
  expect(there.formatDateIt('2026-03-05')).toBe('05/03/2026');
  vi.unstubAllEnvs();
});

// Day 30 of February rolls over to 2 March, while a month of 0 is refused.
test.each([
  ['2026-02-30T10:00', new Date(2026, 2, 2)],
  ['2026-00-10', undefined],
  ['', undefined],
  [null, undefined],
])('reads the day in %j', (text, day) => {
  expect(parseIsoDate(text)).toEqual(day);
});
