/*
 * Checks the pure rules for orders: status steps, labels, titles, costs and waiting times. Each
 * case passes literal values straight to the functions and compares the result, and the time is
 * passed in as well, so neither a server nor the real clock is involved.
 */
import { expect, it } from 'vitest';
import { chargeBesideDishes, orderItemModifiers, orderNoticeTitle, pendingCount } from './ordersModel';
import { nextOrderStatus, orderStatusLabel, previousOrderStatus, tableStatusLabel } from './orderStatus';
import { formatWaitTime, minutesSince, waitsTooLong, waitUrgency } from './waitingTimes';

// `GUEST_FINISHED` is only shown, not a step, so its index is -1. Without the check for that, the
// next status would be the one at index 0, `PENDING`.
it.each([
  ['PENDING', null, 'CONFIRMED'],
  ['READY', 'CONFIRMED', 'DELIVERED'],
  ['DELIVERED', 'READY', null],
  ['TABLE_CLEARED', 'DELIVERED', null],
  ['GUEST_FINISHED', null, null],
])('the status before %s is %s, and the next one is %s', (status, back, forward) => {
  expect([previousOrderStatus(status), nextOrderStatus(status)]).toEqual([back, forward]);
});

// "constructor" exists on every plain object, so a lookup that didn't test for own keys would
// return a function instead of the text.
it('every status has a label, even if it is missing or unknown', () => {
  expect([undefined, 'READY', 'GUEST_FINISHED', 'FOO', 'constructor'].map(orderStatusLabel)).toEqual([
    '—',
    'Pronto da servire',
    'Ha finito di mangiare',
    'FOO',
    'constructor',
  ]);
  expect(tableStatusLabel(null)).toBe('Disponibile');
});

// A missing option quantity counts as 1, so two units give ×2. A line quantity of 0 is treated as
// one unit, and removals never show a count.
it('options are multiplied by the units of the line', () => {
  const modifiers = [
    { action: 'REMOVE' as const, name: 'cipolla', quantity: 1 },
    { action: 'ADD' as const, name: 'bufala', quantity: 1 },
    { action: 'ADD' as const, name: 'olive' },
  ];
  expect(orderItemModifiers({ quantity: 2, modifiers })).toEqual(['SENZA cipolla', '×2 bufala', '×2 olive']);
  expect(orderItemModifiers({ quantity: 0, modifiers })).toEqual(['SENZA cipolla', 'bufala', 'olive']);
});

// The rows fix the precedence: kiosk before table, and table before order type. The type is
// matched in any letter case.
it.each([
  [{ isKiosk: true, kioskQueueNumber: 7, tableNumber: 3 }, 'Kiosk #7'],
  [{ isKiosk: true }, 'Kiosk'],
  [{ tableNumber: 12, orderType: 'TAKEAWAY' }, 'Tavolo 12'],
  [{ tableNumber: null, orderType: 'delivery' }, 'Consegna a domicilio'],
  [{ orderType: 'ASPORTO' }, 'Asporto'],
  [{}, 'Nuovo ordine'],
])('the order %j is announced as %s', (order, title) => {
  expect(orderNoticeTitle(order)).toBe(title);
});

// A numeric `count` wins even if it is NaN, which then gives null instead of falling back to
// `pendingCount`. A count sent as text does fall back.
it.each([
  [{ count: 4 }, 4],
  [{ count: '4', pendingCount: 2 }, 2],
  [{ count: NaN, pendingCount: 2 }, null],
  [7, null],
  [undefined, null],
])('reads the pending count of %j as %s', (answer, count) => {
  expect(pendingCount(answer)).toBe(count);
});

it('waiting times are counted in full minutes, and highlighted from their limits on', () => {
  const now = Date.parse('2026-03-05T20:00:00Z');
  const waited = (seconds: number) => minutesSince(new Date(now - seconds * 1000), now);
  // A start in the future, or one that can't be parsed, counts as no wait.
  expect([waited(59.9), waited(61), waited(-600), minutesSince('mai', now)]).toEqual([0, 1, 0, 0]);
  expect([9, 10, 14, 15].map(waitUrgency)).toEqual([null, 'warn', 'warn', 'urgent']);
  expect([0, 59, 60, 135].map(formatWaitTime)).toEqual(['0min', '59min', '1h 0min', '2h 15min']);
  // `READY` has the limit of 4 minutes, while `DELIVERED` has none that 999 minutes would reach.
  expect(waitsTooLong('READY', 4) && !waitsTooLong('READY', 3) && !waitsTooLong('DELIVERED', 999)).toBe(true);
});

it.each([
  ['the cover charge', { total: 24 }, { label: 'Coperto', cents: 500 }],
  ['the delivery fee', { total: 21.5, orderType: 'DELIVERY' }, { label: 'Consegna', cents: 250 }],
  ['nothing', { total: 19 }, undefined],
  ['nothing for all you can eat', { total: 30, ayceMode: true }, undefined],
] as const)('on top of the dishes, an order lists %s', (_what, fields, charge) => {
  // The dishes cost 2 × 9.50 = 19 €, so a total of 24 leaves 500 cents and 21.5 leaves 250. The
  // last row would leave 1100, but all you can eat lists no charge.
  const items = [{ dishId: 1, dishName: 'Alici', dishPrice: 9.5, quantity: 2 }];
  // `fields` is spread last, so that a row can replace the default order type.
  expect(chargeBesideDishes({ orderType: 'TABLE', items, ...fields })).toEqual(charge);
});
