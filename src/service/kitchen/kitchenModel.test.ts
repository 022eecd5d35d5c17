/*
 * Pins down how groupOrdersByTable filters, groups and sorts, and where the calendar day and the
 * service differ.
 */
import { expect, it } from 'vitest';
import { groupOrdersByTable, isOfThisService } from './kitchenModel';
import type { Order } from '../orders/ordersModel';

/**
 * The extra fields are spread last, so they can replace any default, such as the status.
 */
const order = (id: number, tableNumber: number | null, createdAt: string, fields: Partial<Order> = {}) =>
  ({
    id,
    tableNumber,
    createdAt,
    status: 'PENDING',
    items: [],
    total: 0,
    orderType: 'TABLE',
    ...fields,
  }) as Order;
const line = (kdsStation: string) => ({ dishId: 1, dishName: '', dishPrice: 1, quantity: 1, kdsStation });

const grouped = (orders: Order[], options?: Parameters<typeof groupOrdersByTable>[1]) =>
  groupOrdersByTable(orders, options).map((table) => [table.tableNumber, table.orders.map(({ id }) => id)]);

it('sorts tables by number and their courses by age, with orders without a table first', () => {
  const orders = [
    order(4, 10, '2026-03-05T20:10'),
    order(3, 2, '2026-03-05T20:05'),
    order(2, 2, '2026-03-05T20:00'),
    order(1, null, '2026-03-05T19:00'),
    order(5, 2, '2026-03-05T18:00', { status: 'TABLE_CLEARED' }),
  ];
  // Order 5 is left out because its table was cleared. The group without a table sorts as 0, and
  // so comes before table 2. No time is passed, because the date matters here only for delivered
  // orders without a table.
  expect(grouped(orders)).toEqual([
    [null, [1]],
    [2, [2, 3]],
    [10, [4]],
  ]);
});

it('a station sees all dishes of its orders', () => {
  const mixed = order(1, 1, '2026-03-05T20:00', { items: [line('Bar'), line('Cucina calda')] });
  const other = order(2, 2, '2026-03-05T20:00', { items: [line('Dessert')] });
  expect(groupOrdersByTable([mixed, other], { stationFilter: 'Bar' })).toEqual([
    { tableNumber: 1, orders: [mixed] },
  ]);
});

it('"only today" starts at midnight, but the service lasts until the morning', () => {
  const orders = [order(1, 1, '2026-03-05T23:59'), order(2, 2, '2026-03-06T00:00')];
  expect(grouped(orders, { onlyToday: true, now: new Date('2026-03-06T00:30') })).toEqual([[2, [2]]]);
  const ofService = (now: string) => orders.filter((each) => isOfThisService(each, new Date(now))).length;
  // At 00:30 order 1 is 31 minutes old and still counts, although it is from the day before. At
  // 06:00 it is 6 hours and 1 minute old and drops out, while order 2 stays because it is from the
  // same day.
  expect([ofService('2026-03-06T00:30'), ofService('2026-03-06T06:00')]).toEqual([2, 1]);
});
