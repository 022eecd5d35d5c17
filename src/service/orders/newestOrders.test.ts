/*
 * Tests how many orders a refresh reads, and which older orders survive when the newest ones are
 * merged with those already known. Ages are given in hours before a fixed `NOW`, so the results
 * don't depend on the clock.
 */
import { expect, it } from 'vitest';
import { countToRead, withOlder } from './newestOrders';
import type { Order } from './ordersModel';

const NOW = new Date(2026, 2, 5, 21);
const HOUR = 3_600_000;

const order = (
  id: number,
  hours: number,
  status: Order['status'],
  tableNumber: number | null = 1,
): Order => ({
  id,
  tableNumber,
  status,
  createdAt: new Date(NOW.getTime() - hours * HOUR).toISOString(),
  items: [],
  total: 0,
  orderType: tableNumber === null ? 'TAKEAWAY' : 'TABLE',
});
const evening = Array.from({ length: 300 }, (_, index) => order(1000 - index, index / 100, 'TABLE_CLEARED'));

// The older orders follow the 300 of the evening, so the first has index 300. If it still needs
// staff tonight, the count is 1 + 300 = 301, otherwise the minimum of 200.
it.each([
  ['is closed', [order(1, 4, 'TABLE_CLEARED'), order(2, 4, 'DELIVERED', null)], 200],
  ['is still open tonight', [order(1, 4, 'DELIVERED'), order(2, 5, 'TABLE_CLEARED')], 301],
  ['was forgotten yesterday', [order(1, 30, 'PENDING')], 200],
])('a refresh goes back as far as needed if the oldest order %s', (_case, older, count) => {
  expect(countToRead([...evening, ...older], NOW)).toBe(count);
});

it("keeps today's older orders and those that may still be open, in whatever order they are listed", () => {
  const newest = evening.slice(0, 200);
  const forTonight = { ...order(4, 90, 'PENDING', null), requestedTime: NOW.toISOString() };
  const open = [order(3, 30, 'PENDING'), forTonight];
  const done = [order(7, 30, 'TABLE_CLEARED'), order(2, 31, 'DELIVERED', null), order(1, 100, 'DELIVERED')];
  // Both are older than two days and at table 2, so just the newer one stays, as the table's last
  // order.
  const neverFreed = [order(6, 100, 'DELIVERED', 2), order(5, 101, 'DELIVERED', 2)];
  const known = [...evening.slice(100), ...open, ...done, ...neverFreed];
  expect(withOlder(newest, known.toReversed(), NOW)).toEqual([...evening, ...open, neverFreed[0]]);
});
