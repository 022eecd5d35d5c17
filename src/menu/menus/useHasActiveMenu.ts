import { useQuery } from '@tanstack/react-query';
import { menusQuery } from './menusApi';

/** True if guests only order from active menus. New dishes must then be added to these menus, too. */
export function useHasActiveMenu(enabled = true): boolean {
  const { data: menus = [] } = useQuery({ ...menusQuery, enabled });
  return menus.some(({ active }) => active);
}
