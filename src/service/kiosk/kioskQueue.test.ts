/*
 * Checks how kioskQueue splits and sorts orders, against a fixed time so that the result doesn't
 * depend on the day of the run.
 */
import { expect, it } from 'vitest';
import type { Order } from '../orders/ordersModel';
import { kioskQueue } from './kioskQueue';

const NOW = new Date('2026-07-05T20:00:00');
const order = (kioskQueueNumber: number, status: Order['status'], createdAt = '2026-07-05T19:00:00') =>
  ({ kioskQueueNumber, status, createdAt }) as Order;

it("today's open orders come first, and those served on earlier days are kept apart", () => {
  const { recent, earlier } = kioskQueue(
    [
      order(1, 'DELIVERED', '2026-07-03T12:00:00'),
      order(1, 'DELIVERED'),
      order(1, 'DELIVERED', '2026-07-04T12:00:00'),
      order(2, 'READY', '2026-07-04T12:00:00'),
      order(3, 'CONFIRMED'),
      order(4, 'READY'),
    ],
    NOW,
  );
  // Order 2 is 32 hours old but still open, so it ranks 1: after today's open orders with 0 and
  // before today's served one with 2.
  expect(recent.map(({ kioskQueueNumber, status }) => `${kioskQueueNumber} ${status}`)).toEqual([
    '3 CONFIRMED',
    '4 READY',
    '2 READY',
    '1 DELIVERED',
  ]);
  expect(earlier.map(({ createdAt }) => createdAt.slice(0, 10))).toEqual(['2026-07-04', '2026-07-03']);
});
