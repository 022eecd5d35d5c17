/*
 * Tests how a week of opening hours is completed, checked, typed and shown. Most cases build a
 * single Sunday from a short text such as "12:00-15:00 19:00-23:00", so a table row can hold a
 * whole day.
 */
import { expect, it } from 'vitest';
import {
  completeWeek,
  findScheduleProblem,
  finishTime,
  mayBecomeTime,
  todayOpeningHours,
  type WeekScheduleDay,
} from './weekSchedule';

const sunday = (spans: string, enabled = true): WeekScheduleDay => ({
  dayOfWeek: 'SUNDAY',
  enabled,
  shifts: spans.split(' ').map((span) => {
    // "-15:00" splits into an empty start and "15:00", which is how a row describes a missing
    // start time.
    const [startTime = '', endTime = ''] = span.split('-');
    return { startTime, endTime };
  }),
});

it('completes the week from Monday, uses the first of two entries, and keeps unknown fields', () => {
  const first = { ...sunday('12:00-15:00'), id: 7 };
  const week = completeWeek([first, sunday('08:00-09:00')]);
  expect(week).toHaveLength(7);
  expect(week[0]).toEqual({ dayOfWeek: 'MONDAY', enabled: false, shifts: [] });
  expect(week[6]).toEqual(first);
});

// The first row is out of order, which is allowed because shifts are sorted before they are
// compared. In the second, "15:00:00" is cut to "15:00", so the next shift starts exactly at the
// end of the first and doesn't overlap.
it.each(['19:00-23:00 12:00-15:00', '12:00-15:00:00 15:00-18:00'])('accepts the shifts %s', (spans) => {
  expect(findScheduleProblem([sunday(spans)])).toBeUndefined();
});

// The index follows the typed order, not the sorted one. In the third row, 14:00 falls before the
// end of the 12:00 shift at 15:00, so the later shift is reported, and it was typed first: index
// 0.
it.each([
  ['12:00-12:00', 0, 'endTime'],
  ['12:00-15:00 19:00-02:00', 1, 'endTime'],
  ['14:00-18:00 12:00-15:00', 0, 'startTime'],
  ['-15:00', 0, 'startTime'],
  ['12:00-25:00', 0, 'endTime'],
])('in the shifts %s, finds the problem in shift %i, %s, unless the day is closed', (spans, shift, field) => {
  expect(findScheduleProblem([sunday(spans)])).toMatchObject({ shift, field });
  expect(findScheduleProblem([sunday(spans, false)])).toBeUndefined();
});

it('turns a missing time into an empty field, and drops an empty shift', () => {
  const [monday] = completeWeek([
    { dayOfWeek: 'MONDAY', enabled: true, shifts: [{ id: 3, startTime: null, endTime: '15:00' }, null] },
    null,
  ]);
  expect(monday?.shifts).toEqual([{ id: 3, startTime: '', endTime: '15:00' }]);
  expect(findScheduleProblem([monday!])).toMatchObject({ shift: 0, field: 'startTime' });
});

it.each([
  ['9', '09:00'],
  ['12:', '12:00'],
  ['12.30', '12:30'],
  ['12:3', '12:30'],
])('completes "%s" as %s', (typed, time) => {
  expect(mayBecomeTime(typed)).toBe(true);
  expect(finishTime(typed)).toBe(time);
});

// No hour starts with 90, and minutes end at 59.
it.each(['90:', '12:60'])('does not complete "%s", which can\'t become a time', (typed) => {
  expect(mayBecomeTime(typed)).toBe(false);
  expect(finishTime(typed)).toBe(typed);
});

it("shows today's opening hours", () => {
  const week = [sunday('12:00:00-15:00:00 19:00-23:00')];
  // Months count from 0, so this is 1 March 2026, a Sunday. The next day is a Monday, which the
  // week lacks, so it counts as closed.
  expect(todayOpeningHours(week, new Date(2026, 2, 1))).toBe('12:00–15:00 · 19:00–23:00');
  expect(todayOpeningHours(week, new Date(2026, 2, 2))).toBe('Chiuso oggi');
});
