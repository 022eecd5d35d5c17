/*
 * Checks the dashboard's guest count from end to end: it places orders in a demo venue, then reads
 * the figure through the API as the owner.
 */
import { expect, it } from 'vitest';
import type { DashboardStats } from '../../src/admin/dashboard/dashboardModel';
import { MINUTE } from '../kit/clock';
import { orders, placeOrder } from '../service/orders';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';

const running = await runningDemo();

it("counts each guest once, whether staff or the guests' phones have entered them", async () => {
  const { platform } = running;
  const hotel = venueOf(platform, 2);
  orders(hotel).removeWhere(() => true);
  const order = (guestCount?: number, deviceToken?: string, ayceMode = false, tableNumber = 1) => {
    const guest = { guestCount, deviceToken, ayceMode };
    placeOrder(platform, hotel, { orderType: 'TABLE', tableNumber, items: [], ...guest });
    // An order only joins a party if it is later than the party's first order, so no two may share
    // a time.
    platform.clock.advance(MINUTE);
  };
  order(1, 'a');
  order(2, 'b');
  order(1, 'a');
  order();
  order(6);
  // At table 2, a waiter enters drinks for two, who then order all you can eat. At table 3, nobody is counted.
  order(2, undefined, false, 2);
  for (const phone of ['c', 'd']) order(undefined, phone, true, 2);
  order(undefined, 'e', true, 3);
  const owner = await staffCalls(running, 'titolare@belvedere.example');
  // Table 1 gives 9: 1 for phone a, counted once, 2 for phone b and 6 entered without a phone.
  // Table 2 adds 2, and table 3 adds 1 for its single phone.
  expect((await owner<DashboardStats>('GET', '/api/dashboard/stats')).data.todayCovers).toBe(12);
});
