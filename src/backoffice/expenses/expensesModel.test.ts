/*
 * Checks the expenses model on three points: which dates and label a month offset gives, how
 * totals per category are ordered, and how sizes and category names are written.
 */
import { expect, test } from 'vitest';
import { monthPeriod } from '../../core/text/period';
import {
  categoryName,
  expenseMonthRange,
  formatDocumentSize,
  totalsByCategory,
  type Expense,
} from './expensesModel';

// The 31st is the critical day: 31 March 2028 minus one month must give February with its 29 days,
// not spill back into March.
test.each([
  [-1, '2026-01-31', '2025-12-01', '2025-12-31', 'dicembre 2025'],
  [-1, '2028-03-31', '2028-02-01', '2028-02-29', 'febbraio 2028'],
  [0, '2026-06-15', '2026-06-01', '2026-06-30', 'giugno 2026'],
])('the month that is %i months from %s', (offset, now, from, to, label) => {
  // A time without a zone is read as local time, and noon keeps the local date clear of midnight.
  expect(expenseMonthRange(offset, new Date(`${now}T12:00`))).toEqual({ from, to, label });
  expect(monthPeriod(from)).toEqual({ from, to });
});

test('the category with the largest total comes first, and equal ones keep their order', () => {
  const spent = [
    ['AFFITTO', 50],
    ['BOLLETTE', 80],
    ['ALTRO', 50],
    ['BOLLETTE', 20],
  ].map(([category, amount]) => ({ category, amount }) as Expense);
  // BOLLETTE adds up to 80 + 20 = 100. The two totals of 50 stay in the order in which they first
  // appeared.
  expect(totalsByCategory(spent)).toEqual([
    ['BOLLETTE', 100],
    ['AFFITTO', 50],
    ['ALTRO', 50],
  ]);
});

test.each([
  [formatDocumentSize(500), '1 KB'],
  [formatDocumentSize(1536), '2 KB'],
  [formatDocumentSize(1_048_576), '1.0 MB'],
  [categoryName('TASSE_LOCALI'), 'Tasse e tributi locali'],
])('shows "%s"', (written, expected) => {
  expect(written).toBe(expected);
});
