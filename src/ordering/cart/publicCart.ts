import { eurosToCents } from '../../core/text/money';
import { cartLineKey } from '../../menu/modifiers/modifierChoices';
import type { ChosenOption } from '../../menu/modifiers/modifiersModel';
import type { AllergenFacts } from '../dishes/allergenFilter';
import { normaliseSelections, unitPriceWithOptions, validatePublicChoices } from './publicChoices';
import type { PublicOptionGroup } from './publicOptions';
import type { PublicDish, PublicMenuCategory } from '../publicVenueModel';

/** What a guest wants to order. Every change gives a new cart. */

export interface CartLine {
  /** Equal dishes with equal options share a line. */
  key: string;
  dishId: number;
  dishName: string;
  /** One unit with its options, in euros. */
  price: number;
  quantity: number;
  modifiers?: ChosenOption[];
  /** The options in words. */
  modifiersLabel?: string;
  /** The dish and its chosen options as the menu declares them now. */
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

/** Takes a unit from the line of the dish that was added last. */
export function removeOneOfDish(cart: Cart, dishId: number): CartLine[] {
  const last = cart.findLast((line) => line.dishId === dishId);
  return last ? decrementCartLine(cart, last.key) : [...cart];
}

export const cartUnits = (cart: Cart) => cart.reduce((sum, { quantity }) => sum + quantity, 0);

export const cartDishQuantity = (cart: Cart, dishId: number) =>
  cartUnits(cart.filter((line) => line.dishId === dishId));

/** In euros, exact to the cent: each unit is rounded before it is multiplied. */
export const cartTotal = (cart: Cart) =>
  cart.reduce((cents, { price, quantity }) => cents + eurosToCents(price) * quantity, 0) / 100;

/** The cart with the names, prices and allergens that the menu shows now. What is no longer on it stays as it was. */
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

/** The cart as the server reads it. */
export const cartOrderLines = (cart: Cart): OrderLine[] =>
  cart.map(({ dishId, quantity, modifiers }) =>
    modifiers
      ? { dishId, quantity, modifiers: modifiers.map((chosen) => ({ ...chosen })) }
      : { dishId, quantity },
  );
