import { errorStatus } from '../../core/http/errors';

/** The outcome of a payment. Only the server knows it, and it may be notified after the user is back. */

export type PaymentOutcome = 'checking' | 'paid' | 'unpaid' | 'unknown';

/** The query for a payment's status. Cached data only counts if it says that the payment was made. */
interface PaymentRead {
  data?: { paid: boolean } | null;
  dataUpdatedAt: number;
  error: unknown;
  isFetchedAfterMount: boolean;
}

/** How long the server may take to be notified of a payment. After that, it counts as unpaid, and can be retried. */
const PATIENCE = 120_000;

/** True if the server may still be notified of a payment that the payment service has reported as made. */
export const mayStillArrive = (promisedAt: number | undefined, now: number) =>
  promisedAt !== undefined && now - promisedAt < PATIENCE;

/**
 * `promisedAt` is when the payment service sent the user back as having paid. For a while after that, "not paid" may
 * only mean that the server hasn't been notified yet.
 */
export function paymentOutcome(read: PaymentRead, promisedAt: number | undefined): PaymentOutcome {
  const { data, error, isFetchedAfterMount } = read;
  if (data?.paid) return 'paid';
  if (!isFetchedAfterMount) return 'checking';
  // The server has no such payment.
  if (errorStatus(error) === 404) return 'unpaid';
  return error || mayStillArrive(promisedAt, read.dataUpdatedAt) ? 'unknown' : 'unpaid';
}

const TRIES = 6;
const PAUSE = 2_000;
/** The interval after the first tries, until the outcome is known. */
export const ASK_AGAIN_EVERY = 15_000;

/** Waits between two tries, or until the signal is aborted. */
export const pause = (signal: AbortSignal) =>
  new Promise<void>((resolve) => {
    const timer = setTimeout(resolve, PAUSE);
    signal.addEventListener('abort', () => {
      clearTimeout(timer);
      resolve();
    });
  });

/** Asks up to 6 times, 2 seconds apart, until the payment is made or turns out not to exist. */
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
