/*
 * Keeps a list of dish IDs for each venue and day, and gives staff the endpoints to publish it,
 * follow the orders and limit the pickup times. The day comes from the platform's clock in Rome
 * time, so at midnight a list stops applying without being deleted, and can then be copied to the
 * new day. The repertoire is separate: it is a mark on the dish itself, and changing it leaves the
 * day's list alone. Every change to a list ends in `keepList`, and the list, the pending count and
 * the settings are worked out again on each request.
 */
import { todayInRome } from '../../src/core/text/dates';
import type {
  TakeawayDailyMenuState,
  TakeawayMenuEntry,
  TakeawayOrderRow,
  TakeawaySettings,
} from '../../src/service/takeaway/takeawayModel';
import type { Order } from '../../src/service/orders/ordersModel';
import { missingKioskPrerequisites } from '../../src/venue/settings/kioskPrerequisites';
import { categories, dishes, subCategories } from '../menu/catalogue';
import { availableDishes } from '../menu/dishes';
import { atLeast, flag, integer, listOf, orNull, readAll } from '../kit/fields';
import { HOUR } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import { venueTable, type Venue } from '../kit/store';
import { describeOrder, isOpen, orders } from './orders';
import { staff } from '../venue/staff';
import { openingWeek } from './takeawaySlots';
import { restaurants } from '../venue/venues';

/** Takeaway for staff: the dishes on sale today, the orders, and the capacity. */

// ── Today's list ────────────────────────────────────────────────────────────────────────────────────

const takeawayLists = venueTable<{ id: number; day: string; dishIds: number[] }>('takeawayLists');

/**
 * These strings are the keys of the lists. `previousList` compares and sorts them as text, so they
 * must sort in date order.
 */
const todayAt = (platform: Platform) => todayInRome(platform.clock.now());

/** Returns the dishes on sale that day. Every day starts with an empty list. */
const listOfDay = (venue: Venue, day: string) =>
  takeawayLists(venue).find((list) => list.day === day)?.dishIds ?? [];

/**
 * A published dish that becomes unavailable drops out here but stays in the stored list, so it is
 * back on sale if it becomes available again the same day. The order is that of the menu, not of
 * publication.
 */
export function takeawayDishes(platform: Platform, venue: Venue) {
  const published = new Set(listOfDay(venue, todayAt(platform)));
  return availableDishes(venue).filter(({ id }) => published.has(id));
}

/**
 * Removes the given IDs first and then appends them, so publishing a dish twice doesn't list it
 * twice. With [1, 2, 3] and a change of [2, 4], publishing gives [1, 3, 2, 4] and withdrawing
 * gives [1, 3].
 */
function changeIds(ids: readonly number[], change: { dishIds: number[]; published: boolean }): number[] {
  const others = ids.filter((id) => !change.dishIds.includes(id));
  return change.published ? [...others, ...change.dishIds] : others;
}

/**
 * Replaces the whole list of that day, and adds a row only if the day has none yet. `listOfDay`
 * takes the first match, so a second row for the same day would be ignored.
 */
function keepList(venue: Venue, day: string, dishIds: number[]): void {
  const list = takeawayLists(venue).find((known) => known.day === day);
  if (list) takeawayLists(venue).change(list.id, { dishIds });
  else takeawayLists(venue).add({ day, dishIds });
}

export const publishToday = (platform: Platform, venue: Venue, dishIds: number[]) =>
  keepList(venue, todayAt(platform), dishIds);

/** Returns the latest list from an earlier day that isn't empty. */
const previousList = (venue: Venue, today: string) =>
  takeawayLists(venue)
    .where(({ day, dishIds }) => day < today && dishIds.length > 0)
    .toSorted((left, right) => left.day.localeCompare(right.day))
    .at(-1);

/**
 * Lists all available dishes, including those outside the repertoire and those not on sale today,
 * so that staff can choose from them. The two flags are independent of each other.
 */
function describeDishes(platform: Platform, venue: Venue): TakeawayMenuEntry[] {
  const today = listOfDay(venue, todayAt(platform));
  return availableDishes(venue).map((dish) => {
    const { id, name, price, displayOrder, categoryId, subcategoryId } = dish;
    const category = categories(venue).get(categoryId);
    // A dish may have no subcategory. Nothing is found then, and its name and order stay
    // undefined.
    const part = subCategories(venue).find((candidate) => candidate.id === subcategoryId);
    return {
      id,
      name,
      price,
      displayOrder,
      publishedToday: today.includes(id),
      inRepertoire: dish.takeawayAvailable,
      categoryId,
      categoryName: category.name,
      categoryDisplayOrder: category.displayOrder,
      subcategoryId,
      subcategoryName: part?.name,
      subcategoryDisplayOrder: part?.displayOrder,
    };
  });
}

/**
 * The warning counts the dishes that can really be sold, so it also appears when today's list has
 * IDs but none of those dishes is available. The last published day is always before today, and is
 * null with a count of 0 if there is none.
 */
function describeDay(platform: Platform, venue: Venue): TakeawayDailyMenuState {
  const last = previousList(venue, todayAt(platform));
  return {
    emptyWarning:
      restaurants(platform).get(venue.id).takeawayEnabled && takeawayDishes(platform, venue).length === 0,
    lastPublishedDate: last?.day ?? null,
    lastPublishedCount: last?.dishIds.length ?? 0,
  };
}

// ── Orders and capacity ─────────────────────────────────────────────────────────────────────────────

