import { expect, it } from 'vitest';
import { depositFor } from '../cassa/payments';
import { HOUR, inItaly } from '../kit/clock';
import { closeOrdersAt, orders, placeOrder } from '../service/orders';
import { addTables } from '../service/tables';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { reservations } from './reservations';

const running = await runningDemo();
const { platform } = running;
const venue = venueOf(platform, 1);

it.each([
  ['a walk-in', 0],
  ['another party with a deposit', 500],
])('keeps the deposit of a party that arrives while %s still has its table', async (_, earlierCents) => {
  const { id: tableId, tableNumber } = addTables(venue, [4])[0]!;
  async function arrive(caparraCents: number) {
    const { day, time } = inItaly(platform.clock.now());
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
  const order = () => placeOrder(platform, venue, { orderType: 'TABLE', tableNumber, items }).id;
  const depositOn = (...ids: number[]) =>
    depositFor(
      venue,
      ids.map((id) => orders(venue).get(id)),
    );

  if (earlierCents > 0) await arrive(earlierCents);
  const earlier = order();
  platform.clock.advance(2 * HOUR);
  await arrive(1000);
  expect(depositOn(earlier, order())).toBe(earlierCents);
  closeOrdersAt(platform, venue, tableNumber);
  expect(depositOn(order())).toBe(1000);
});
