import { expect, it } from 'vitest';
import { matchesSearch } from './searchText';

it.each([
  ['', true],
  ['NICCOLO', true],
  ["D'amico  niccolò", true],
  ['amico nic', true],
  ['Niccolò Rossi', false],
])('of "Niccolò D’Amico" the search "%s" is %s', (search, isFound) => {
  expect(matchesSearch('Niccolò D’Amico', search)).toBe(isFound);
});
