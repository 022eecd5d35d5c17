import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { useSearchParams } from 'react-router';
import { sessionStore } from '../../core/browserStorage';
import type { Cart } from '../cart/publicCart';
import { menuLocaleKey } from '../deviceKeys';
import { publicVenueKey, smartMenuQuery } from '../publicVenueApi';
import { categoriesOf, type SmartMenu } from '../publicVenueModel';

/** "12x" opens menu 12, "abc" none. */
const readMenuId = (text: string | null) => Number.parseInt(text ?? '', 10) || undefined;

/** Which menu is read, in which language. The chosen menu stands in the address. */
export function useTableMenu(slug: string) {
  const [query, setQuery] = useSearchParams();
  const menuId = readMenuId(query.get('menuId'));
  // Paying by card leaves the page, and the guest comes back to read on.
  const [locale, setLocale] = useState(() => sessionStore.read(menuLocaleKey(slug)));

  const client = useQueryClient();
  const menuQuery = smartMenuQuery(slug, locale, menuId);
  const { data, isError } = useQuery(menuQuery);
  // Until the next menu is there, and when it can't be read, the guest keeps the one before.
  const [shown, setShown] = useState<SmartMenu>();
  if (data && data !== shown) setShown(data);

  function openMenu(id: number | undefined): void {
    setQuery((before) => {
      const changed = new URLSearchParams(before);
      if (id) changed.set('menuId', String(id));
      else changed.delete('menuId');
      return changed;
    });
  }

  const menu = data ?? shown;
  const categories = useMemo(() => categoriesOf(menu), [menu]);

  /** Reads the menu again, and tells what of the cart was on it and isn't any more. */
  async function findSoldOut(cart: Cart): Promise<Cart> {
    const isOn = (read: SmartMenu | undefined, dishId: number) =>
      categoriesOf(read).some(({ dishes }) => dishes.some(({ id }) => id === dishId));
    await client.invalidateQueries({ queryKey: publicVenueKey(slug) });
    const now = client.getQueryData(menuQuery.queryKey);
    return cart.filter(({ dishId }) => isOn(menu, dishId) && !isOn(now, dishId));
  }

  return {
    findSoldOut,
    menu,
    categories,
    isFailed: isError,
    /** Whatever kept the menu from being read, the rest of the venue may be missing too. */
    retry: () => void client.invalidateQueries({ queryKey: publicVenueKey(slug) }),
    menuId,
    openMenu,
    /** Nothing until the guest picks one: the venue's own language. */
    locale,
    setLocale(code: string | undefined): void {
      sessionStore.write(menuLocaleKey(slug), code);
      setLocale(code);
    },
  };
}

export type TableMenuState = ReturnType<typeof useTableMenu>;
