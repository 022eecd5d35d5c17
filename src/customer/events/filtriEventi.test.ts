/*
 * Checks that an address is reduced to valid filters, that the two days stay in order and what the
 * quick periods return. A fixed `TODAY` is passed in, so the results don't depend on when the
 * tests run.
 */
import { expect, test } from 'vitest';
import {
  conDataAl,
  conDataDal,
  contaFiltriEventi,
  filtriEventiInParametri,
  intervalloFineMese,
  intervalloWeekend,
  leggiFiltriEventi,
} from './filtriEventi';

const TODAY = '2025-06-11';
const read = (query: string) => leggiFiltriEventi(new URLSearchParams(query), TODAY);

// "LOMBA" is one character too long and the id one digit, and `cn` goes with its `com`. A last day
// before today or before the first day is dropped.
test.each([
  ['reg=+LOM+&com=12&cn=Como&q=+jazz', 'q=jazz&reg=LOM&com=12&cn=Como'],
  ['reg=LOMBA&com=1234567890&cn=Como', ''],
  ['al=2025-06-10&dal=2025-00-01', ''],
  ['dal=2025-06-20&al=2025-06-15', 'dal=2025-06-20'],
])('the address %s is reduced to "%s"', (given, kept) => {
  expect(filtriEventiInParametri(read(given)).toString()).toBe(kept);
});

test('a day that moves past the other one takes it along, and today does not count as a filter', () => {
  const week = read('dal=2025-06-14&al=2025-06-20');
  expect(conDataDal(week, '2025-06-25', TODAY)).toMatchObject({ dal: '2025-06-25', al: '2025-06-25' });
  expect(conDataAl(week, TODAY, TODAY)).toMatchObject({ dal: '', al: TODAY });
  // The last day lies before today, so it moves along to today, which is written as an empty text.
  expect(conDataDal({ ...week, al: '2025-06-01' }, TODAY, TODAY)).toMatchObject({ dal: '', al: '' });
  // Today doesn't count, and province and region make one filter.
  expect(contaFiltriEventi(read(`dal=${TODAY}&prov=3&reg=08`), TODAY)).toBe(1);
});

// 11 June 2025 is a Wednesday. On Saturday 14 and Sunday 15 the weekend has begun, so it starts
// from today.
test.each([
  [11, '2025-06-14'],
  [14, ''],
  [15, ''],
])('on %i June, the weekend filter starts on "%s"', (day, dal) => {
  expect(intervalloWeekend(new Date(2025, 5, day))).toEqual({ dal, al: '2025-06-15' });
  expect(intervalloFineMese(new Date(2025, 5, day)).al).toBe('2025-06-30');
});
