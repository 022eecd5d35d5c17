import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo, useState } from 'react';
import { useSearchParams } from 'react-router';
import { asArray } from '../../core/text/values';
import type { Cart } from '../cart/publicCart';
import { publicVenueKey, smartMenuQuery } from '../publicVenueApi';
import {
  categoriesOf,
  type PublicMenuCategory,
  type PublicMenuSummary,
  type SmartMenu,
} from '../publicVenueModel';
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
    // Where the guest has scrolled down the list, the browser would go on to the menu's last dishes.
    window.scrollTo(0, 0);
  }

  const menu = data ?? shown;
  const categories = useMemo(() => categoriesOf(menu), [menu]);

  const own = useQuery({
    ...smartMenuQuery(slug, undefined, menuId),
    select: categoriesOf,
    enabled: Boolean(locale && data),
  });
  const languageOf = useTextLanguage(own.data, locale, venue.menuDefaultLocale);

  /** The dishes of all menus that the guest may choose from now. */
  async function readOffer(): Promise<PublicMenuCategory[]> {
    await client.invalidateQueries({ queryKey: publicVenueKey(slug) });
    const read = (id?: number) => client.fetchQuery(smartMenuQuery(slug, locale, id));
    const first = await read();
    const menus = first.mode === 'menu-list' ? asArray<PublicMenuSummary>(first.menus) : [];
    return [first, ...(await Promise.all(menus.map(({ id }) => read(id))))].flatMap(categoriesOf);
  }

  // His cart may hold dishes of a menu that he has left.
  const [offer, setOffer] = useState<PublicMenuCategory[]>([]);

  /** Reads the menus again, and tells what of the cart is on none of them any more. */
  async function findSoldOut(cart: Cart): Promise<Cart> {
    const now = await readOffer().catch(() => undefined);
    if (!now) return [];
    setOffer(now);
    const onOffer = new Set(now.flatMap(({ dishes }) => dishes.map(({ id }) => id)));
    return cart.filter(({ dishId }) => !onOffer.has(dishId));
  }

  return {
    findSoldOut,
    menu,
    categories,
    /** What the cart is held against: the menu on the page, and all others as they were last read for it. */
    offered: [...categories, ...offer],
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
