import { useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { useAuth } from '../../core/session/staffSession';
import { useForegroundRefresh } from '../../core/session/useForegroundRefresh';
import { categoriesQuery, subCategoriesQuery } from '../catalogueQueries';
import { toMenuStructure, type StructureRights } from './menuStructure';

/** Undefined if the member may edit neither level, and so has no access to the page. */
export function useStructureRights(): StructureRights | undefined {
  const { hasPermission } = useAuth();
  const canCategories = hasPermission('MENU_CATEGORIES');
  const canSubCategories = hasPermission('MENU_SUBCATEGORIES');
  return canCategories || canSubCategories ? { canCategories, canSubCategories } : undefined;
}

/** The menu's structure, for editing. Refreshed when the user opens or returns to the page: colleagues edit it, too. */
export function useMenuStructure() {
  const categories = useQuery({ ...categoriesQuery, refetchOnMount: 'always' });
  const subCategories = useQuery({ ...subCategoriesQuery, refetchOnMount: 'always' });
  const data = useMemo(
    () => categories.data && subCategories.data && toMenuStructure(categories.data, subCategories.data),
    [categories.data, subCategories.data],
  );
  const refetch = () =>
    Promise.all([categories, subCategories].map((query) => query.refetch({ cancelRefetch: false })));

  useForegroundRefresh({
    active: true,
    refresh: refetch,
    getLastSuccessAt: () => Math.min(categories.dataUpdatedAt, subCategories.dataUpdatedAt),
    minIntervalMs: 0,
  });

  return { data, error: categories.error ?? subCategories.error, refetch };
}
