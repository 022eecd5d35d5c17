import { useAuth, type PermissionCode } from '../../core/session/staffSession';
import type { BuilderKind } from './builderRules';

const PERMISSIONS: Record<BuilderKind, PermissionCode> = {
  categories: 'MENU_CATEGORIES',
  subcategories: 'MENU_SUBCATEGORIES',
  dishes: 'MENU_DISHES',
  menus: 'MENU_DISHES',
  recipes: 'RECIPES',
  tables: 'TABLES',
};

/** Returns a check for the records that the member's role may create, so that the others aren't offered. */
export function useBuilderRights() {
  const { hasPermission } = useAuth();
  return (kind: BuilderKind) => hasPermission(PERMISSIONS[kind]);
}
