import { expect, it } from 'vitest';
import type { MenuMatrixRow } from '../../src/backoffice/statistics/menuMatrix';
import type { DashboardAnalytics, EconomicsEstimate } from '../../src/backoffice/statistics/statisticsModel';
import { addDays } from '../../src/core/text/period';
import { beachOrders } from '../beach/beach';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { venueOf } from '../venue/staff';

const running = await runningDemo();
const { platform } = running;
const today = platform.clock.today();
const period = `from=${addDays(today, -1)}&to=${today}`;

async function figures(email: string) {
  const owner = await staffCalls(running, email);
  const read = async <Answer>(name: string) =>
    (await owner<Answer>('GET', `/api/dashboard/${name}?${period}`)).data;
  return {
    ...(await read<DashboardAnalytics>('analytics')),
    matrix: await read<MenuMatrixRow[]>('menu-matrix'),
    economics: await read<EconomicsEstimate>('economics'),
  };
}

it('what guests order under their umbrella is sold like the rest, unless it was cancelled', async () => {
  const lido = venueOf(platform, 3);
  const [first, ...others] = beachOrders(lido).all();
  beachOrders(lido).change(first!.id, { status: 'ANNULLATO' });
  const revenue = others.reduce((sum, { totalCents }) => sum + totalCents, 0) / 100;

  const { summary, matrix, economics } = await figures('titolare@lido.example');
  expect(summary).toMatchObject({ orderCount: 2, revenue, pendingOrderCount: 1 });
  expect(matrix.find(({ dishName }) => dishName === 'Mojito')?.quantitySold).toBe(2);
  expect(matrix.find(({ dishName }) => dishName === 'Macedonia')?.quantitySold).toBe(0);
  expect(economics.revenueGross).toBe(revenue);
  expect(economics.salesByRate.reduce((sum, { gross }) => sum + gross, 0)).toBeCloseTo(revenue, 1);
});
