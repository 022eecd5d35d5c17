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

/** Tells whether the member's role may create such records. What it always refuses isn't offered to him. */
export function useBuilderRights() {
  const { hasPermission } = useAuth();
  return (kind: BuilderKind) => hasPermission(PERMISSIONS[kind]);
}
