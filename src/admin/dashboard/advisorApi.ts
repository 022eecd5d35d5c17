import { apiClient, readRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import type { AdvisorJob, AdvisorRecommendation } from './advisorModel';

const JOB_DEADLINE_MS = 120_000;
const JOB_POLL_MS = 2_000;

export const ADVISOR_PATH = '/api/ai/advisor';
export const ADVISOR_REFRESH_PATH = '/api/ai/advisor/refresh';

/** Drops advice without a title, because it would break the dashboard. */
const readAdvice = (list: unknown) => asArray<AdvisorRecommendation>(list).filter((advice) => advice?.title);

/** Reads the recommendations from one of the two paths. `onWaiting` is called if the server has to write them first. */
export async function fetchRecommendations(
  path: string,
  onWaiting: () => void,
  signal: AbortSignal,
): Promise<AdvisorRecommendation[]> {
  const { status, data } = await apiClient.post<AdvisorRecommendation[] | AdvisorJob>(path);
  if (status !== 202 || Array.isArray(data)) return readAdvice(data);
  onWaiting();
  const job = await followJob(data, signal);
  if (job.status !== 'DONE') throw new Error(`[advisor] job ${job.jobId}: ${job.status}`);
  return readAdvice(job.recommendations);
}

/** Returns the finished job, or its last status if it took too long or nobody is waiting any more. */
async function followJob(started: AdvisorJob, signal: AbortSignal): Promise<AdvisorJob> {
  const deadline = Date.now() + JOB_DEADLINE_MS;
  let job = started;
  while (job.status === 'RUNNING' && !signal.aborted) {
    job = await readRecord<AdvisorJob>(`/api/ai/advisor/job/${started.jobId}`);
    if (job.status !== 'RUNNING' || Date.now() >= deadline) break;
    await new Promise((resolve) => setTimeout(resolve, JOB_POLL_MS));
  }
  return job;
}
