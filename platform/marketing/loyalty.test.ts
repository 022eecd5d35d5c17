import { expect, it } from 'vitest';
import type { LoyaltyDashboard } from '../../src/marketing/loyalty/loyaltyApi';
import { DAY } from '../kit/clock';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';

const running = await runningDemo();

it('a loyalty card does not count as active just because its points expire', async () => {
  const activeCards = async () => {
    const owner = await staffCalls(running, 'titolare@belvedere.example');
    return (await owner<LoyaltyDashboard>('GET', '/api/loyalty/dashboard')).data.activeCards;
  };
  expect(await activeCards()).toBe(3);
  // Points last for a year, so they run out a few weeks before that date. That doesn't count as a visit.
  running.platform.clock.advance(380 * DAY);
  expect(await activeCards()).toBe(0);
});
