import { expect, it } from 'vitest';
import { listsToRead } from './usePaymentRequests';

const TODAY = '2027-01-04';
const today = { date: TODAY };
const dayBefore = { date: '2027-01-03' };

it.each([
  ['what waits today, whenever it was asked for', { status: 'PENDING', ...today }, [{ status: 'PENDING' }]],
  ['what waits of another day', { status: 'PENDING', ...dayBefore }, [{ status: 'PENDING', ...dayBefore }]],
  [
    'what was paid today, or asked for on the evening before',
    { status: 'PAID', ...today },
    [
      { status: 'PAID', ...today },
      { status: 'PAID', ...dayBefore },
    ],
  ],
  ['everything of today, and what is still open', today, [today, dayBefore, { status: 'PENDING' }]],
  ['everything', { date: '' }, [{}]],
] as const)('the desk reads %s', (_what, filter, lists) => {
  expect(listsToRead(filter, TODAY)).toEqual(lists);
});
