/*
 * Checks that a search ignores case, accents, the apostrophe's shape and word order, but needs
 * every word.
 */
import { expect, it } from 'vitest';
import { matchesSearch } from './searchText';

it.each([
  ['', true],
  ['NICCOLO', true],
  ["D'amico  niccolò", true],
  ['amico nic', true],
  ['Niccolò Rossi', false],
])('"Niccolò D’Amico" matches the search "%s": %s', (search, isFound) => {
  expect(matchesSearch('Niccolò D’Amico', search)).toBe(isFound);
});
