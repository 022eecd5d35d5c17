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

/** Reads "12x" as 12, and returns undefined for "abc". */
const readMenuId = (text: string | null) => Number.parseInt(text ?? '', 10) || undefined;

/** Loads the menu that the guest has chosen, in the guest's language. The URL contains the chosen menu. */
export function useTableMenu(slug: string, venue: TableVenue) {
  const [searchParams, setSearchParams] = useSearchParams();
  const menuId = readMenuId(searchParams.get('menuId'));
  const { locale, setLocale } = useMenuLocale(venue);

  const client = useQueryClient();
  const menuQuery = smartMenuQuery(slug, locale, menuId);
  const { data, isError } = useQuery(menuQuery);
  // Keeps the previous menu until the next one is loaded, or if it can't be loaded.
  const [shown, setShown] = useState<SmartMenu>();
  if (data && data !== shown) setShown(data);

  function openMenu(id: number | undefined): void {
    setSearchParams((before) => {
      const changed = new URLSearchParams(before);
      if (id) changed.set('menuId', String(id));
      else changed.delete('menuId');
      return changed;
    });
    // Otherwise, the browser keeps the scroll position of the list, and shows the end of the menu.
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

  /** Returns the current dishes of all menus that the guest can choose from. */
  async function readOffer(): Promise<PublicMenuCategory[]> {
    await client.invalidateQueries({ queryKey: publicVenueKey(slug) });
    const read = (id?: number) => client.fetchQuery(smartMenuQuery(slug, locale, id));
    const first = await read();
    const menus = first.mode === 'menu-list' ? asArray<PublicMenuSummary>(first.menus) : [];
    return [first, ...(await Promise.all(menus.map(({ id }) => read(id))))].flatMap(categoriesOf);
  }

  // The cart may contain dishes from a menu that the guest has left.
  const [offer, setOffer] = useState<PublicMenuCategory[]>([]);

  /** Refreshes the menus, and returns the lines of the cart that are on none of them any more. */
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
    /** The dishes to compare the cart with: those of the current menu, and of all others when they were last read. */
    offered: [...categories, ...offer],
    isFailed: isError,
    /** Refreshes all of the venue's data, because the rest may have failed for the same reason. */
    retry: () => void client.invalidateQueries({ queryKey: publicVenueKey(slug) }),
    menuId,
    openMenu,
    /** Undefined for the venue's own language. */
    locale,
    setLocale,
    languageOf,
  };
}

export type TableMenuState = ReturnType<typeof useTableMenu>;
