import { expect, it } from 'vitest';
import { listsToRead } from './usePaymentRequests';

const TODAY = '2027-01-04';
const today = { date: TODAY };
const dayBefore = { date: '2027-01-03' };

it.each([
  [
    'what waits today, and apart what waits since before',
    { status: 'PENDING', ...today },
    false,
    [
      { status: 'PENDING', ...today },
      { status: 'PENDING', before: TODAY },
    ],
  ],
  ['what was paid today', { status: 'PAID', ...today }, false, [{ status: 'PAID', ...today }]],
  [
    'what was paid tonight',
    { status: 'PAID', ...today },
    true,
    [
      { status: 'PAID', ...today },
      { status: 'PAID', ...dayBefore },
    ],
  ],
  ['everything of tonight', today, true, [today, dayBefore, { status: 'PENDING', before: dayBefore.date }]],
  ['another day alone', dayBefore, true, [dayBefore]],
  ['every day', { date: '' }, false, [{ date: '' }]],
] as const)('the desk reads %s', (_what, filter, isNight, lists) => {
  expect(listsToRead(filter, TODAY, isNight)).toEqual(lists);
});
