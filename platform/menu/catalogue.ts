import { byDisplayOrder, type Category, type SubCategory } from '../../src/menu/categories/categoriesModel';
import type { Dish } from '../../src/menu/dishes/dishesModel';
import type { DishModifierGroup, DishModifierLink } from '../../src/menu/modifiers/modifiersModel';
import { venueTable, type Table } from '../kit/store';

export const categories = venueTable<Category>('categories');
export const subCategories = venueTable<SubCategory>('subCategories');
export const dishes = venueTable<Dish>('dishes');
export const modifierGroups = venueTable<DishModifierGroup>('modifierGroups');
export const modifierLinks = venueTable<DishModifierLink & { id: number }>('modifierLinks');

interface Ordered {
  id: number;
  displayOrder?: number;
}

/**
 * Puts the records with these IDs in the given order, using only the places that they already have. All others stay
 * where they are: the sender may not have shown them, or somebody has added them in the meantime.
 */
export function reorder<Row extends Ordered>(
  table: Table<Row>,
  list: readonly Readonly<Row>[],
  ids: readonly number[],
): void {
  const sorted = list.toSorted(byDisplayOrder).map(({ id }) => id);
  const named = [...new Set(ids)].filter((id) => sorted.includes(id));
  const moving = new Set(named);
  const places = sorted.map((id) => (moving.has(id) ? named.shift() : id) ?? id);
  places.forEach((id, displayOrder) => table.change(id, { displayOrder } as Partial<Omit<Row, 'id'>>));
}
