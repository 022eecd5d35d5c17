/*
 * Keeps one record per venue and derives the state of a job by comparing its times with the
 * platform's clock. No timer runs: a POST only notes the start, and the first look at the job
 * after the writing time calls advise and stores the result. Later looks, and requests within a
 * day, get the stored list.
 */
import type { AdvisorJob, AdvisorRecommendation } from '../../src/admin/dashboard/advisorModel';
import { advise, type Advice } from '../ai/advice';
import { DAY, SECOND } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { Reply, type Server } from '../kit/server';
import { venueRecord, type Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { venueLife } from '../venue/venues';

/** The dashboard's advice. Writing it takes a while, and happens once a day or on request. */

/** The latest advice, and the job that writes or wrote it. */
const advice = venueRecord('advice', {
  job: 0,
  startedAt: 0,
  writtenAt: 0,
  recommendations: [] as AdvisorRecommendation[],
});

const WRITING_TAKES = 4 * SECOND;
const GOOD_FOR = DAY;
const LEARNING_TAKES = 7 * DAY;
const MOST = 4;

interface Asked {
  platform: Platform;
  venue: Venue;
}

const now = ({ platform }: Asked) => platform.clock.now().getTime();

function checkHasLearnt(asked: Asked): void {
  const readyAt = venueLife(asked.venue).get().registeredAt + LEARNING_TAKES;
  if (now(asked) < readyAt)
    refuse(425, 'Il tuo locale sta ancora imparando.', { readyAt: new Date(readyAt).toISOString() });
}

/** Starts writing new advice. If a job is already running, its ID is returned instead. */
function startJob(asked: Asked): Reply {
  const { job, startedAt } = advice(asked.venue).get();
  const isRunning = now(asked) < startedAt + WRITING_TAKES;
  const current = isRunning ? job : job + 1;
  if (!isRunning) advice(asked.venue).change({ job: current, startedAt: now(asked) });
  return new Reply(202, { jobId: String(current), status: 'RUNNING' } satisfies AdvisorJob);
}

function followJob(asked: Asked, id: number): AdvisorJob {
  const { job, startedAt, writtenAt, recommendations } = advice(asked.venue).get();
  // Negated so that an ID that is NaN is refused, too. An older ID passes and gets the state of
  // the latest job.
  if (!(id <= job)) refuse(404, 'Questa richiesta non esiste.');
  const jobId = String(id);
  if (now(asked) < startedAt + WRITING_TAKES) return { jobId, status: 'RUNNING' };
  // Advice written before the latest start belongs to an earlier job, so a refresh makes this
  // false until the new list is stored.
  if (writtenAt >= startedAt) return { jobId, status: 'DONE', recommendations };
  try {
    // Keeps the first four in the order of advise, and drops their "how" before they are stored or
    // sent.
    const written = advise(asked).slice(0, MOST).map(withoutHow);
    advice(asked.venue).change({ writtenAt: now(asked), recommendations: written });
    return { jobId, status: 'DONE', recommendations: written };
  } catch (error) {
    console.error('[advisor]', error);
    // The record is unchanged after a failure, so the next look at this job tries to write again.
    return { jobId, status: 'FAILED' };
  }
}

const withoutHow = ({ how: _how, ...recommendation }: Advice): AdvisorRecommendation => recommendation;

export function advisorRoutes(server: Server): void {
  const mayRead = staff('DASHBOARD');

  server.post('/api/ai/advisor', mayRead, (request) => {
    checkHasLearnt(request);
    const { writtenAt, recommendations } = advice(request.venue).get();
    // Before the first advice, writtenAt is 0 and a job starts. Advice written on Monday at 9:00
    // is returned until just before 9:00 on Tuesday.
    return now(request) < writtenAt + GOOD_FOR ? recommendations : startJob(request);
  });

  // Skips the age of the stored advice, but not the learning week. Repeated requests within the
  // writing time share one job.
  server.post('/api/ai/advisor/refresh', mayRead, (request) => {
    checkHasLearnt(request);
    return startJob(request);
  });

  server.get('/api/ai/advisor/job/:id', mayRead, (request) => followJob(request, request.id));
}
