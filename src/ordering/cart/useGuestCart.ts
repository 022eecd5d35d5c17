import { useLayoutEffect, useState, useSyncExternalStore } from 'react';
import { Listeners } from '../../core/listeners';
import { draftsInMemory } from '../../core/session/drafts';
import type { ChosenOption } from '../../menu/modifiers/modifiersModel';
import { takeFirstOrder } from '../firstReads';
import type { PublicDish, PublicMenuCategory } from '../publicVenueModel';
import type { DishOptions } from '../dishes/useDishOptions';
import {
  addCartLine,
  cartDishQuantity,
  decrementCartLine,
  removeOneOfDish,
  refreshCart,
  type Cart,
  type CartLine,
} from './publicCart';
import type { PublicOptionGroup } from './publicOptions';

/** What the option picker gives back. */
export interface DishChoice {
  selections: ChosenOption[];
  /** In euros. */
  unitPrice: number;
  label: string;
}

const noLimit = (_dish: PublicDish): number | null => null;

/**
 * By place, until the next reload: a guest who leaves the page to sign in for his points finds his dishes again. An
 * order that was still on its way when he left empties the cart of the page to which he has come back.
 */
const carts = draftsInMemory as Map<string | symbol, Cart>;
const cartChanged = new Listeners();
const NO_LINES: Cart = [];

/**
 * The guest's cart, at the prices of the menu that he sees and within what he may order. A dish with options asks
 * for them first. `place` names where he orders from. On a device that he shares it is a symbol of
 * his own: there nothing outlives the page.
 */
export function useGuestCart(
  menu: readonly PublicMenuCategory[],
  { groupsOf, askGroupsOf, isRead }: DishOptions,
  place: string | symbol,
  limitOf = noLimit,
) {
  const read = () => carts.get(place) ?? NO_LINES;
  const lines = useSyncExternalStore(cartChanged.subscribe, read);
  // A dish is kept with its allergens: the guest may name his own while he looks at another menu.
  function setLines(next: (cart: Cart) => Cart): void {
    carts.set(place, refreshCart(next(read()), menu, groupsOf));
    cartChanged.notify();
  }
  const [gone, setGone] = useState<readonly string[]>([]);
  const [asked, setAsked] = useState<readonly number[]>([]);
  const [picking, setPicking] = useState<{ dish: PublicDish; groups: PublicOptionGroup[] }>();

  // The limit is looked at once more in the newest cart: quick taps don't get past it.
  const put = (dish: PublicDish, choice?: DishChoice) =>
    setLines((cart) =>
      cartDishQuantity(cart, dish.id) >= (limitOf(dish) ?? Infinity)
        ? cart
        : addCartLine(cart, {
            dishId: dish.id,
            dishName: dish.name,
            price: choice?.unitPrice ?? dish.price,
            modifiers: choice?.selections,
            modifiersLabel: choice?.label,
          }),
    );

  async function add(dish: PublicDish): Promise<void> {
    if (!isRead) setAsked((ids) => [...ids, dish.id]);
    const groups = await askGroupsOf(dish);
    setAsked((ids) => ids.filter((id) => id !== dish.id));
    if (groups) setPicking({ dish, groups });
    else put(dish);
  }

  // Before anything is painted: what was tapped while the app was on its way has been in the cart all along.
  useLayoutEffect(() => {
    const first = takeFirstOrder();
    first?.dishes.forEach((dish) => put(dish));
    first?.asked.forEach((dish) => void add(dish));
    // oxlint-disable-next-line react/exhaustive-deps -- once, on arriving
  }, []);

  const onMenu = new Set(menu.flatMap(({ dishes }) => dishes.map(({ id }) => id)));
  const isServed = (groups: readonly PublicOptionGroup[], { modifierId }: ChosenOption) =>
    groups.some(({ options }) => options.some(({ id, available }) => id === modifierId && available));
  function hasGoneOption({ dishId, modifiers = [] }: CartLine): boolean {
    const groups = groupsOf({ id: dishId });
    return groups !== undefined && !modifiers.every((chosen) => isServed(groups, chosen));
  }
  // What had run out may be served again.
  const soldOut = lines.filter(
    (line) => (gone.includes(line.key) && !onMenu.has(line.dishId)) || hasGoneOption(line),
  );
  const isSoldOut = (key: string) => soldOut.some((line) => line.key === key);

  return {
    lines: refreshCart(lines, menu, groupsOf),
    limitOf,
    add,
    /** Was it tapped before the options were read? Then nobody knows yet whether there is something to choose. */
    isAsked: ({ id }: PublicDish) => asked.includes(id),
    picking,
    stopPicking: () => setPicking(undefined),
    confirmPicking(choice: DishChoice): void {
      if (picking) put(picking.dish, choice);
      setPicking(undefined);
    },
    removeDish: (dish: PublicDish) => setLines((cart) => removeOneOfDish(cart, dish.id)),
    /** What has run out goes at once, and never an option alone: the dough without gluten may be an allergy. */
    removeLine: (key: string) =>
      setLines((cart) =>
        isSoldOut(key) ? cart.filter((line) => line.key !== key) : decrementCartLine(cart, key),
      ),
    /** The lines that the venue can't serve any more. */
    soldOut,
    /** Where there is one menu alone, all lines may be named: those that are still on it aren't told. */
    markSoldOut: (found: Cart) => setGone((keys) => [...keys, ...found.map(({ key }) => key)]),
    empty(): void {
      setLines(() => NO_LINES);
      setGone([]);
    },
  };
}

export type GuestCart = ReturnType<typeof useGuestCart>;
