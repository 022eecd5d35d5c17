/*
 * Checks how splitBeachOrders divides orders by status and sorts each part by creation time.
 */
import { expect, it } from 'vitest';
import { splitBeachOrders, type BeachOrder, type BeachOrderStatus } from './beachOrdersModel';

/**
 * The date is fixed, so only the time decides the order.
 */
const order = (id: number, status: BeachOrderStatus, time: string): BeachOrder => ({
  id,
  status,
  createdAt: `2026-07-05T${time}:00Z`,
});

it('open orders are sorted oldest first, and past orders newest first', () => {
  const { open, history } = splitBeachOrders([
    order(1, 'RICEVUTO', '11:00'),
    order(2, 'CONSEGNATO', '09:00'),
    order(3, 'IN_PREPARAZIONE', '10:30'),
    order(4, 'ANNULLATO', '10:00'),
    order(5, 'RICEVUTO', '10:45'),
  ]);
  // Created at 10:30, 10:45 and 11:00.
  expect(open.map(({ id }) => id)).toEqual([3, 5, 1]);
  // Cancelled at 10:00 comes before delivered at 09:00; both are creation times.
  expect(history.map(({ id }) => id)).toEqual([4, 2]);
});
