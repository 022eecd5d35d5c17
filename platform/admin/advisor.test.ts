/*
 * Takes one venue through the life of its advice: a first job, the stored list, a renewal and the
 * refusal during the learning week. The steps build on each other's records, and the platform's
 * clock is advanced instead of waiting.
 */
import { expect, it } from 'vitest';
import type { AdvisorJob, AdvisorRecommendation } from '../../src/admin/dashboard/advisorModel';
import { DAY, SECOND } from '../kit/clock';
import { runningDemo } from '../testing/runningDemo';
import { staffCalls } from '../testing/staffCalls';
import { addCategory } from '../menu/categories';
import { venueOf } from '../venue/staff';
import { restaurants, venueLife } from '../venue/venues';

const running = await runningDemo();

it('writes advice from the records, keeps it for a day, and renews it on request', async () => {
  const { platform } = running;
  const lido = restaurants(platform).find(({ slug }) => slug === 'lido-smeraldo')!;
  const venue = venueOf(platform, lido.id);
  const call = await staffCalls(running, 'titolare@lido.example');
  const follow = async ({ jobId }: AdvisorJob) =>
    (await call<AdvisorJob>('GET', `/api/ai/advisor/job/${jobId}`)).data;

  const first = await call<AdvisorJob>('POST', '/api/ai/advisor');
  expect(first).toMatchObject({ status: 202, data: { status: 'RUNNING' } });
  expect((await follow(first.data)).status).toBe('RUNNING');
  // Ten seconds outlast the four that writing takes, so the next look at the job finds it done.
  platform.clock.advance(10 * SECOND);
  const { status, recommendations = [] } = await follow(first.data);
  expect([status, recommendations[0]?.title]).toEqual(['DONE', 'Dichiara gli allergeni']);

  // The new category would change the advice, but the stored list is younger than a day and comes
  // back unchanged, with 200 instead of a new job.
  addCategory(venue, { name: 'Granite' });
  expect(await call('POST', '/api/ai/advisor')).toEqual({ status: 200, data: recommendations });

  const second = await call<AdvisorJob>('POST', '/api/ai/advisor/refresh');
  platform.clock.advance(10 * SECOND);
  const bodies = (list: AdvisorRecommendation[] = []) => list.map(({ body }) => body).join();
  expect(bodies((await follow(second.data)).recommendations)).toContain('«Granite»');

  // Registering the venue anew restarts its learning week. That is checked before the stored
  // advice, so even fresh advice is withheld.
  const registeredAt = platform.clock.now().getTime();
  venueLife(venue).change({ registeredAt });
  expect(await call('POST', '/api/ai/advisor')).toMatchObject({
    status: 425,
    data: { readyAt: new Date(registeredAt + 7 * DAY).toISOString() },
  });
});
