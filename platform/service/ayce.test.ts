/*
 * Plays one all-you-can-eat scenario on a running demo and checks the statistics and the AI answer
 * drawn from it. Orders go straight into the service, while settings and figures go through the
 * HTTP routes. The steps build on each other: orders, clock and settings carry over from one to
 * the next.
 */
import { expect, it } from 'vitest';
import type { OrdersAiInsights } from '../../src/service/orders/ordersAiApi';
import { DAY, HOUR } from '../kit/clock';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';
import { closeOrdersAt, placeOrder } from './orders';

const running = await runningDemo();

it('counts each party once, and only within the period', async () => {
  const { platform } = running;
  const venue = venueOf(platform, 2);
  const order = (guestCount: number, quantity: number) =>
    placeOrder(platform, venue, {
      orderType: 'TABLE',
      tableNumber: 1,
      ayceMode: true,
      guestCount,
      items: [{ dishId: 1, dishName: 'Risotto', dishPrice: 14, quantity }],
    });
  const ask = async (method: string, path: string, body?: object) =>
    (await staffCalls(running, 'titolare@belvedere.example'))(method, `/api/restaurant/ayce${path}`, body);

  await ask('PUT', '', { ayceEnabled: true, aycePrice: 25, ayceAlertThreshold: 5 });
  order(3, 4);
  order(3, 2);
  closeOrdersAt(platform, venue, 1);
  platform.clock.advance(HOUR);
  order(1, 2);
  // The first sitting ordered 4 + 2 = 6 dishes for a party of 3, entered twice but counted once;
  // the second is one guest with 2 dishes. That gives 8 dishes for 4 guests. Only the party of 3
  // passes the threshold of 5, and 3 of 4 guests is 75 %.
  expect((await ask('GET', '/analytics?period=7')).data).toEqual({
    totalSessions: 2,
    totalGuests: 4,
    totalDishes: 8,
    avgDishesPerGuest: 2,
    pctGuestsOverThreshold: 75,
    topDishes: [{ dishName: 'Risotto', totalOrdered: 8 }],
  });

  // Guests pay per person, so the dishes bring in nothing themselves.
  const { data } = await (
    await staffCalls(running, 'titolare@belvedere.example')
  )<OrdersAiInsights>('POST', '/api/orders/ai/insights', {
    question: 'Quali piatti?',
    fromDate: null,
    toDate: null,
    includeDetailedCsv: false,
  });
  expect(data.answer).toContain('Risotto: 8 (0,00 €)');

  // Eight days put both sittings outside the seven-day period, and a period without orders answers
  // 204.
  platform.clock.advance(8 * DAY);
  expect((await ask('GET', '/analytics?period=7')).status).toBe(204);
});
