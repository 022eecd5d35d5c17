import { errorStatus } from '../../core/http/errors';

/**
 * What became of a payment. Only the server knows, and its notification may arrive after the person is back.
 */

export type PaymentOutcome = 'checking' | 'paid' | 'unpaid' | 'unknown';

/** The query that asks. What an earlier page had read decides nothing but that it was paid. */
interface PaymentRead {
  data?: { paid: boolean } | null;
  dataUpdatedAt: number;
  error: unknown;
  isFetchedAfterMount: boolean;
}

/**
 * How long the server may take to be notified of a payment. After that it counts as not paid, and can be
 * tried again.
 */
const PATIENCE = 120_000;

/** Whether a payment that the service has promised may still arrive. */
export const mayStillArrive = (promisedAt: number | undefined, now: number) =>
  promisedAt !== undefined && now - promisedAt < PATIENCE;

/**
 * `promisedAt`: when the payment service led the person back as one who has paid. A server that hasn't heard of
 * it is then only late, for a while.
 */
export function paymentOutcome(read: PaymentRead, promisedAt: number | undefined): PaymentOutcome {
  const { data, error, isFetchedAfterMount } = read;
  if (data?.paid) return 'paid';
  if (!isFetchedAfterMount) return 'checking';
  // The server doesn't know the payment at all.
  if (errorStatus(error) === 404) return 'unpaid';
  return error || mayStillArrive(promisedAt, read.dataUpdatedAt) ? 'unknown' : 'unpaid';
}

const TRIES = 6;
const PAUSE = 2_000;
/** After the first tries, for as long as nobody knows. */
export const ASK_AGAIN_EVERY = 15_000;

/** Between two questions, or as long as an answer is worth waiting for. */
export const pause = (signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, PAUSE);
    signal.addEventListener('abort', () => {
      clearTimeout(timer);
      resolve();
    });
  });

/** Asks until the answer says "paid" or that there is no such payment: 6 times, 2 seconds apart. */
export async function askUntilPaid<Status extends { paid: boolean }>(
  ask: () => Promise<Status>,
  signal: AbortSignal,
): Promise<Status> {
  for (let left = TRIES - 1; ; left -= 1) {
    const last = left === 0 || signal.aborted;
    try {
      const status = await ask();
      if (status.paid || last) return status;
    } catch (error) {
      if (errorStatus(error) === 404 || last) throw error;
    }
    await pause(signal);
  }
}
