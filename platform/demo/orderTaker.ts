import { byDisplayOrder } from '../../src/menu/categoriesModel';
import type { ChosenOption, OrderingGroup } from '../../src/menu/modifiersModel';
import type { KdsStation } from '../../src/service/kitchenModel';
import type { Order } from '../../src/service/ordersModel';
import { categories } from '../catalogue';
import { modifiersByDish } from '../dishModifiers';
import { availableDishes } from '../dishes';
import type { Venue } from '../kit/store';
import { toOrderItems, type WantedDish } from '../orderLines';
import { orders, totalOf } from '../orders';

/** What guests order at one time, by the stations that prepare it. */
const MEALS = {
  starters: ['Bar', 'Cucina fredda'],
  mains: ['Cucina calda'],
  desserts: ['Dessert', 'Bar'],
} satisfies Record<string, KdsStation[]>;
export type Meal = keyof typeof MEALS;

const NOTES = ['Ben cotto', 'Senza sale', 'Da dividere in due', 'Per il bambino, appena pronto'];

/** Gives the same numbers below the limit in each demo. */
export function createDice(seed = 7): (sides: number) => number {
  let state = seed;
  return (sides) => {
    state = (state * 48_271) % 2_147_483_647;
    return state % sides;
  };
}

/** Orders from the venue's own menu, a dish or a drink for each guest. Without a menu nobody orders. */
export function createOrderTaker(venue: Venue, dice: (sides: number) => number) {
  const listed = categories(venue).all().toSorted(byDisplayOrder);
  const offered = availableDishes(venue);
  const groups = new Map(modifiersByDish(venue).map((entry) => [entry.dishId, entry.groups]));

  /** With the first course people drink what the bar lists first, with the last what it lists last. */
  function choiceOf(meal: Meal, station: KdsStation) {
    const from = listed.filter(({ kdsStation }) => kdsStation === station);
    const [drinks] = meal === 'desserts' ? from.slice(-1) : from;
    const asked = station === 'Bar' ? [drinks] : from;
    return offered.filter(({ categoryId }) => asked.some((category) => category?.id === categoryId));
  }

  function want(meal: Meal, guests: number): WantedDish[] {
    const wanted = new Map<number, WantedDish>();
    for (const station of MEALS[meal]) {
      const choice = choiceOf(meal, station);
      for (let guest = 0; guest < guests && choice.length > 0; guest += 1) {
        const dishId = choice[dice(choice.length)]?.id ?? 0;
        const known = wanted.get(dishId);
        if (known) known.quantity += 1;
        else {
          const hasNote = meal === 'mains' && dice(9) === 0;
          wanted.set(dishId, {
            dishId,
            quantity: 1,
            note: hasNote ? NOTES[dice(NOTES.length)] : undefined,
            modifiers: (groups.get(dishId) ?? []).flatMap((group) => chooseOptions(group, dice)),
          });
        }
      }
    }
    return [...wanted.values()];
  }

  return (meal: Meal, guests: number, fields: Omit<Order, 'id' | 'items' | 'total'>): void => {
    const wanted = want(meal, guests);
    if (wanted.length === 0) return;
    const served = fields.status === 'DELIVERED' || fields.status === 'TABLE_CLEARED';
    const items = toOrderItems(venue, wanted).map((item) => ({
      ...item,
      deliveredQuantity: served ? item.quantity : 0,
    }));
    orders(venue).add({ ...fields, items, total: totalOf(items) });
  };
}

/** What must be chosen, and now and then one thing more. */
function chooseOptions(group: OrderingGroup, dice: (sides: number) => number): ChosenOption[] {
  const possible = group.options.filter(({ available }) => available);
  const count = group.minChoices || (dice(4) === 0 ? 1 : 0);
  const first = dice(Math.max(1, possible.length - count + 1));
  return possible.slice(first, first + count).map(({ id }) => ({ modifierId: id, quantity: 1 }));
}
