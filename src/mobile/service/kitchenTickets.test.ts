/*
 * Checks which tickets a kitchen station gets, in what order and with what labels, and how a
 * status change that is still queued already shows on them. The orders come from one small factory
 * and go through plain functions that take the time as an argument, so no clock has to be faked.
 */
import { expect, it } from 'vitest';
import type { Order } from '../../service/orders/ordersModel';
import type { KdsStation } from '../../menu/categories/kitchenStations';
import { isLongServed } from '../../service/kitchen/kitchenModel';
import type { OrderStatus } from '../../service/orders/orderStatus';
import type { OutboxAction } from '../outbox/outboxModel';
import { kitchenTickets, queuedStepLabel, ticketsOfNoStation } from './kitchenTickets';
import { orderStatusOutboxKey, withQueuedSteps } from './orderOutbox';

const NOW = new Date('2026-03-05T21:00:00').getTime();

/**
 * A lower id means an older order: id 1 was created 99 minutes before NOW, id 4 only 96. The
 * expected order of tickets relies on this.
 */
const order = (id: number, tableNumber: number | null, status: OrderStatus, station = 'Bar'): Order => {
  const createdAt = new Date(NOW - (100 - id) * 60_000).toISOString();
  const items = [{ dishId: 1, dishName: 'Spritz', dishPrice: 5, quantity: 1, kdsStation: station }];
  return { id, tableNumber, status, createdAt, items, total: 5, orderType: 'TAKEAWAY' };
};

it('the oldest order comes first, and keeps its place when it is served', () => {
  // The newest comes first here, so the tickets are only right if they get sorted. Orders 1, 2 and
  // 4 of table 2 become courses 1, 2 and 3, while order 3 has no table and starts at 1.
  const orders = [
    order(4, 2, 'PENDING'),
    order(3, null, 'READY'),
    order(2, 2, 'CONFIRMED'),
    order(1, 2, 'DELIVERED'),
  ];
  const shown = kitchenTickets(orders, undefined, NOW).map((ticket) => [ticket.order.id, ticket.course]);
  expect(shown).toEqual([
    [1, 1],
    [2, 2],
    [3, 1],
    [4, 3],
  ]);
});

it.each([
  ['DELIVERED', 11, true],
  ['DELIVERED', 1, false],
  ['READY', 60, false],
] as const)('an old order that has been %s for %i minutes is collapsed: %s', (status, minutes, isPutAway) => {
  const updatedAt = new Date(NOW - minutes * 60_000).toISOString();
  expect(isLongServed({ ...order(1, 2, status), updatedAt }, NOW)).toBe(isPutAway);
});

it('a cook at a station is warned about dishes without a station, until they are cooked', () => {
  const orders = [order(1, 2, 'CONFIRMED'), order(2, 3, 'CONFIRMED', ''), order(3, 4, 'READY', '')];
  // A pizza without a station, together with a drink.
  const items = orders.slice(0, 2).flatMap((each) => each.items);
  // The Bar gets this ticket anyway because of the drink, so only Dessert is warned about it.
  orders.push({ ...order(4, 5, 'PENDING'), items });
  const toldAt = (station: KdsStation) =>
    ticketsOfNoStation(orders, station, NOW).map((ticket) => ticket.order.id);
  expect(toldAt('Dessert')).toEqual([2, 4]);
  expect(toldAt('Bar')).toEqual([2]);
});

it('a ticket shows a queued step as if it was already done', () => {
  const orders = [order(1, 2, 'CONFIRMED'), order(2, 3, 'CONFIRMED')];
  const step = { key: orderStatusOutboxKey(2), seen: { target: 'READY' } } as OutboxAction;
  const shown = withQueuedSteps(orders, [step]);
  expect(shown.map(({ status }) => status)).toEqual(['CONFIRMED', 'READY']);
  // An order without a queued step must stay the same object, not become a copy.
  expect(shown[0]).toBe(orders[0]);
});

it('a queued step is named after its table, or after the kind of order', () => {
  expect(queuedStepLabel(order(1, 4, 'CONFIRMED'), 'READY')).toBe('PRONTO — tavolo 4');
  expect(queuedStepLabel(order(1, null, 'READY'), 'DELIVERED')).toBe('SERVITO — Asporto');
});
