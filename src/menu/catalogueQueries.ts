import { queryOptions, type QueryClient } from '@tanstack/react-query';
import { readList, readRecord } from '../core/http/apiClient';
import { categoriesApi, subCategoriesApi } from './categories/categoriesApi';
import { normalizeDish, type Dish, type DishVatNotice } from './dishes/dishesModel';
import { fetchModifierGroups, fetchModifierLinks, fetchModifierOrdering } from './modifiers/modifiersApi';

export const categoriesQuery = queryOptions({
  queryKey: ['categories'],
  queryFn: categoriesApi.list,
});

/** All subcategories, for staff who edit the structure of the menu. */
export const subCategoriesQuery = queryOptions({
  queryKey: ['subcategories'],
  queryFn: subCategoriesApi.list,
});

/** The subcategories that dishes can be assigned to. */
export const activeSubCategoriesQuery = queryOptions({
  queryKey: ['sub-categories'],
  queryFn: async () => (await subCategoriesApi.list()).filter(({ active }) => active),
});

const readDishes = async (path: string) => (await readList<Dish>(path)).map(normalizeDish);

export const dishesQuery = queryOptions({
  queryKey: ['dishes'],
  queryFn: () => readDishes('/api/dishes'),
});

/** Returns the dish as it is on the server now, so that saving it doesn't undo a colleague's changes. */
export async function readDishNow<Known extends Pick<Dish, 'id'>>(client: QueryClient, known: Known) {
  const dishes = await client.fetchQuery({ ...dishesQuery, staleTime: 0 });
  return dishes.find(({ id }) => id === known.id) ?? known;
}

export const availableDishesQuery = queryOptions({
  queryKey: ['dishes', 'available'],
  queryFn: () => readDishes('/api/dishes/available'),
  staleTime: 5 * 60_000,
});

export const vatNoticeQuery = queryOptions({
  queryKey: ['dishes', 'vat-notice'],
  queryFn: () => readRecord<DishVatNotice>('/api/dishes/vat-notice'),
  staleTime: 0,
});

export const DISH_MODIFIER_QUERY_KEYS = {
  groups: ['dish-modifiers', 'groups'],
  links: ['dish-modifiers', 'links'],
  ordering: ['dish-modifiers', 'ordering'],
} as const;

export const modifierGroupsQuery = queryOptions({
  queryKey: DISH_MODIFIER_QUERY_KEYS.groups,
  queryFn: fetchModifierGroups,
});

export const modifierLinksQuery = queryOptions({
  queryKey: DISH_MODIFIER_QUERY_KEYS.links,
  queryFn: fetchModifierLinks,
});

export const modifierOrderingQuery = queryOptions({
  queryKey: DISH_MODIFIER_QUERY_KEYS.ordering,
  queryFn: fetchModifierOrdering,
});

/** All queries that show a category, a dish or an option. Refresh them after changing one. */
export const catalogueKeys = [
  ['categories'],
  ['subcategories'],
  ['sub-categories'],
  ['dishes'],
  ['dish-modifiers'],
  ['menus'],
  ['menu'],
] as const;
