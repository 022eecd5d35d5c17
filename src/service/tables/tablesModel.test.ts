/*
 * Checks how form text becomes either values to send or Italian messages keyed by field, and how
 * lists of tables are worded. The inputs sit mostly at the edges of the accepted ranges.
 */
import { expect, it } from 'vitest';
import {
  createdTablesText,
  readTableGroup,
  readTableWish,
  tableListSummary,
  type DiningTable,
} from './tablesModel';

/**
 * The cast lets a table consist of its number alone, which suffices because both wording functions
 * read no other field.
 */
const tables = (...numbers: number[]) => numbers.map((tableNumber) => ({ tableNumber }) as DiningTable);

// The count goes through parseInt, so "12 tavoli" gives 12, while "molti" gives NaN and fails the
// range check. A blank capacity is valid and becomes null, but a typed 0 is an error.
it.each([
  ['12 tavoli', ' 4 ', { sent: { count: 12, capacity: 4 } }],
  ['200', ' ', { sent: { count: 200, capacity: null } }],
  ['0', '4', { problems: { count: 'Indica un numero di tavoli tra 1 e 200.' } }],
  ['201', '4', { problems: { count: 'Indica un numero di tavoli tra 1 e 200.' } }],
  ['molti', '4', { problems: { count: 'Indica un numero di tavoli tra 1 e 200.' } }],
  ['2', '0', { problems: { capacity: 'Capienza non valida.' } }],
  ['2', 'tanti', { problems: { capacity: 'Capienza non valida.' } }],
])('reads the form for %j tables of %j seats', (count, capacity, reading) => {
  expect(readTableGroup(count, capacity)).toEqual(reading);
});

// Number is stricter than parseInt here: "2.5" stays 2.5 and isn't an integer, and an empty count
// becomes 0, below the minimum of 1.
it.each([
  ['40', '50', ' ', { sent: { count: 40, defaultCapacity: 50, instructions: null } }],
  ['2.5', '4', '', { problems: { count: 'Indica un numero di tavoli tra 1 e 40.' } }],
  ['', '4', '', { problems: { count: 'Indica un numero di tavoli tra 1 e 40.' } }],
  ['3', '51', '', { problems: { defaultCapacity: 'Capienza predefinita tra 1 e 50 posti.' } }],
])('reads the AI form for %j tables of %j seats', (count, defaultCapacity, instructions, reading) => {
  expect(readTableWish({ count, defaultCapacity, instructions })).toEqual(reading);
});

it('lists tables by their numbers', () => {
  expect(tableListSummary(tables(1, 2, 3, 4))).toBe('4 tavoli · T1, T2, T3, T4');
  expect(tableListSummary(tables(1, 2, 3, 4, 5))).toBe('5 tavoli · T1, T2, T3, T4…');
  // The numbers come in descending order on purpose: the range runs from the smallest to the
  // largest, not from first to last.
  expect(createdTablesText(tables(7, 6))).toBe('Creati 2 tavoli (n. 6–7).');
  expect(createdTablesText([])).toBe('Creati 0 tavoli.');
});
