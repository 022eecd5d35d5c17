/*
 * Checks when guests see a menu, from its switch, its schedules and a given moment. Each case
 * passes a fixed time with its offset, so the results don't depend on the clock. The cases sit at
 * the edges: the start is included, the end time isn't, and the last date is.
 */
import { expect, it } from 'vitest';
import type { MenuSchedule } from '../../src/menu/menus/menusModel';
import { isVisible } from './menus';

/**
 * Gives a complete schedule that runs daily without limits, so each one below states only what
 * matters to it.
 */
const schedule = (fields: Partial<MenuSchedule>): MenuSchedule => ({
  id: 1,
  scheduleType: 'DAILY_RECURRING',
  startTime: null,
  endTime: null,
  daysOfWeek: null,
  startDate: null,
  endDate: null,
  enabled: true,
  ...fields,
});

/**
 * The end has seconds on purpose: they must be cut off before the comparison with a time like
 * "15:00".
 */
const lunch = schedule({ startTime: '12:00', endTime: '15:00:00' });
const night = schedule({ startTime: '22:00', endTime: '02:00' });
const weekend = schedule({ scheduleType: 'WEEKLY', daysOfWeek: '6,7', startTime: '10:00', endTime: '15:00' });
const summer = schedule({ scheduleType: 'DATE_RANGE', startDate: '2026-06-01', endDate: '2026-09-30' });
/**
 * One date with hours over midnight. 01:59 on 1 January still belongs to 31 December, so the menu
 * is shown; 01:00 on 31 December belongs to the 30th, so it isn't.
 */
const newYear = schedule({
  scheduleType: 'DATE_RANGE',
  startDate: '2026-12-31',
  endDate: '2026-12-31',
  startTime: '20:00',
  endTime: '02:00',
});

// The times in schedules are Italian time.
it.each<[string, boolean, MenuSchedule[], boolean]>([
  ['2026-07-03T12:00+02:00', true, [], true],
  ['2026-07-03T12:00+02:00', false, [], false],
  ['2026-07-03T12:00+02:00', true, [lunch], true],
  ['2026-07-03T15:00+02:00', true, [lunch], false],
  ['2026-07-03T15:00+02:00', true, [lunch, summer], true],
  ['2026-07-03T12:00+02:00', true, [{ ...lunch, enabled: false }], false],
  ['2026-07-04T01:59+02:00', true, [night], true],
  ['2026-07-04T21:59+02:00', true, [night], false],
  ['2026-07-05T10:00+02:00', true, [weekend], true],
  ['2026-07-06T10:00+02:00', true, [weekend], false],
  ['2026-09-30T23:59+02:00', true, [summer], true],
  ['2026-10-01T00:00+02:00', true, [summer], false],
  ['2026-12-31T01:00+01:00', true, [newYear], false],
  ['2027-01-01T01:59+01:00', true, [newYear], true],
  ['2027-01-01T20:00+01:00', true, [newYear], false],
])('at %s, switched on: %s, schedules %j: shown %s', (now, active, schedules, shown) => {
  expect(isVisible({ active, schedules }, new Date(now))).toBe(shown);
});
