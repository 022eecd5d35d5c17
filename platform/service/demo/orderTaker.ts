/*
 * Fills the demo with plausible orders made from the venue's own menu. A meal is turned into
 * random dishes per guest, these into wanted dishes with notes and options, and those go through
 * the same pricing, charges and VAT code as other orders before they are stored. The random
 * numbers come from one generator passed in by the caller, so the result depends on how many
 * numbers were drawn before.
 */
import { byDisplayOrder } from '../../../src/menu/categories/categoriesModel';
import { groupBy } from '../../../src/core/text/values';
import type { ChosenOption, OrderingGroup } from '../../../src/menu/modifiers/modifiersModel';
import type { KdsStation } from '../../../src/menu/categories/kitchenStations';
import type { Order } from '../../../src/service/orders/ordersModel';
import { categories } from '../../menu/catalogue';
import { chargesOf } from '../charges';
import type { Venue } from '../../kit/store';
import { readOffer, toOrderItems, type WantedDish } from '../orderLines';
import { addUp, openOrdersAt, orders } from '../orders';
import { restaurants } from '../../venue/venues';
import { vatRatesOf } from '../vatRates';

type Part = [station: KdsStation, from: number, to: number];

/** Where the dishes of each course come from: a kitchen station, and a slice of its menu (0 to 1). */
const MEALS = {
  starters: [
    ['Bar', 0, 0.7],
    ['Cucina fredda', 0, 0.6],
  ],
  mains: [['Cucina calda', 0, 1]],
  desserts: [
    ['Dessert', 0, 1],
    ['Bar', 0.7, 1],
  ],
} satisfies Record<string, Part[]>;
export type Meal = keyof typeof MEALS;

const NOTES = ['Ben cotto', 'Senza sale', 'Da dividere in due', 'Per il bambino, appena pronto'];

/** Creates a random number generator that gives the same numbers in every demo. */
export function createDice(seed = 7): (sides: number) => number {
  // The seed must not be 0, because multiplying 0 would give 0 forever.
  let state = seed;
  return (sides) => {
    // The product stays below 2^47, so it is exact in a JavaScript number. From seed 7 the first
    // state is 7 * 48271 = 337897, and four sides give 337897 % 4 = 1. Results run from 0 to sides
    // - 1.
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

/** Creates orders from the venue's own menu, with a dish or drink for each guest. Does nothing if the menu is empty. */
export function createOrderTaker(venue: Venue, dice: (sides: number) => number) {
  // The menu is read once here and reused for each order, so later menu changes don't reach this
  // order taker.
  const offer = readOffer(venue);
  const offered = groupBy(offer.dishes.values(), ({ categoryId }) => categoryId);
  const byStation = groupBy(categories(venue).all().toSorted(byDisplayOrder), ({ kdsStation }) => kdsStation);
  const dishesOf = (station: KdsStation) =>
    (byStation.get(station) ?? []).flatMap(({ id }) => offered.get(id) ?? []);

  function pick(guests: number, station: KdsStation, from: number, to: number) {
    const all = dishesOf(station);
    // Both ends are rounded the same way, so neighbouring slices neither overlap nor leave a gap:
    // of 10 bar items, starters use the first 7 and desserts the last 3.
    const choice = all.slice(Math.round(all.length * from), Math.round(all.length * to));
    // With nothing to choose from, the length is 0 and no dice are thrown; a throw with 0 sides
    // would give NaN.
    return Array.from({ length: choice.length && guests }).flatMap(() => {
      const place = dice(choice.length);
      return choice.slice(place, place + 1);
    });
  }

  function want(meal: Meal, guests: number): WantedDish[] {
    // Each part gives one item per guest, so starters for 2 guests mean 2 drinks and 2 cold
    // dishes.
    const picked = MEALS[meal].flatMap((part: Part) => pick(guests, ...part));
    // Equal picks become one line: dishes 4, 4 and 9 give a quantity of 2 for dish 4 and 1 for
    // dish 9.
    return [...groupBy(picked, ({ id }) => id)].map(([dishId, { length: quantity }]) => ({
      dishId,
      quantity,
      note: meal === 'mains' && dice(9) === 0 ? NOTES[dice(NOTES.length)] : undefined,
      modifiers: (offer.groups.get(dishId) ?? []).flatMap((group) => chooseOptions(group, dice)),
    }));
  }

  const restaurant = restaurants(venue).get(venue.id);

  return (meal: Meal, guests: number, fields: Omit<Order, 'id' | 'items' | 'total'>): void => {
    const wanted = want(meal, guests);
    if (wanted.length === 0) return;
    // Orders already open at the table are read before the new one is added, so that chargesOf
    // bills only guests who haven't been charged yet. Takeaways have no table and nothing beside
    // them.
    const beside = fields.tableNumber === null ? [] : openOrdersAt(venue, fields.tableNumber);
    const served = fields.status === 'DELIVERED' || fields.status === 'TABLE_CLEARED';
    const items = toOrderItems(venue, wanted, { offer }).map((item) => ({
      ...item,
      deliveredQuantity: served ? item.quantity : 0,
    }));
    const chargesCents = chargesOf(restaurant, beside, fields);
    orders(venue).add({
      ...fields,
      items,
      total: addUp({ items }, chargesCents),
      chargesCents,
      vatRates: vatRatesOf(venue, items, fields.orderType),
    });
  };
}

/** Chooses as many options as the group requires. From an optional group, it sometimes chooses one. */
function chooseOptions(group: OrderingGroup, dice: (sides: number) => number): ChosenOption[] {
  const possible = group.options.filter(({ available }) => available);
  // A required group always gets its minimum; an optional one gets a single option in one of four
  // throws.
  const count = group.minChoices || (dice(4) === 0 ? 1 : 0);
  // Leaves room for the whole run of options: with 5 available and 2 needed, the start is 0 to 3.
  // The minimum of 1 keeps the dice from having no sides when too few options are available.
  const first = dice(Math.max(1, possible.length - count + 1));
  return possible.slice(first, first + count).map(({ id }) => ({ modifierId: id, quantity: 1 }));
}
