/*
 * Counts the searchable venues of each town to decide which towns get a page for a kind of venue,
 * and lists venues for the site map. Both start from the same listings, which are gathered anew on
 * each call.
 */
import { listingOf, type Listing } from '../customer/listings';
import type { Platform } from '../kit/platform';
import { anyone, type Server } from '../kit/server';
import { folded } from '../venue/geography';
import type { Town } from '../venue/italy';
import { restaurants } from '../venue/venues';

/** Towns that have their own page for a kind of venue, and the venues in the site map. */

const ENOUGH_FOR_A_PAGE = 3;
const VERTICALS: Record<string, (listing: Listing) => boolean> = {
  ristoranti: ({ hasRestaurant }) => hasRestaurant,
  hotel: ({ hasHotel }) => hasHotel,
  lidi: ({ hasBeach }) => hasBeach,
};

const searchable = (platform: Platform) =>
  restaurants(platform)
    .where((restaurant) => restaurant.searchable === true)
    .map((restaurant) => listingOf(platform, restaurant));

/** Returns the towns that have enough venues of a kind for a page. */
export function townsWith(platform: Platform, vertical = '') {
  const counts = new Map<Town, number>();
  // A kind without a test, such as "bar", matches nothing, so no town qualifies. The Map tells
  // towns apart by identity, so listings must share one object per town.
  for (const { town } of searchable(platform).filter((listing) => VERTICALS[vertical]?.(listing)))
    if (town) counts.set(town, (counts.get(town) ?? 0) + 1);
  // Three venues are enough, two aren't. In the slug, a run of other characters becomes a single
  // hyphen.
  return [...counts].flatMap(([{ id, denominazione }, count]) =>
    count >= ENOUGH_FOR_A_PAGE
      ? { slug: folded(denominazione).replace(/[^a-z0-9]+/g, '-'), municipalityId: id, nome: denominazione }
      : [],
  );
}

export function townRoutes(server: Server): void {
  server.get('/api/public/comuni-con-pagina', anyone, ({ platform, query }) =>
    townsWith(platform, query.verticale),
  );
  server.get('/api/public/sitemap-entries', anyone, ({ platform }) =>
    searchable(platform)
      .filter(({ restaurant }) => !restaurant.searchEngineNoindex)
      .map(({ restaurant: { slug, name }, city }) => ({ slug, name, city })),
  );
}
