import { expect, it } from 'vitest';
import { takeawayOrderRequest } from './takeawayOrderModel';

it('what was left blank travels as null', () => {
  const form = { name: ' Ada ', phone: ' ', email: ' io@posta.example', notes: '', requestedTime: '' };
  const cart = [{ key: '1', dishId: 1, dishName: 'Margherita', price: 8.1, quantity: 3 }];
  expect(takeawayOrderRequest({ ...form, allergens: ['LATTE'] }, cart)).toEqual({
    customerName: 'Ada',
    customerPhone: null,
    customerEmail: 'io@posta.example',
    customerNotes: null,
    customerAllergens: ['LATTE'],
    requestedTime: null,
    items: [{ dishId: 1, quantity: 3 }],
  });
});
