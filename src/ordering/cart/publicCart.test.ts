/*
 * Checks the cart functions by folding items into an empty cart and comparing the lines that
 * result. The items differ in their dish or options, which shows when lines merge, which line a
 * removal reaches, how the total is rounded and what a menu can change. The tests share no state,
 * since each change returns a new cart.
 */
import { expect, test } from 'vitest';
import {
  addCartLine,
  cartOrderLines,
  cartTotal,
  publicCartLineKey,
  removeOneOfDish,
  refreshCart,
  type Cart,
} from './publicCart';

const pizza = { dishId: 12, dishName: 'Margherita', price: 1.116 };
const withOptions = (...chosen: [id: number, quantity: number][]) => ({
  ...pizza,
  modifiers: chosen.map(([modifierId, quantity]) => ({ modifierId, quantity })),
  modifiersLabel: 'con qualcosa',
});

test('equal dishes with equal options share a line, in whatever order the options were chosen', () => {
  const items = [pizza, pizza, withOptions([7, 1], [3, 2]), withOptions([3, 2], [7, 1]), withOptions([7, 1])];
  const cart = items.reduce<Cart>(addCartLine, []);
  expect(cart.map(({ key, quantity }) => [key, quantity])).toEqual([
    ['12', 2],
    ['12|3x2,7x1', 2],
    ['12|7x1', 1],
  ]);
  // A line without options leaves out `modifiers` altogether, so the order holds just the dish and
  // its quantity.
  expect(cartOrderLines(cart)[0]).toEqual({ dishId: 12, quantity: 2 });
  expect(
    publicCartLineKey(12, [
      { modifierId: 7, quantity: 1 },
      { modifierId: 7, quantity: 1.8 },
    ]),
  ).toBe('12|7x2');
});

test('removes a dish from the line that was added last', () => {
  const cart = [pizza, withOptions([7, 1]), withOptions([7, 1])].reduce<Cart>(addCartLine, []);
  const once = removeOneOfDish(cart, 12);
  expect(once.map(({ quantity }) => quantity)).toEqual([1, 1]);
  expect(removeOneOfDish(once, 12).map(({ key }) => key)).toEqual(['12']);
});

test('the total is exact to the cent', () => {
  // 1.116 is rounded to 112 cents and 3 × 112 = 336. Rounding only the sum would turn 3.348 into
  // 3.35.
  expect(cartTotal([{ key: '12', ...pizza, quantity: 3 }])).toBe(3.36);
});

test('updates prices from the menu, and keeps those of dishes that are no longer on it', () => {
  const cart = [pizza, { ...pizza, dishId: 5 }].reduce<Cart>(addCartLine, []);
  const menu = [{ id: 1, name: 'Pizze', dishes: [{ id: 12, name: 'Margherita', price: 9 }] }];
  expect(refreshCart(cart, menu, () => undefined).map(({ price }) => price)).toEqual([9, 1.116]);
});
