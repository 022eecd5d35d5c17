import { useQuery } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import type { Category, SubCategory } from '../categories/categoriesModel';
import { activeSubCategoriesQuery, categoriesQuery, dishesQuery } from '../catalogueQueries';
import type { DishFilter } from './dishListModel';
import type { Dish } from './dishesModel';

/** What the wide page and the phone screen of the price list stand on. */
export interface DishCatalogue {
  dishes: Dish[];
  categories: Category[];
  /** Those that are switched on. */
  subCategories: SubCategory[];
}

/** Colleagues change it too: it is read anew when the screen opens, and when the person comes back to it. */
const FRESH = { refetchOnMount: 'always', refetchOnWindowFocus: 'always' } as const;

export function useDishCatalogue() {
  const dishes = useQuery({ ...dishesQuery, ...FRESH });
  const categories = useQuery({ ...categoriesQuery, ...FRESH });
  const subCategories = useQuery({ ...activeSubCategoriesQuery, ...FRESH });

  // A dish can be marked sold out without its category: those two reads are waited for, but may fail.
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
    // Beside an old list, a failed re-read of any of the three is told.
    error: dishes.error ?? sections.find((read) => read.isRefetchError)?.error ?? null,
    lacksSections: data !== undefined && sections.some((read) => !read.data),
    refetch: () => Promise.all([dishes, categories, subCategories].map((query) => query.refetch())),
  };
}

/** Which part of the list is looked at. Choosing what is chosen already shows everything again. */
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
