/*
 * Checks the pure row functions and the choice of a template on small in-memory rows. Results are
 * compared as one string of IDs, so a wrong order and a missing row both show up.
 */
import { expect, test } from 'vitest';
import { moveRow, removeCategory, subcategoryOrphans, type MenuRows } from './menuRows';
import { menuTemplateFor } from './menuTemplates';

const sub = (id: string, categoryRowId: string) => ({ id, categoryRowId, name: id });
const idsOf = (rows: { id: string }[]) => rows.map(({ id }) => id).join(' ');

test('a subcategory swaps places with its neighbour in the same category', () => {
  // "rossi" belongs to another category and stands between the two peers. The swap has to exchange
  // positions 0 and 2 and leave position 1 alone.
  const rows = [sub('rosse', 'pizze'), sub('rossi', 'vini'), sub('bianche', 'pizze')];
  const move = (id: string, by: -1 | 1) =>
    idsOf(moveRow(rows, id, by, ({ categoryRowId }) => categoryRowId === 'pizze'));
  expect(move('bianche', -1)).toBe('bianche rossi rosse');
  expect(move('rosse', -1)).toBe('rosse rossi bianche');
  // "bianche" has no peer below it, so the rows come back unchanged.
  expect(move('bianche', 1)).toBe('rosse rossi bianche');
});

test('removing a category also removes its subcategories, but not those without a category', () => {
  // "lost" points to a category that doesn't exist, "kept" to one that is merely unnamed. Only the
  // first counts as an orphan.
  const rows: MenuRows = {
    menus: [],
    categories: [
      { id: 'pizze', name: 'Pizze' },
      { id: 'unnamed', name: '' },
    ],
    subcategories: [sub('rosse', 'pizze'), sub('lost', 'gone'), sub('kept', 'unnamed')],
  };
  const left = { ...rows, ...removeCategory(rows, 'pizze') };
  expect(idsOf(left.subcategories)).toBe('lost kept');
  expect(idsOf(subcategoryOrphans(left))).toBe('lost');
});

test.each([
  ['Pizzeria, Bar e caffetteria', 'pizzeria'],
  ['Dark kitchen, Agriturismo e trattoria', 'trattoria'],
  ['Ristorante al tavolo', 'ristorante'],
  ['Pub e birreria', 'default'],
  ['', 'default'],
])('a venue of the type "%s" gets the menu template "%s"', (businessType, key) =>
  expect(menuTemplateFor(businessType).key).toBe(key),
);
