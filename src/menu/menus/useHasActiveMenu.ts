import { useQuery } from '@tanstack/react-query';
import { menusQuery } from './menusApi';

/** Guests order from the active menus alone: whoever adds dishes to the price list is told that they go there, too. */
export function useHasActiveMenu(enabled = true): boolean {
  const { data: menus = [] } = useQuery({ ...menusQuery, enabled });
  return menus.some(({ active }) => active);
}
