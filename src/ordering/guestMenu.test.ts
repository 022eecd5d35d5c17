/*
 * Checks that incomplete server answers still become usable menus. `readGuestMenu` drops empty
 * categories, while `categoriesOf` keeps them.
 */
import { expect, it } from 'vitest';
import { readGuestMenu } from './guestMenu';
import { categoriesOf } from './publicVenueModel';

it("lists the dishes of subcategories after the category's own, and leaves out empty categories", () => {
  // The price is text here and a number in the expected result, so the conversion is tested too.
  const dish = (id: number) => ({ id, name: `Piatto ${id}`, price: '8.5' });
  const menu = readGuestMenu([
    { categoryId: 1, dishes: [dish(1)], subcategories: [{ dishes: [dish(2)] }, {}] },
    { categoryId: 2, name: 'Vuota' },
  ]);
  expect(menu).toEqual([
    { id: 1, name: '', dishes: [1, 2].map((id) => ({ id, name: `Piatto ${id}`, price: 8.5 })) },
  ]);
  expect(readGuestMenu('niente')).toEqual([]);
});

it("a table's menu can be shown even if the server leaves out some of its fields", () => {
  const categories = [
    { id: 1, name: 'Vuota' },
    { id: 2, name: 'Primi', dishes: [{ id: 3, price: '8.5' }] },
  ];
  // `as never` lets the test pass answers that the types forbid.
  expect(categoriesOf({ mode: 'all-dishes', categories } as never)).toMatchObject([
    { dishes: [] },
    { dishes: [{ id: 3, price: 8.5 }] },
  ]);
  expect(categoriesOf({ mode: 'single-menu' } as never)).toEqual([]);
});
