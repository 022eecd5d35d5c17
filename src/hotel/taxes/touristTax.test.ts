/*
 * Checks how the cap on nights and the periods combine in the tourist tax, and how changing the
 * month of a day affects whether a period is complete.
 */
import { expect, it } from 'vitest';
import { primoPeriodoIncompleto, withMonth } from './tassaSoggiornoPeriodi';
import { touristTaxCents } from './touristTax';

// The cap is applied before the periods: of four nights from 30 May, a cap of 2 keeps 30 and 31
// May, both before 1 June, so none is taxed.
it.each([
  ['no cap', 5, null, [], '2025-07-01', 5],
  ['a cap', 5, 3, [], '2025-07-01', 3],
  ['a cap below one', 5, 0.5, [], '2025-07-01', 5],
  ['the end of a period', 5, null, ['06-01/09-30'], '2025-09-28', 3],
  ['a period across the New Year', 3, null, ['12-01/02-28'], '2025-12-30', 3],
  ['a cap that keeps only nights outside the period', 4, 2, ['06-01/09-30'], '2025-05-30', 0],
  ['an unreadable period', 2, null, ['6/1-9/30'], '2025-01-10', 2],
])('the tourist tax of two adults with %s', (_, nights, cap, periods, firstNight, taxed) => {
  // 200 cents for two adults make 400 per taxed night, so three taxed nights give 1200.
  expect(touristTaxCents(200, 2, nights, cap, periods, firstNight)).toBe(400 * taxed);
});

it('a day that the month does not have is cleared, and makes the period incomplete', () => {
  expect([withMonth('01-31', 4), withMonth('03-29', 2), withMonth('03-30', 0)]).toEqual([
    '04-',
    '02-29',
    '-30',
  ]);
  // The result is the position counted from 1: the second period has 31 April, so 2.
  const winter = { dal: '12-01', al: '03-31' };
  expect(primoPeriodoIncompleto([winter])).toBeUndefined();
  expect(primoPeriodoIncompleto([winter, { dal: '04-31', al: '05-01' }])).toBe(2);
});
