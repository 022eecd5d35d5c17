import { expect, it } from 'vitest';
import { takeawayOrderRequest } from './takeawayOrderModel';

it.each([
  [true, 'io@posta.example'],
  [false, null],
])('the address goes along only where it was asked for (%s)', (fiscalEnabled, customerEmail) => {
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
