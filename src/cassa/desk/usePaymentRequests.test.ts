/*
 * Checks which lists `listsToRead` picks for a filter, by day and at night, with a fixed today so
 * that the clock plays no part.
 */
import { expect, it } from 'vitest';
import { listsToRead } from './usePaymentRequests';

/**
 * At night, the older pending requests must end before 3 January, as that day already has its own
 * list.
 */
const TODAY = '2027-01-04';
const today = { date: TODAY };
const dayBefore = { date: '2027-01-03' };

it.each([
  [
    "today's pending requests, and separately the older ones",
    { status: 'PENDING', ...today },
    false,
    [
      { status: 'PENDING', ...today },
      { status: 'PENDING', before: TODAY },
    ],
  ],
  ["today's paid requests", { status: 'PAID', ...today }, false, [{ status: 'PAID', ...today }]],
  [
    "today's and yesterday's paid requests at night",
    { status: 'PAID', ...today },
    true,
    [
      { status: 'PAID', ...today },
      { status: 'PAID', ...dayBefore },
    ],
  ],
  [
    "all of today's and yesterday's requests at night, and the older pending ones",
    today,
    true,
    [today, dayBefore, { status: 'PENDING', before: dayBefore.date }],
  ],
  ['only the requests of another day', dayBefore, true, [dayBefore]],
  ['the requests of all days', { date: '' }, false, [{ date: '' }]],
] as const)('loads %s', (_what, filter, isNight, lists) => {
  // `toEqual` ignores undefined properties, so `{ status: undefined, date }` matches an expected
  // list without a status.
  expect(listsToRead(filter, TODAY, isNight)).toEqual(lists);
});
