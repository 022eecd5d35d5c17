import { eurosToCents } from '../../core/text/money';
import type { Dish } from '../../menu/dishes/dishesModel';
import { cartLineKey, type ChosenOption } from '../../menu/modifiers/modifiersModel';

/** The cart of an order that staff take at a table. */

export interface ManualCartLine {
  /** Identifies the dish with its options. Equal ones share a line. */
  key: string;
  dish: Dish;
  quantity: number;
  modifiers: ChosenOption[];
  /** The options as the kitchen reads them. */
  labels: string[];
  /** The price of one unit with its options, in euros. */
  unitPrice: number;
  note?: string;
}

export type ManualCart = readonly ManualCartLine[];

export interface DishChoice {
  modifiers: ChosenOption[];
  labels: string[];
  /** The price per unit, in euros. */
  surcharge: number;
}

/** Shown when the cart was changed after a lost answer: the first order may have arrived, too. */
export const LOOK_AT_THE_TABLE =
  'Prima di inviare altri piatti guarda gli ordini del tavolo, o in cucina li preparano due volte.';

const AS_IT_IS: DishChoice = { modifiers: [], labels: [], surcharge: 0 };

export function addToManualCart(cart: ManualCart, dish: Dish, choice = AS_IT_IS): ManualCart {
  const { modifiers, labels, surcharge } = choice;
  const key = cartLineKey(dish.id, modifiers);
  if (cart.some((line) => line.key === key)) return changeManualCartQuantity(cart, key, 1);
  const unitPrice = eurosToCents(dish.price + surcharge) / 100;
  return [...cart, { key, dish, quantity: 1, modifiers, labels, unitPrice }];
}

export const changeManualCartQuantity = (cart: ManualCart, key: string, change: number): ManualCart =>
  cart
    .map((line) => (line.key === key ? { ...line, quantity: line.quantity + change } : line))
    .filter(({ quantity }) => quantity > 0);

export const manualCartTotal = (cart: ManualCart): number =>
  cart.reduce((cents, { unitPrice, quantity }) => cents + eurosToCents(unitPrice) * quantity, 0) / 100;

export const manualCartItems = (cart: ManualCart) =>
  cart.map(({ dish, quantity, modifiers, note }) => ({
    dishId: dish.id,
    quantity,
    ...(note?.trim() && { note: note.trim() }),
    ...(modifiers.length > 0 && { modifiers }),
  }));
