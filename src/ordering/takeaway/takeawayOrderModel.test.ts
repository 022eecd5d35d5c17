import { expect, it } from 'vitest';
import { isOfEarlierDay, soonestLater, takeawayOrderRequest } from './takeawayOrderModel';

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

it.each([
  ['14:05', '14:30 19:00 19:15', undefined],
  ['14:15', '19:00 19:15', '19:00'],
  ['18:20', '19:00* 19:15 19:30', '19:15'],
  ['18:30', '19:00 19:15', undefined],
  ['22:00', '22:30', undefined],
])('at %s, with the times %s, "as soon as possible" is %s', (now, times, later) => {
  const instant = (time: string) => `2026-03-05T${time.slice(0, 5)}:00Z`;
  const slots = times
    .split(' ')
    .map((time) => ({ time: time.slice(0, 5), dateTime: instant(time), full: time.endsWith('*') }));
  expect(soonestLater(slots, Date.parse(instant(now)))?.time).toBe(later);
});

it.each([
  ['2026-03-04T18:30:00Z', true],
  ['2026-03-05T18:30:00Z', false],
  // 19:30 without a zone, on a phone that is still set to New York.
  ['2026-03-05T19:30:00-05:00', false],
  ['19:30', false],
  ['', false],
])('on 5 March the chosen time %s is of an earlier day: %s', (time, isOver) => {
  expect(isOfEarlierDay(time, '2026-03-05')).toBe(isOver);
});
