import { useQuery } from '@tanstack/react-query';
import { menusQuery } from './menusApi';

/** True if any menu is active. Guests then only order from active menus, so new dishes must be added there, too. */
export function useHasActiveMenu(enabled = true): boolean {
  const { data: menus = [] } = useQuery({ ...menusQuery, enabled });
  return menus.some(({ active }) => active);
}
