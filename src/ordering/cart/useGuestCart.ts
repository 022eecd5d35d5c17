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

/** The result of the option picker. */
export interface DishChoice {
  selections: ChosenOption[];
  /** In euros. */
  unitPrice: number;
  label: string;
}

const noLimit = (_dish: PublicDish): number | null => null;

/**
 * The carts by place, kept until the page is reloaded, so that guests who leave to sign in for their points find their
 * dishes again. If an order was still being sent when they left, it also empties the cart that they come back to.
 */
const carts = draftsInMemory as Map<string | symbol, Cart>;
const cartChanged = new Listeners();
const NO_LINES: Cart = [];

/**
 * Provides the guest's cart, with the menu's current prices and limits. Asks for options before adding a dish. `place`
 * says where the guest orders. On a shared device, it is a new symbol for each guest, so that no cart is kept.
 */
export function useGuestCart(
  menu: readonly PublicMenuCategory[],
  { groupsOf, askGroupsOf, isRead }: DishOptions,
  place: string | symbol,
  limitOf = noLimit,
) {
  const read = () => carts.get(place) ?? NO_LINES;
  const lines = useSyncExternalStore(cartChanged.subscribe, read);
  // Keeps the allergens with each dish, because guests may set their filter while they look at another menu.
  function setLines(next: (cart: Cart) => Cart): void {
    carts.set(place, refreshCart(next(read()), menu, groupsOf));
    cartChanged.notify();
  }
  const [gone, setGone] = useState<readonly string[]>([]);
  const [asked, setAsked] = useState<readonly number[]>([]);
  const [picking, setPicking] = useState<{ dish: PublicDish; groups: PublicOptionGroup[] }>();

  // Checks the limit against the newest cart, otherwise quick taps could exceed it.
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

  // Adds dishes tapped while the app was loading. Before the first paint, because guests have seen them in the cart.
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
  // A dish that had sold out may be available again.
  const soldOut = lines.filter(
    (line) => (gone.includes(line.key) && !onMenu.has(line.dishId)) || hasGoneOption(line),
  );
  const isSoldOut = (key: string) => soldOut.some((line) => line.key === key);

  return {
    lines: refreshCart(lines, menu, groupsOf),
    limitOf,
    add,
    /** True if the dish was tapped before its options were loaded, so that it isn't known yet whether it has any. */
    isAsked: ({ id }: PublicDish) => asked.includes(id),
    picking,
    stopPicking: () => setPicking(undefined),
    confirmPicking(choice: DishChoice): void {
      if (picking) put(picking.dish, choice);
      setPicking(undefined);
    },
    removeDish: (dish: PublicDish) => setLines((cart) => removeOneOfDish(cart, dish.id)),
    /**
     * Removes one unit, or the whole line if it has sold out. Never removes only an option: without its gluten-free
     * dough, a dish could harm the guest.
     */
    removeLine: (key: string) =>
      setLines((cart) =>
        isSoldOut(key) ? cart.filter((line) => line.key !== key) : decrementCartLine(cart, key),
      ),
    /** The lines that the venue can't serve any more. */
    soldOut,
    /** If there is only one menu, simply pass all lines: those that are still on it don't count as sold out. */
    markSoldOut: (found: Cart) => setGone((keys) => [...keys, ...found.map(({ key }) => key)]),
    empty(): void {
      setLines(() => NO_LINES);
      setGone([]);
    },
  };
}

export type GuestCart = ReturnType<typeof useGuestCart>;
