/*
 * Checks whose bill a reservation's deposit is deducted from when parties follow each other at a
 * table. Orders are placed directly, while arrivals go through the staff's API, and `depositFor`
 * then tells how much applies to the given orders. The tests share one venue and one clock, so
 * each case adds a table of its own to keep its orders apart.
 */
import { expect, it } from 'vitest';
import { depositFor, openPayment } from '../cassa/payments';
import { settlePayment } from '../cassa/settlements';
import { HOUR, inItaly, MINUTE } from '../kit/clock';
import { closeOrdersAt, orders, placeOrder } from '../service/orders';
import { addTables } from '../service/tables';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { reservations } from './reservations';

const running = await runningDemo();
const { platform } = running;
const venue = venueOf(platform, 1);

/** Books this table, pays a deposit, and marks the party as arrived. */
async function arrive(tableId: number, caparraCents: number, minutesEarly = 0): Promise<void> {
  // With `minutesEarly` at 60, the booking is for an hour from now, so the party arrives before
  // its time.
  const { day, time } = inItaly(new Date(platform.clock.now().getTime() + minutesEarly * MINUTE));
  const { id } = reservations(venue).add({
    guestName: 'Bellini',
    createdAt: platform.clock.now().toISOString(),
    status: 'CONFIRMED',
    reservationDate: day,
    reservationTime: time,
    guestsCount: 2,
    caparraCents,
    tableId,
  });
  // Sign in each time, because the clock advances beyond the lifetime of an access token.
  const desk = await staffCalls(running, 'titolare@osteria.example');
  await desk('PUT', `/api/reservations/${id}/status`, { status: 'ARRIVED' });
}

const items = [{ dishId: 1, dishName: 'Frittura', dishPrice: 30, quantity: 1 }];
const orderAt = (tableNumber: number) =>
  placeOrder(platform, venue, { orderType: 'TABLE', tableNumber, items }).id;
const depositOn = (...ids: number[]) =>
  depositFor(
    venue,
    ids.map((id) => orders(venue).get(id)),
  );

it.each([
  ['a walk-in', 0],
  ['another party with a deposit', 500],
])('keeps the deposit of a party that arrives while %s still has its table', async (_, earlierCents) => {
  const { id, tableNumber } = addTables(venue, [4])[0]!;
  if (earlierCents > 0) await arrive(id, earlierCents);
  const earlier = orderAt(tableNumber);
  // Makes the earlier order older than the 30 minutes that `seat` allows an arriving party, so it
  // isn't taken for the new party's.
  platform.clock.advance(2 * HOUR);
  await arrive(id, 1000);
  // Neither order may bring in the new party's 1000, not even the one placed after its arrival.
  expect(depositOn(earlier, orderAt(tableNumber))).toBe(earlierCents);
  closeOrdersAt(platform, venue, tableNumber);
  // The table has been closed, so the next order is the new party's own and gets its deposit.
  expect(depositOn(orderAt(tableNumber))).toBe(1000);
});

it('deducts the deposit once, even if the party came early and asked for the bill before staff saw it', async () => {
  const { id, tableNumber } = addTables(venue, [4])[0]!;
  const order = orderAt(tableNumber);
  // The bill is opened before the arrival, and its order must still join the reservation
  // afterwards.
  const bill = openPayment(platform, venue, { paymentMethod: 'CASHIER', orderIds: [order] });
  await arrive(id, 1000, 60);
  expect(depositOn(order)).toBe(1000);
  settlePayment(platform, venue, bill.id);
  // The settled bill has used up the deposit, so a further order at the table gets nothing.
  expect(depositOn(orderAt(tableNumber))).toBe(0);
});
