import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { useSearchParams } from 'react-router';
import type { Cart } from '../cart/publicCart';
import { publicVenueKey, smartMenuQuery } from '../publicVenueApi';
import { categoriesOf, type SmartMenu } from '../publicVenueModel';
import type { TableVenue } from '../tableVenue';
import { useTextLanguage } from '../dishes/useTextLanguage';
import { useMenuLocale } from '../useMenuLocale';

/** "12x" opens menu 12, "abc" none. */
const readMenuId = (text: string | null) => Number.parseInt(text ?? '', 10) || undefined;

/** Which menu is read, in which language. The chosen menu stands in the address. */
export function useTableMenu(slug: string, venue: TableVenue) {
  const [query, setQuery] = useSearchParams();
  const menuId = readMenuId(query.get('menuId'));
  const { locale, setLocale } = useMenuLocale(venue);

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

  const own = useQuery({
    ...smartMenuQuery(slug, undefined, menuId),
    select: categoriesOf,
    enabled: Boolean(locale && data),
  });
  const languageOf = useTextLanguage(own.data, locale, venue.menuDefaultLocale);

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
    /** Nothing for the venue's own language. */
    locale,
    setLocale,
    languageOf,
  };
}

export type TableMenuState = ReturnType<typeof useTableMenu>;
