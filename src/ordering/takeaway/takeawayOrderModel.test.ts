/*
 * Checks the request that is built from the form, and the rule that drops a pickup time left over
 * from an earlier day.
 */
import { expect, it } from 'vitest';
import { isOfEarlierDay, takeawayOrderRequest } from './takeawayOrderModel';

it('sends empty fields as null', () => {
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

// In the New York case, 19:30 at -05:00 is 01:30 on 6 March in Rome. That is later than 5 March,
// so the time is kept. "19:30" and the empty string don't parse as dates and give false.
it.each([
  ['2026-03-04T18:30:00Z', true],
  ['2026-03-05T18:30:00Z', false],
  // 19:30 without a time zone, on a phone that is still set to New York.
  ['2026-03-05T19:30:00-05:00', false],
  ['19:30', false],
  ['', false],
])('on 5 March, the chosen time "%s" is from an earlier day: %s', (time, isOver) => {
  expect(isOfEarlierDay(time, '2026-03-05')).toBe(isOver);
});
