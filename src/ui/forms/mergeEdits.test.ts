/*
 * Runs `mergeEdits` on a table of small records and compares the whole result. In each case, a
 * colleague and this user have both changed the record since it was read, and the merged record
 * must hold both changes. The cases cover nested fields, the different keys by which list entries
 * are recognised, and the order and number of entries.
 */
import { expect, test } from 'vitest';
import { mergeEdits } from './mergeEdits';

/**
 * IDs are positions, so `rows('a', 'B')` gives `a` the ID 0 and `B` the ID 1. Rows at the same
 * place in two calls count as the same entry, whatever their names.
 */
const rows = (...names: string[]) => names.map((name, id) => ({ id, name }));

// After its title, a case holds the colleague's version, the record as it was read, this user's
// version and the result. For the codes, MENU goes because the colleague removed it and this user
// left it alone, HOTEL stays as this user's addition, and CASSA comes last as the colleague's.
test.each([
  [
    'a field of a nested record',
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
    'an age band of a room',
    {
      bands: [
        { bandId: 1, percent: 50 },
        { bandId: 2, percent: 0 },
      ],
    },
    {
      bands: [
        { bandId: 1, percent: 20 },
        { bandId: 2, percent: 0 },
      ],
    },
    {
      bands: [
        { bandId: 1, percent: 20 },
        { bandId: 2, percent: 10 },
      ],
    },
    {
      bands: [
        { bandId: 1, percent: 50 },
        { bandId: 2, percent: 10 },
      ],
    },
  ],
  [
    'a code that was ticked',
    { codes: ['SALA', 'CASSA'] },
    { codes: ['SALA', 'MENU'] },
    { codes: ['SALA', 'MENU', 'HOTEL'] },
    { codes: ['SALA', 'HOTEL', 'CASSA'] },
  ],
  [
    'a table that was put into a room',
    { tables: [1, 6] },
    { tables: [1, 2] },
    { tables: [1, 2, 5] },
    { tables: [1, 5, 6] },
  ],
  [
    'a photo in a free place',
    { images: ['sala', 'polpo', '', ''] },
    { images: ['sala', '', '', ''] },
    { images: ['sala', '', 'terrazza', ''] },
    { images: ['sala', 'terrazza', 'polpo', ''] },
  ],
  [
    'a new row that has no id yet',
    { bands: [...rows('A'), { id: 7, rowId: 'stored-7' }] },
    { bands: rows('a') },
    { bands: [...rows('a'), { rowId: 'new' }] },
    { bands: [...rows('A'), { rowId: 'new' }, { id: 7, rowId: 'stored-7' }] },
  ],
  [
    'a day of the week',
    {
      week: [
        { dayOfWeek: 'MONDAY', enabled: false },
        { dayOfWeek: 'SUNDAY', enabled: true },
      ],
    },
    {
      week: [
        { dayOfWeek: 'MONDAY', enabled: true },
        { dayOfWeek: 'SUNDAY', enabled: true },
      ],
    },
    {
      week: [
        { dayOfWeek: 'MONDAY', enabled: true },
        { dayOfWeek: 'SUNDAY', enabled: false },
      ],
    },
    {
      week: [
        { dayOfWeek: 'MONDAY', enabled: false },
        { dayOfWeek: 'SUNDAY', enabled: false },
      ],
    },
  ],
])("%s merges with a colleague's change", (_, now, base, edited, merged) => {
  // `toEqual` also compares the order of lists, which the cases with sorted and added rows depend
  // on.
  expect(mergeEdits<object>(now, base, edited)).toEqual(merged);
});
