/*
 * Tests how orders are filtered, grouped and counted for the orders page, and when freeing a table
 * gives a warning about money. Most tests share one list of orders and compare ids, in order, so
 * they check the sorting as well. `listOrders` gets a fixed `NOW`, while the last test relies on
 * the learned server time.
 */
import { expect, test } from 'vitest';
import { learnServerTime } from '../../core/http/serverClock';
import {
  countPending,
  listOrders,
  NO_FILTERS,
  tablesOf,
  todayByTable,
  unpaidWarning,
  type OrderFilters,
} from './orderLists';
import type { Order } from './ordersModel';

const NOW = new Date('2026-12-26T20:00:00');

const order = (id: number, tableNumber: number | null, fields: Partial<Order> = {}): Order => ({
  id,
  tableNumber,
  status: 'CONFIRMED',
  createdAt: '2026-12-26T19:00:00',
  items: [],
  total: 10,
  orderType: 'TABLE',
  ...fields,
});

/**
 * Order 3 is from the day before, 6 is a pending kiosk order, and 7 is already cleared. The
 * expected ids below depend on these differences.
 */
const ORDERS = [
  order(1, 10),
  order(2, 2, { status: 'PENDING', menuEventId: 5 }),
  order(3, 10, { createdAt: '2026-12-25T13:00:00' }),
  order(4, null, { orderType: 'TAKEAWAY', status: 'PENDING' }),
  order(5, null, { orderType: 'DELIVERY' }),
  order(6, null, { isKiosk: true, status: 'PENDING' }),
  order(7, 2, { status: 'TABLE_CLEARED' }),
];

/**
 * Turns each list into a string of ids. Filters that aren't given keep their value from
 * `NO_FILTERS`.
 */
function lists(filters: Partial<OrderFilters>) {
  const { listed, tables, cleared } = listOrders(ORDERS, { ...NO_FILTERS, ...filters }, NOW);
  const ids = (some: readonly Order[]) => some.map(({ id }) => id).join(' ');
  return {
    listed: ids(listed),
    tables: tables.map(({ tableNumber, orders }) => `${tableNumber}: ${ids(orders)}`),
    cleared: ids(cleared),
  };
}

// Order 7 is in `listed` and `cleared`, but not under table 2, because it is over. Kiosk order 6
// is in none of the three lists.
test('groups orders by table number, with those without a table at the end', () => {
  expect(lists({})).toEqual({
    listed: '1 2 3 4 5 7',
    tables: ['2: 2', '10: 1 3', 'null: 5'],
    cleared: '7',
  });
});

test('handed-over orders come after the open ones, and are gone on the next day', () => {
  const handedOver = (id: number, orderType: Order['orderType'], updatedAt: string) =>
    order(id, null, { orderType, status: 'DELIVERED', createdAt: updatedAt, updatedAt });
  // Orders 1 and 3 were handed over six days earlier, so they are gone. Order 5 comes before 4
  // because it is still open, although 4 has no requested time and would sort first by time alone.
  const { tables, takeaway, countOf } = listOrders(
    [
      handedOver(1, 'DELIVERY', '2026-12-20T20:00:00'),
      handedOver(2, 'DELIVERY', '2026-12-26T19:00:00'),
      handedOver(3, 'TAKEAWAY', '2026-12-20T20:00:00'),
      handedOver(4, 'TAKEAWAY', '2026-12-26T19:00:00'),
      order(5, null, { orderType: 'TAKEAWAY', requestedTime: '2026-12-26T21:00:00' }),
    ],
    NO_FILTERS,
    NOW,
  );
  expect([...tables.flatMap(({ orders }) => orders), ...takeaway].map(({ id }) => id)).toEqual([2, 5, 4]);
  expect(countOf('DELIVERED')).toBe(2);
});

test.each([
  ['status', { status: 'PENDING' }, '2 4'],
  ['day', { onlyToday: true }, '1 2 4 5 7'],
  ['event', { onlyFromEvent: true }, '2'],
  ['table', { tableNumber: 10 }, '1 3'],
] satisfies [string, Partial<OrderFilters>, string][])('filters the orders by %s', (_, filters, ids) => {
  expect(lists(filters).listed).toBe(ids);
});

test('the table filter does not hide kiosk and takeaway orders', () => {
  // The kiosk order has the status `CONFIRMED` from the helper: a pending one would be left out
  // for that reason, whatever the table filter.
  const picksUp = [order(8, null, { orderType: 'TAKEAWAY' }), order(9, null, { isKiosk: true })];
  const { kiosk, takeaway } = listOrders(picksUp, { ...NO_FILTERS, tableNumber: 10 }, NOW);
  expect([...takeaway, ...kiosk].map(({ id }) => id)).toEqual([8, 9]);
});

test('counts the pending orders, and lists the tables that have orders', () => {
  // These are orders 2 and 4. Order 6 is pending as well, but kiosk orders aren't counted.
  expect(countPending(ORDERS)).toBe(2);
  expect(tablesOf(ORDERS)).toEqual([2, 10]);
});

test('warns about pending payments, and about the rest of a partly paid bill', () => {
  const waiting = order(1, 1, { paymentStatus: 'PENDING', total: 20 });
  const paid = order(2, 1, { paymentStatus: 'PAID', total: 30 });
  const coffee = order(3, 1, { total: 2.5 });
  // The rest is mentioned only if something is paid: `[waiting, coffee]` leaves it out, while the
  // last case adds 20 + 20 = 40. The formatted amounts contain no-break spaces, which are replaced
  // so that the expected texts can use plain ones.
  const warnings = [[], [paid], [coffee], [paid, coffee], [waiting, coffee], [waiting, waiting, paid]].map(
    (orders) => unpaidWarning(orders)?.replaceAll('\u00a0', ' '),
  );
  const one = "Attenzione: c'è 1 pagamento in attesa su questo tavolo.";
  const two = 'Attenzione: ci sono 2 pagamenti in attesa su questo tavolo.';
  expect(warnings).toEqual([
    undefined,
    undefined,
    undefined,
    'Attenzione: restano da pagare 2,50 €.',
    one,
    `${two} In tutto restano da pagare al massimo 40,00 €.`,
  ]);
});

test("lists today's orders even if the date of the device is wrong", () => {
  // A day ahead of the device's clock, so the order counts as today's only by the server time
  // learned below.
  const createdAt = new Date(Date.now() + 24 * 3_600_000);
  learnServerTime(`date: ${createdAt.toUTCString()}`);
  expect(todayByTable([order(8, 3, { createdAt: createdAt.toISOString() })])).toHaveLength(1);
});
