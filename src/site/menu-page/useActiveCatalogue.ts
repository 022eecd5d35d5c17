/*
 * Loads categories and subcategories with two queries and merges them into one result. The data
 * appears only once both have loaded, and the first error found, categories before subcategories,
 * stands for the pair.
 */
import { useQuery } from '@tanstack/react-query';
import { categoriesQuery, subCategoriesQuery } from '../../menu/catalogueQueries';
import type { Category, SubCategory } from '../../menu/categories/categoriesModel';

export interface Catalogue {
  categories: Category[];
  subCategories: SubCategory[];
}

export type CatalogueView = ReturnType<typeof useActiveCatalogue>;

/** Returns the active part of the catalogue, which the menu page can show, for `AsyncView`. */
export function useActiveCatalogue() {
  // The zero staleTime overrides any value in the shared options, so cached entries count as stale
  // and are fetched again on mount.
  const categories = useQuery({ ...categoriesQuery, staleTime: 0 });
  const subCategories = useQuery({ ...subCategoriesQuery, staleTime: 0 });
  return {
    data: categories.data &&
      subCategories.data && {
        categories: categories.data.filter(({ active }) => active),
        subCategories: subCategories.data.filter(({ active }) => active),
      },
    error: categories.error ?? subCategories.error,
    // Retries both queries, whichever of them failed.
    refetch: () => Promise.all([categories.refetch(), subCategories.refetch()]),
  };
}
