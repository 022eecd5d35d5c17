/*
 * Checks over the public API that an unpaid booking holds its umbrella only for a while. The free
 * umbrellas of one day are listed before the booking, right after it and three hours later, all
 * against one demo whose clock the test moves by hand.
 */
import { expect, it } from 'vitest';
import { beachReservations } from '../beach/beach';
import { DAY, HOUR, inItaly } from '../kit/clock';
import { guestCalls } from '../testing/staffCalls';
import { runningDemo } from '../testing/runningDemo';
import { venueOf } from '../venue/staff';

const running = await runningDemo();
const { clock } = running.platform;
const call = await guestCalls(running);

it('an umbrella becomes available again if the guest never reached the payment page', async () => {
  const { day } = inItaly(new Date(clock.now().getTime() + 90 * DAY));
  const freeOnes = async () => {
    const path = `/api/public/lido-smeraldo/beach/availability?start=${day}&end=${day}`;
    const { data } = await call<{ id: number; available: boolean }[]>('GET', path);
    return data.filter(({ available }) => available).map(({ id }) => id);
  };
  const before = await freeOnes();
  // Written straight into the store instead of being posted, so `askAdvance` never runs for this
  // booking.
  beachReservations(venueOf(running.platform, 3)).add({
    umbrellaId: before[0]!,
    reservationDate: day,
    endDate: day,
    guestName: 'Ada',
    lettiniRequested: 0,
    status: 'PENDING_PAYMENT',
    createdAt: clock.now().toISOString(),
  });
  // The first free umbrella was the one taken, so the rest must remain in the same order.
  expect(await freeOnes()).toEqual(before.slice(1));
  clock.advance(3 * HOUR);
  expect(await freeOnes()).toEqual(before);
});