function listOrders(platform: Platform, venue: Venue): TakeawayOrderRow[] {
  const today = todayAt(platform);
  // Orders due before midnight may be picked up after it. By morning they are gone, even if nobody ticked them off.
  const lastNight = new Date(platform.clock.now().getTime() - 6 * HOUR).toISOString();
  // Orders without a pickup time count from when they were placed. The result is compared with
  // `lastNight` as ISO text: at 00:02 the limit is 18:02, so an open order due at 19:00 is still
  // listed, and at 01:00 it drops out.
  const due = ({ requestedTime, createdAt }: Order) => requestedTime ?? createdAt;
  const pickup = ({ requestedTime }: { requestedTime?: string | null }) => requestedTime ?? '';
  // Today's takeaway orders are listed whatever their status, earlier ones only while they are
  // open. Orders without a pickup time sort first, and equal times sort by ID.
  return orders(venue)
    .where(
      (order) =>
        order.orderType === 'TAKEAWAY' &&
        (todayInRome(new Date(due(order))) === today || (isOpen(order) && due(order) > lastNight)),
    )
    .toSorted((left, right) => pickup(left).localeCompare(pickup(right)) || left.id - right.id)
    .map((order) => ({
      order: describeOrder(venue, order),
      customerName: order.customerName ?? null,
      customerPhone: order.customerPhone ?? null,
    }));
}

/**
 * Filters the staff's list instead of the table, so the pending count can't include an order that
 * the list doesn't show.
 */
export const takeawaysToAccept = (platform: Platform, venue: Venue) =>
  listOrders(platform, venue).filter(({ order }) => order.status === 'PENDING');

/** Returns why nobody can order takeaway, or null if they can. Ignores whether today's list is empty. */
export function takeawayBlock(platform: Platform, venue: Venue): string | null {
  // Only the first obstacle is returned, so staff see the next one after solving it. The switch
  // comes first, then online payments, then the missing settings.
  const restaurant = restaurants(platform).get(venue.id);
  if (!restaurant.takeawayEnabled)
    return "L'asporto è spento: si accende dal gestionale, in Impostazioni → Asporto e Delivery.";
  if (!restaurant.platformPaymentsEnabled)
    return "I pagamenti online sono in arrivo: finché non sono attivi, l'asporto non accetta ordini.";
  // Takeaway needs the same settings as the kiosk, because its guests also pay and leave.
  const [missing] = missingKioskPrerequisites(restaurant);
  return missing ? `${missing}.` : null;
}

function describeSettings(platform: Platform, venue: Venue): TakeawaySettings {
  const { takeawayEnabled, slotIntervalMinutes, maxOrdersPerSlot } = restaurants(platform).get(venue.id);
  // `configurationOk` is derived from the reason, so the two can't contradict each other.
  const blockedReason = takeawayBlock(platform, venue);
  return {
    slotIntervalMinutes,
    maxOrdersPerSlot,
    schedule: openingWeek(venue),
    configurationOk: blockedReason === null,
    blockedReason,
    takeawayEnabled,
  };
}

// ── Endpoints ───────────────────────────────────────────────────────────────────────────────────────

const selection = { dishIds: listOf(integer), published: flag };
/**
 * Null is allowed and has a meaning: the usual interval of 15 minutes, and no limit on orders. An
 * interval of 0 must stay out, because the loop in `listSlots` adds it to the time and would never
 * end.
 */
const capacity = {
  slotIntervalMinutes: orNull(atLeast(1, integer)),
  maxOrdersPerSlot: orNull(atLeast(1, integer)),
};

export function takeawayRoutes(server: Server): void {
  const BASE = '/api/takeaway';
  const mayPublish = staff('MENU_DISHES');
  const mayRead = staff('ORDERS_READ');
  const mayConfigure = staff('RESTAURANT_SETTINGS');

  server.get(`${BASE}/repertoire`, mayPublish, ({ platform, venue }) => describeDishes(platform, venue));
  server.put(`${BASE}/repertoire`, mayPublish, ({ venue, body }) => {
    const { dishIds, published } = readAll(body, selection);
    for (const id of dishIds) dishes(venue).change(id, { takeawayAvailable: published });
  });

  server.get(`${BASE}/daily-menu`, mayPublish, ({ platform, venue }) => describeDay(platform, venue));
  // On a new day `listOfDay` returns an empty array, so the first dish published starts a fresh
  // list and nothing carries over from yesterday.
  server.put(`${BASE}/daily-menu`, mayPublish, ({ platform, venue, body }) => {
    const today = listOfDay(venue, todayAt(platform));
    publishToday(platform, venue, changeIds(today, readAll(body, selection)));
  });
  // Stores an empty list instead of deleting the row. `previousList` skips empty lists, so on a
  // later day the copy reaches back to the last day that had dishes.
  server.delete(`${BASE}/daily-menu`, mayPublish, ({ platform, venue }) => publishToday(platform, venue, []));
  server.post(`${BASE}/daily-menu/copy-last`, mayPublish, ({ platform, venue }) => {
    // The copy replaces today's list and isn't merged with it, so dishes already published today
    // are lost unless the earlier list has them too. The IDs go into a new array, so the two days
    // don't share one.
    const last = previousList(venue, todayAt(platform));
    if (!last) return refuse(409, 'Non c’è ancora una lista precedente da riportare.');
    publishToday(platform, venue, [...last.dishIds]);
  });

  server.get(`${BASE}/orders`, mayRead, ({ platform, venue }) => listOrders(platform, venue));
  server.get(`${BASE}/orders/pending-count`, mayRead, ({ platform, venue }) => ({
    count: takeawaysToAccept(platform, venue).length,
  }));

  server.get(`${BASE}/settings`, mayConfigure, ({ platform, venue }) => describeSettings(platform, venue));
  server.put(`${BASE}/settings`, mayConfigure, ({ platform, venue, body }) => {
    restaurants(platform).change(venue.id, readAll(body, capacity));
    return describeSettings(platform, venue);
  });
}
