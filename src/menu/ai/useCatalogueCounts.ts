import { useQuery } from '@tanstack/react-query';
import { recipesQuery } from '../../backoffice/recipes/recipesApi';
import { tablesQuery } from '../../service/tables/tablesApi';
import { categoriesQuery, dishesQuery, subCategoriesQuery } from '../catalogueQueries';
import { useBuilderRights } from './builderRights';

/** Returns how many records of each kind exist. Kinds that the member may not read have no count. */
export function useCatalogueCounts() {
  const mayCreate = useBuilderRights();
  const categories = useQuery({ ...categoriesQuery, staleTime: 0 });
  const subCategories = useQuery({ ...subCategoriesQuery, staleTime: 0 });
  const dishes = useQuery({ ...dishesQuery, staleTime: 0 });
  const recipes = useQuery({ ...recipesQuery, staleTime: 0, enabled: mayCreate('recipes') });
  const tables = useQuery(tablesQuery);
  const count = ({ data }: { data?: unknown[] }) => data?.length ?? '–';
  return {
    /** For `AsyncView`: the builder can't start before the categories are loaded. */
    categories,
    lines: [
      `📂 ${count(categories)} categorie`,
      `📁 ${count(subCategories)} sottocategorie`,
      `📜 ${count(dishes)} piatti`,
      `📖 ${count(recipes)} ricette`,
      `🪑 ${count(tables)} tavoli`,
    ],
  };
}
