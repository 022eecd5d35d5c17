/*
 * Checks how a raw menu is turned into categories for display, and how the form and the cart
 * become a request.
 */
import { expect, it } from 'vitest';
import { readTakeawayMenu, takeawayOrderRequest } from './takeawayModel';

it('a category shows its own dishes, then those of its parts; an empty one is not there', () => {
  // The price is a string here and is expected back as the number 8.5.
  const dish = (id: number) => ({ id, name: `Piatto ${id}`, price: '8.5' });
  const menu = readTakeawayMenu([
    { categoryId: 1, dishes: [dish(1)], subcategories: [{ dishes: [dish(2)] }, {}] },
    { categoryId: 2, name: 'Vuota' },
  ]);
  expect(menu).toEqual([
    { id: 1, name: '', dishes: [1, 2].map((id) => ({ id, name: `Piatto ${id}`, price: 8.5 })) },
  ]);
  // Input that is not a list gives an empty menu instead of an error.
  expect(readTakeawayMenu('niente')).toEqual([]);
});

it.each([
  [true, 'io@posta.example'],
  [false, null],
])('the address goes along only where it was asked for (%s)', (fiscalEnabled, customerEmail) => {
  // The same filled-in address is used in both cases, so only `fiscalEnabled` can make it null.
  const form = { name: ' Ada ', phone: ' ', email: 'io@posta.example', notes: '', requestedTime: '' };
  const cart = [{ key: '1', dishId: 1, dishName: 'Margherita', price: 8.1, quantity: 3 }];
  expect(takeawayOrderRequest({ ...form, allergens: ['LATTE'] }, cart, { fiscalEnabled })).toEqual({
    customerName: 'Ada',
    customerPhone: null,
    customerEmail,
    customerNotes: null,
    customerAllergens: ['LATTE'],
    requestedTime: null,
    items: [{ dishId: 1, quantity: 3 }],
  });
});
