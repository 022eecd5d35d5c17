/*
 * Runs a three-way merge over a table of cases. Each case gives the record as it stands now, the
 * base that both people started from and one person's edited copy, and compares the result with
 * the expected record by structure.
 */
import { expect, test } from 'vitest';
import { mergeEdits } from './mergeEdits';

/**
 * The id is the position in the call, so rows('a', 'B') has the ids 0 and 1, and a change of
 * letter case keeps a row's identity.
 */
const rows = (...names: string[]) => names.map((name, id) => ({ id, name }));

test.each([
  [
    'a field of a record within',
    { cta: { text: 'A', href: '/b' } },
    { cta: { text: 'A', href: '/a' } },
    { cta: { text: 'Z', href: '/a' } },
    { cta: { text: 'Z', href: '/b' } },
  ],
  [
    'a row of a list',
    { items: rows('a', 'B') },
    { items: rows('a', 'b') },
    { items: rows('A', 'b') },
    { items: rows('A', 'B') },
  ],
  [
    'an entry that was removed',
    { prices: { lun: 1, mar: 3 } },
    { prices: { lun: 1, mar: 2 } },
    { prices: { mar: 2 } },
    { prices: { mar: 3 } },
  ],
  [
    'a list that was sorted',
    { items: rows('a', 'B') },
    { items: rows('a', 'b') },
    { items: rows('a', 'b').reverse() },
    { items: rows('a', 'B').reverse() },
  ],
  [
    'a row that was added',
    { items: [...rows('A', 'b'), { id: 7, name: 'hers' }] },
    { items: rows('a', 'b') },
    { items: [...rows('a', 'b'), { id: 9, name: 'mine' }] },
    { items: [...rows('A', 'b'), { id: 9, name: 'mine' }, { id: 7, name: 'hers' }] },
  ],
  [
    'a code that was ticked',
    { codes: ['SALA', 'CASSA'] },
    { codes: ['SALA', 'MENU'] },
    { codes: ['SALA', 'MENU', 'HOTEL'] },
    { codes: ['SALA', 'HOTEL', 'CASSA'] },
  ],
])('%s merges with a colleague’s change', (_, now, base, edited, merged) => {
  // The type argument lets cases of different shapes share one call.
  expect(mergeEdits<object>(now, base, edited)).toEqual(merged);
});
