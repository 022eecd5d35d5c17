/*
 * Checks how the price list is filtered, grouped and summed up, and which background it takes from
 * the site's menu page.
 */
import { expect, test } from 'vitest';
import {
  categorySectionSubtitle,
  dishListBackground,
  filterDishes,
  groupDishesByCategory,
} from './dishListModel';
import type { Category } from '../categories/categoriesModel';
import type { Dish } from './dishesModel';

const dish = (name: string, fields: Partial<Dish> = {}) => ({ name, categoryId: 1, ...fields }) as Dish;

// Three names at most are shown, and the ellipsis appears only from the fourth dish on.
test.each([
  [['A'], '1 voce · A'],
  [['A', 'B', 'C', 'D'], '4 voci · A, B, C…'],
])('the dishes %j are summed up as "%s"', (names, subtitle) => {
  expect(categorySectionSubtitle(names.map((name) => dish(name)))).toBe(subtitle);
});

test('categories without matching dishes are left out', () => {
  const categories = [{ id: 1 }, { id: 2 }] as Category[];
  // The filter drops the declared soup, which leaves category 1 empty, so only category 2 with the
  // bread remains.
  const dishes = [dish('Zuppa', { allergensDeclared: true }), dish('Pane', { categoryId: 2 })];
  const undeclared = filterDishes(dishes, { undeclared: true });
  expect(groupDishesByCategory(categories, undeclared)).toEqual([
    { category: { id: 2 }, dishes: [dishes[1]] },
  ]);
});

// An empty colour, unreadable content and null all fall back to the plain background.
test.each([
  ['{"menuDishListBackgroundColor":"#fff8e7"}', '#fff8e7'],
  ['{"menuDishListBackgroundColor":""}', 'var(--surface-muted)'],
  ['not JSON', 'var(--surface-muted)'],
  [null, 'var(--surface-muted)'],
])('a menu page with the content %s has the background %s', (content, colour) => {
  // The first page has another type and no content, so the menu page must be found by its type
  // rather than its position.
  const pages = [
    { id: 1, slug: 'chi-siamo', title: '', pageType: 'about' },
    { id: 2, slug: 'menu', title: '', pageType: 'menu', content },
  ];
  expect(dishListBackground(pages)).toBe(colour);
});
