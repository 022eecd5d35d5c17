import { expect, it } from 'vitest';
import type { DashboardStats } from '../../src/admin/dashboard/dashboardModel';
import { MINUTE } from '../kit/clock';
import { orders, placeOrder } from '../service/orders';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';

const running = await runningDemo();

it('guests who are counted by staff or by their own phones are all counted, each once', async () => {
  const { platform } = running;
  const hotel = venueOf(platform, 2);
  orders(hotel).removeWhere(() => true);
  const order = (guestCount: number | undefined, deviceToken?: string, ayceMode = false) => {
    const guest = { guestCount, deviceToken, ayceMode };
    placeOrder(platform, hotel, { orderType: 'TABLE', tableNumber: 1, items: [], ...guest });
    platform.clock.advance(MINUTE);
  };
  order(1, 'a');
  order(2, 'b');
  order(1, 'a');
  order(undefined);
  order(6);
  order(undefined, 'c', true);
  const owner = await staffCalls(running, 'titolare@belvedere.example');
  expect((await owner<DashboardStats>('GET', '/api/dashboard/stats')).data.todayCovers).toBe(10);
});
