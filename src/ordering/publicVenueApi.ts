import { queryOptions } from '@tanstack/react-query';
import { readAnswer } from '../core/http/apiClient';
import { NEVER_SAVED } from '../core/http/queryClient';
import { dropNulls } from '../core/http/dropNulls';
import { takeFirstRead } from './firstReads';
import { readOptionGroups } from './cart/publicOptions';
import { publicPath } from './publicPaths';
import type { PublicVenueInfo, SmartMenu } from './publicVenueModel';

/** What everybody may read about a venue. Modes, prices and allergens of an earlier visit are of no use. */

async function read<Answer>(slug: string, rest: string, params = {}): Promise<Answer> {
  const path = publicPath(slug, rest);
  const isPlain = Object.values(params).every((value) => value === undefined);
  const early = isPlain ? await takeFirstRead<Answer>(path) : undefined;
  return early ?? readAnswer<Answer>(path, { params });
}

/** All that is read here. */
export const publicVenueKey = (slug: string) => ['public-venue', slug];

export const venueInfoQuery = (slug: string) =>
  queryOptions({
    queryKey: [...publicVenueKey(slug), 'info'],
    queryFn: () => read<PublicVenueInfo>(slug, 'info'),
    meta: NEVER_SAVED,
  });

/** Each language and each menu has its own answer: one that comes late never takes the place of another. */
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
