import { useSyncExternalStore } from 'react';
import { localStore } from '../../core/browserStorage';
import { Listeners } from '../../core/listeners';
import { isNumber, isRecord, isText, soundItems } from '../../core/text/json';
import type { Dish } from '../dishes/dishesModel';

/**
 * The AI's dishes that staff still have to put on sale. To the server, they look like dishes that are sold out, so this
 * device remembers them.
 */
interface NewDishes {
  ids: readonly number[];
  /** The names of dishes that aren't found in the price list yet. Creating a dish doesn't return its ID. */
  expected: readonly string[];
  /** The IDs of older dishes. One that is sold out may have the same name. */
  before: readonly number[];
}

type Venue = number | undefined;
const keyOf = (venue: Venue) => `newAiDishes:${venue}`;
const changes = new Listeners();

function read(venue: Venue): NewDishes {
  const { ids, expected, before } = localStore.readJson(keyOf(venue), isRecord) ?? {};
  return {
    ids: soundItems(ids, isNumber),
    expected: soundItems(expected, isText),
    before: soundItems(before, isNumber),
  };
}

function write(venue: Venue, note: NewDishes): void {
  localStore.writeJson(keyOf(venue), note);
  changes.notify();
}

export function useNewDishes(venue: Venue): NewDishes {
  // Subscribe to the text, because each read creates a new record.
  useSyncExternalStore(changes.subscribe, () => localStore.read(keyOf(venue)));
  return read(venue);
}

/** Finds the expected dishes by their names, which staff can change from then on. Drops dishes that are on sale. */
export function findNewDishes(venue: Venue, priceList: readonly Dish[]): void {
  const { ids, expected, before } = read(venue);
  const found = priceList.filter(({ id, name }) => !before.includes(id) && expected.includes(name.trim()));
  const onSale = new Set(priceList.filter(({ available }) => available !== false).map(({ id }) => id));
  write(venue, {
    ids: [...ids, ...found.map(({ id }) => id)].filter((id) => !onSale.has(id)),
    expected: expected.filter((name) => !found.some((dish) => dish.name.trim() === name)),
    before,
  });
}

/** Called before the dishes are sent, because the answers may be lost, or the page reloaded. */
export function expectNewDishes(
  venue: Venue,
  proposed: readonly Pick<Dish, 'name'>[],
  priceList: readonly Dish[],
): void {
  findNewDishes(venue, priceList);
  write(venue, {
    ids: read(venue).ids,
    expected: proposed.map(({ name }) => name.trim()),
    before: priceList.map(({ id }) => id),
  });
}
