import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Category, SubCategory } from '../categories/categoriesModel';
import { activeSubCategoriesQuery, categoriesQuery, dishesQuery } from '../catalogueQueries';
import type { DishFilter } from './dishListModel';
import type { Dish } from './dishesModel';

/** The data of the price list, for the desk and the phone. */
export interface DishCatalogue {
  dishes: Dish[];
  categories: Category[];
  /** Only those that are switched on. */
  subCategories: SubCategory[];
}

/** Colleagues change the price list, too, so it is refreshed when the screen opens and when the user returns to it. */
const FRESH = { refetchOnMount: 'always', refetchOnWindowFocus: 'always' } as const;

export function useDishCatalogue() {
  const dishes = useQuery({ ...dishesQuery, ...FRESH });
  const categories = useQuery({ ...categoriesQuery, ...FRESH });
  const subCategories = useQuery({ ...activeSubCategoriesQuery, ...FRESH });

  // Only the dishes are required: staff must be able to mark one as sold out even if the other two queries fail.
  const sections = [categories, subCategories];
  const isSettled = sections.every((read) => read.data || read.isFetched);
  const data = useMemo(
    (): DishCatalogue | undefined =>
      dishes.data && isSettled
        ? { dishes: dishes.data, categories: categories.data ?? [], subCategories: subCategories.data ?? [] }
        : undefined,
    [dishes.data, isSettled, categories.data, subCategories.data],
  );
  return {
    data,
    // While cached data is shown, report if refreshing any of the three lists has failed.
    error: dishes.error ?? sections.find((read) => read.isRefetchError)?.error ?? null,
    lacksSections: data !== undefined && sections.some((read) => !read.data),
    refetch: () => Promise.all([dishes, categories, subCategories].map((query) => query.refetch())),
  };
}

/** The filter of the price list. Choosing the selected category again deselects it. */
export function useDishFilter() {
  const [filter, setFilter] = useState<DishFilter>({});
  return {
    filter,
    chooseCategory: (categoryId?: number) =>
      setFilter(({ undeclared, ...now }) => ({
        undeclared,
        categoryId: now.categoryId === categoryId ? undefined : categoryId,
      })),
    chooseSubCategory: (subcategoryId?: number) =>
      setFilter((now) => ({
        ...now,
        subcategoryId: now.subcategoryId === subcategoryId ? undefined : subcategoryId,
      })),
    toggleUndeclared: () => setFilter((now) => ({ ...now, undeclared: !now.undeclared })),
  };
}

export type DishFilterControl = ReturnType<typeof useDishFilter>;
