import { matchesSearch } from '../../core/text/searchText';
import { byDisplayOrder, type Category, type SubCategory } from '../../menu/categories/categoriesModel';
import type { Dish } from '../../menu/dishes/dishesModel';

/** The umbrella menu shows the dishes of the venue's catalogue that are switched on for the beach. */

export const beachMenuCount = (dishes: readonly Dish[]) =>
  dishes.filter(({ beachAvailable }) => beachAvailable).length;

export function filterBeachMenuDishes(dishes: readonly Dish[], search: string, categoryId: number | null) {
  return dishes
    .filter((dish) => dish.active && (categoryId === null || dish.categoryId === categoryId))
    .filter(({ name }) => matchesSearch(name, search))
    .toSorted(byDisplayOrder);
}

/** Groups the dishes. Those of an inactive subcategory count for their category, but have no row. */
export const beachMenuGroups = (
  all: readonly Dish[],
  categories: readonly Category[],
  subCategories: readonly SubCategory[],
) =>
  categories.toSorted(byDisplayOrder).map((category) => {
    const dishes = filterBeachMenuDishes(all, '', category.id);
    const subGroups = subCategories
      .filter(({ categoryId }) => categoryId === category.id)
      .toSorted(byDisplayOrder)
      .map(({ id, name }) => ({
        id,
        name,
        dishes: dishes.filter(({ subcategoryId }) => subcategoryId === id),
      }))
      .filter((group) => group.dishes.length > 0);
    return { category, dishes, subGroups, loose: dishes.filter(({ subcategoryId }) => !subcategoryId) };
  });

export type BeachMenuGroup = ReturnType<typeof beachMenuGroups>[number];
