/*
 * Checks how amounts are written, with one row for each case. The formatters run while the table
 * is built, and the test itself only compares strings.
 */
import { expect, test } from 'vitest';
import {
  displayEuroCents,
  formatEuroCents,
  formatEuroPoint,
  formatEuro,
  formatPrice,
  formatThousands,
  eurosToCents,
} from './money';

// In floating point, 19.99 * 100 is slightly below 1999, so the row with `eurosToCents` would give
// 19,98 if cents were cut off there instead of rounded.
test.each([
  [displayEuroCents(1250), '12,50\u00a0€'],
  [displayEuroCents(-150), '-1,50\u00a0€'],
  [displayEuroCents(eurosToCents(19.99)), '19,99\u00a0€'],
  [formatEuroCents(1250), '12,50 €'],
  [displayEuroCents(undefined as never), '—'],
  [formatEuro(undefined as never), '—'],
  [formatThousands(null as never), '—'],
  [formatPrice(0), '€0'],
  [formatPrice(5), '€0,05'],
  [formatPrice(1200), '€12'],
  [formatPrice(-1250), '€-12,50'],
  [formatEuroPoint(1250), '€12.50'],
  [formatEuro(1234.5), '1.234,50\u00a0€'],
  [formatEuro(-1234567.891), '-1.234.567,89\u00a0€'],
  [formatThousands(999), '999'],
  [formatThousands(5000), '5.000'],
  [formatThousands(-1234567.9), '-1.234.567'],
])('writes %s', (written, expected) => {
  expect(written).toBe(expected);
});
