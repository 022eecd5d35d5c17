/*
 * Stores a venue's all-you-can-eat settings and works out statistics from its all-you-can-eat
 * orders. For the statistics, a period's orders are grouped into sittings, because guests and the
 * alert threshold count per party, while dishes are added up over all orders. Both routes ask for
 * the same staff permission, and the threshold saved by the first is read by the second.
 */
import { groupBy } from '../../src/core/text/values';
import type { AyceAnalytics } from '../../src/venue/settings/analyticsModel';
import { atLeast, between, decimal, flag, integer, orNull, read } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored } from '../kit/store';
import { periodStart } from '../venue/analyticsPeriod';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { countGuests } from './charges';
import { countDishes, isOpen, orders, type StoredOrder } from './orders';

/** All you can eat: its settings, and statistics on what its tables ate. */

const formula = {
  ayceEnabled: flag,
  aycePrice: orNull(atLeast(0.01, decimal)),
  ayceDefaultMaxPerTable: orNull(between(1, 99, integer)),
  ayceBlockReorder: flag,
  ayceMaxPendingOrders: orNull(between(1, 20, integer)),
  ayceAlertThreshold: orNull(between(1, 500, integer)),
};

/** Identifies the party that placed an order. Its orders are all closed in the same second, when the table is freed. */
const sittingOf = (order: Stored<StoredOrder>) =>
  `${order.tableNumber} ${isOpen(order) ? 'open' : order.updatedAt?.slice(0, 19)}`;

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

/**
 * Expects at least one order: with none, both divisions by the number of guests would give NaN.
 */
function analyse(placed: Stored<StoredOrder>[], threshold: number | null): AyceAnalytics {
  const sittings = [...groupBy(placed, sittingOf).values()];
  // Counts guests sitting by sitting, so a party that orders three times counts once. A sitting
  // without a stated number counts as one guest, which keeps the divisor above from dropping to
  // zero for lack of an entry.
  const guestsOf = (some: typeof sittings) => sum(some.map((sitting) => countGuests(sitting, 1)));
  const totalGuests = guestsOf(sittings);
  const totalDishes = countDishes(placed);
  // Without a threshold, the comparison with Infinity is never true, so the share of guests over
  // it is 0. Otherwise a sitting must exceed it: with a threshold of 5, a table with 5 dishes is
  // not over, one with 6 is. The threshold applies to the whole table, not to each guest.
  const overThreshold = sittings.filter((sitting) => countDishes(sitting) > (threshold ?? Infinity));
  const byDish = groupBy(
    placed.flatMap(({ items }) => items),
    ({ dishName }) => dishName,
  );
  return {
    totalSessions: sittings.length,
    totalGuests,
    totalDishes,
    avgDishesPerGuest: totalDishes / totalGuests,
    pctGuestsOverThreshold: (100 * guestsOf(overThreshold)) / totalGuests,
    topDishes: [...byDish]
      .map(([dishName, lines]) => ({ dishName, totalOrdered: sum(lines.map(({ quantity }) => quantity)) }))
      .toSorted((left, right) => right.totalOrdered - left.totalOrdered)
      .slice(0, 10),
  };
}

export function ayceRoutes(server: Server): void {
  const mayConfigure = staff('RESTAURANT_SETTINGS');

  server.put('/api/restaurant/ayce', mayConfigure, ({ platform, venue, body }) => {
    const sent = read(body, formula);
    // The rules below concern pairs of settings, so they are checked on the stored values overlaid
    // with the sent ones. Switching the formula on without sending a price passes if a price is
    // already stored.
    const after = { ...restaurants(platform).get(venue.id), ...sent };
    if (after.ayceEnabled && after.aycePrice === null) refuse(400, 'Il prezzo deve essere maggiore di zero');
    if (after.ayceBlockReorder && after.ayceMaxPendingOrders === null)
      refuse(400, 'Indica quanti ordini in attesa può avere un cliente.');
    // Writes only what was sent, after both checks, so a refused request changes nothing.
    restaurants(platform).change(venue.id, sent);
  });

  server.get('/api/restaurant/ayce/analytics', mayConfigure, (request) => {
    const { platform, venue } = request;
    const since = periodStart(request);
    const placed = orders(venue).where(({ ayceMode, createdAt }) => ayceMode === true && createdAt >= since);
    // Keeps analyse from dividing by zero guests; the client gets an answer without content
    // instead.
    if (placed.length === 0) return undefined;
    return analyse(placed, restaurants(platform).get(venue.id).ayceAlertThreshold);
  });
}
