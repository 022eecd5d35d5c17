import { queryOptions } from '@tanstack/react-query';
import { readAnswer } from '../core/http/apiClient';
import { NEVER_SAVED } from '../core/http/queryClient';
import { dropNulls } from '../core/http/dropNulls';
import { takeFirstRead } from './firstReads';
import { readOptionGroups } from './cart/publicOptions';
import { publicPath } from './publicPaths';
import type { PublicVenueInfo, SmartMenu } from './publicVenueModel';

/** A venue's public data. It is never saved, because modes, prices and allergens may change between visits. */

async function read<Answer>(slug: string, rest: string, params = {}): Promise<Answer> {
  const path = publicPath(slug, rest);
  const isPlain = Object.values(params).every((value) => value === undefined);
  const early = isPlain ? await takeFirstRead<Answer>(path) : undefined;
  return early ?? readAnswer<Answer>(path, { params });
}

/** The key prefix for all of a venue's public data. */
export const publicVenueKey = (slug: string) => ['public-venue', slug];

export const venueInfoQuery = (slug: string) =>
  queryOptions({
    queryKey: [...publicVenueKey(slug), 'info'],
    queryFn: () => read<PublicVenueInfo>(slug, 'info'),
    meta: NEVER_SAVED,
  });

/** Each language and each menu has its own cache entry, so that a late answer never replaces another one. */
export const smartMenuQuery = (slug: string, lang?: string, menuId?: number) =>
  queryOptions({
    queryKey: [...publicVenueKey(slug), 'menu', lang ?? '', menuId ?? 0],
    queryFn: async () => dropNulls(await read<SmartMenu>(slug, 'smart-menu', { lang, menuId })),
    meta: NEVER_SAVED,
  });

export const fetchPublicDishModifiers = async (slug: string) =>
  readOptionGroups(await read<unknown>(slug, 'dish-modifiers'));

export const dishOptionsQuery = (slug: string) =>
  queryOptions({
    queryKey: [...publicVenueKey(slug), 'dish-modifiers'],
    queryFn: () => fetchPublicDishModifiers(slug),
    meta: NEVER_SAVED,
  });
