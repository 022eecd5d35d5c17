/*
 * Checks that equal lines merge, that totals and order items come out right, and that a line
 * without units is dropped. Each test builds its own cart by passing the result of one call to the
 * next.
 */
import { expect, test } from 'vitest';
import type { Dish } from '../../menu/dishes/dishesModel';
import { addToManualCart, changeManualCartQuantity, manualCartItems, manualCartTotal } from './manualCart';

/**
 * The cast allows a partial dish: the cart reads only its id and price.
 */
const dish = (id: number, price: number) => ({ id, price, name: `Piatto ${id}` }) as Dish;
const pizza = dish(1, 7.9);
/**
 * Labels and surcharge stay the same for whatever modifiers are given, so only the modifiers can
 * keep two such lines apart.
 */
const withOptions = (...modifiers: [number, number][]) => ({
  modifiers: modifiers.map(([modifierId, quantity]) => ({ modifierId, quantity })),
  labels: ['×2 bufala'],
  surcharge: 1.5,
});

test('equal dishes with equal options share a line, in whatever order the options were chosen', () => {
  let cart = addToManualCart([], pizza);
  cart = addToManualCart(cart, pizza);
  cart = addToManualCart(cart, pizza, withOptions([7, 1], [3, 2]));
  cart = addToManualCart(cart, pizza, withOptions([3, 2], [7, 1]));
  cart = addToManualCart(cart, pizza, withOptions([3, 2]));

  expect(cart.map(({ quantity, unitPrice }) => [quantity, unitPrice])).toEqual([
    [2, 7.9],
    [2, 9.4],
    [1, 9.4],
  ]);
  // In cents: 2 × 790 + 2 × 940 + 940 = 4400.
  expect(manualCartTotal(cart)).toBe(44);
  // The merged line keeps the modifiers in the order of its first addition, 7 before 3.
  expect(manualCartItems(cart).slice(0, 2)).toEqual([
    { dishId: 1, quantity: 2 },
    {
      dishId: 1,
      quantity: 2,
      modifiers: [
        { modifierId: 7, quantity: 1 },
        { modifierId: 3, quantity: 2 },
      ],
    },
  ]);
});

test('a line disappears with its last unit', () => {
  const cart = addToManualCart(addToManualCart([], pizza), dish(2, 0.1));
  // Without options the key is just the dish id as text.
  expect(changeManualCartQuantity(cart, '1', -1).map(({ key }) => key)).toEqual(['2']);
});
