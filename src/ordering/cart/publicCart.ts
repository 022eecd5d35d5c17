import { eurosToCents } from '../../core/text/money';
import { cartLineKey, type ChosenOption } from '../../menu/modifiers/modifiersModel';
import type { AllergenFacts } from '../dishes/allergenFilter';
import { normaliseSelections, unitPriceWithOptions, validatePublicChoices } from './publicChoices';
import type { PublicOptionGroup } from './publicOptions';
import type { PublicDish, PublicMenuCategory } from '../publicVenueModel';

/** The guest's cart. Every change returns a new one. */

export interface CartLine {
  /** The same for equal dishes with equal options, which share a line. */
  key: string;
  dishId: number;
  dishName: string;
  /** The price of one unit with its options, in euros. */
  price: number;
  quantity: number;
  modifiers?: ChosenOption[];
  /** The options as text. */
  modifiersLabel?: string;
  /** The dish and its chosen options, with the allergens that the menu declares now. */
  parts?: AllergenFacts[];
}

export type Cart = readonly CartLine[];

export const publicCartLineKey = (dishId: number, options: readonly ChosenOption[] = []) =>
  cartLineKey(dishId, normaliseSelections(options));

const changeQuantity = (cart: Cart, key: string, step: 1 | -1): CartLine[] =>
  cart
    .map((line) => (line.key === key ? { ...line, quantity: line.quantity + step } : line))
    .filter(({ quantity }) => quantity > 0);

export function addCartLine(cart: Cart, item: Omit<CartLine, 'key' | 'quantity'>): CartLine[] {
  const { dishId, dishName, price, modifiersLabel } = item;
  const modifiers = normaliseSelections(item.modifiers ?? []);
  const key = publicCartLineKey(dishId, modifiers);
  if (cart.some((line) => line.key === key)) return changeQuantity(cart, key, 1);
  const line = { key, dishId, dishName, price, quantity: 1 };
  return [...cart, modifiers.length > 0 ? { ...line, modifiers, modifiersLabel } : line];
}

export const decrementCartLine = (cart: Cart, key: string) => changeQuantity(cart, key, -1);

/** Removes one unit from the line that was added last for the dish. */
export function removeOneOfDish(cart: Cart, dishId: number): CartLine[] {
  const last = cart.findLast((line) => line.dishId === dishId);
  return last ? decrementCartLine(cart, last.key) : [...cart];
}

export const cartUnits = (cart: Cart) => cart.reduce((sum, { quantity }) => sum + quantity, 0);

export const cartDishQuantity = (cart: Cart, dishId: number) =>
  cartUnits(cart.filter((line) => line.dishId === dishId));

/** Returns the total in euros. Each unit is rounded before it is multiplied, so that the total is exact to the cent. */
export const cartTotal = (cart: Cart) =>
  cart.reduce((cents, { price, quantity }) => cents + eurosToCents(price) * quantity, 0) / 100;

/** Updates names, prices and allergens from the menu. Dishes that are no longer on it stay as they were. */
export const refreshCart = (
  cart: Cart,
  categories: readonly PublicMenuCategory[],
  groupsOf: (dish: PublicDish) => readonly PublicOptionGroup[] | undefined,
): Cart =>
  cart.map((line) => {
    const matches = ({ id }: PublicDish) => id === line.dishId;
    const dish = categories.find(({ dishes }) => dishes.some(matches))?.dishes.find(matches);
    if (!dish) return line;
    const { unitDeltaCents, lines } = validatePublicChoices(groupsOf(dish) ?? [], line.modifiers ?? []);
    return {
      ...line,
      dishName: dish.name,
      price: unitPriceWithOptions(dish.price, unitDeltaCents),
      parts: [dish, ...lines.map(({ option }) => option)],
    };
  });

export interface OrderLine {
  dishId: number;
  quantity: number;
  modifiers?: ChosenOption[];
}

/** Returns the cart in the server's format. */
export const cartOrderLines = (cart: Cart): OrderLine[] =>
  cart.map(({ dishId, quantity, modifiers }) =>
    modifiers
      ? { dishId, quantity, modifiers: modifiers.map((chosen) => ({ ...chosen })) }
      : { dishId, quantity },
  );
