import { expect, it } from 'vitest';
import { readGuestMenu } from './guestMenu';

it('a category shows its own dishes, then those of its parts; an empty one is not there', () => {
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
