import { errorStatus } from '../../core/http/errors';

/** What became of a payment. Only the server knows, and it may learn it later than the person is back. */

export type PaymentOutcome = 'checking' | 'paid' | 'unpaid' | 'unknown';

/** The query that asks. What an earlier page had read decides nothing but that it was paid. */
interface PaymentRead {
  data?: { paid: boolean } | null;
  error: unknown;
  isFetchedAfterMount: boolean;
}

/** `promised`: the payment service said that it went well, so a server that hasn't heard of it is only late. */
export function paymentOutcome(read: PaymentRead, promised: boolean): PaymentOutcome {
  const { data, error, isFetchedAfterMount } = read;
  if (data?.paid) return 'paid';
  if (!isFetchedAfterMount) return 'checking';
  // The server doesn't know the payment at all.
  if (errorStatus(error) === 404) return 'unpaid';
  return promised || error ? 'unknown' : 'unpaid';
}

const TRIES = 6;
const PAUSE = 2_000;
/** After the first tries, for as long as nobody knows. */
export const ASK_AGAIN_EVERY = 15_000;

const pause = (signal: AbortSignal) =>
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
