import type { QueryClient } from '@tanstack/react-query';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { errorStatus, isAnswerLost } from '../../core/http/errors';
import type { HttpError } from '../../core/http/send';
import { answeredBy, earlierRuledOut, retryUntilAnswered } from './unconfirmedWrites';

/** How a write ended. `useAction` decides what users are told about it, and when. */
type WriteOutcome<Result> = { kind: 'done'; result: Result } | Failure;

/** A write that has failed, or may have. */
export type Failure =
  /** The server refused, or a read shows that the write wasn't done. */
  | { kind: 'failed'; failure: unknown }
  /** This attempt was refused, but the one before got no answer and may have succeeded. */
  | { kind: 'repeatRefused'; failure: unknown }
  /** No answer came, and no read could show the outcome in time. */
  | {
      kind: 'unknown';
      failure: HttpError;
      /** True if the screen was refreshed, so that users can check for themselves. */
      isScreenFresh: boolean;
      /** Whether the write was done, as soon as a read shows it. Undefined if no read can. */
      isDoneLater?: Promise<boolean>;
    };

interface Write<Result> {
  send: () => Promise<Result>;
  /** Reads whether the write was done. */
  isDone?: () => Promise<boolean | undefined>;
  /** False for calls that store nothing: without an answer, they have failed. */
  canBeLost: boolean;
  /**
   * True if the outcome of the last attempt is unknown. If it succeeded, the server may refuse to do the same again.
   */
  isRepeat: boolean;
}

export async function outcomeOf<Result>(
  client: QueryClient,
  { send, isDone, canBeLost, isRepeat }: Write<Result>,
): Promise<WriteOutcome<Result>> {
  try {
    return { kind: 'done', result: await send() };
  } catch (error) {
    const failure = error as HttpError;
    const isLost = canBeLost && isAnswerLost(failure);
    if (!isLost && (!isRepeat || earlierRuledOut.has(failure))) return { kind: 'failed', failure };

    // After a gateway timeout (504), the server may still be working, so "not yet" doesn't mean "no".
    const isNoFinal = errorStatus(failure) !== 504;
    const lookUp = async () => {
      const wasDone = isDone && (await retryUntilAnswered(isDone));
      return wasDone || isNoFinal ? wasDone : undefined;
    };
    const looking = lookUp();
    const wasDone = await answeredBy(failure, looking);
    // Only actions without a result have an `isDone`.
    if (wasDone) return { kind: 'done', result: undefined as Result };
    if (wasDone === false) return { kind: 'failed', failure };
    if (!isLost) return { kind: 'repeatRefused', failure };

    const isScreenFresh = await rereadScreen(client, failure);
    return {
      kind: 'unknown',
      failure,
      isScreenFresh,
      isDoneLater: isDone && firstAnswer(looking, lookUp),
    };
  }
}

/** Resolves with the pending read's answer, or with that of a new read once the connection is back. */
const firstAnswer = (looking: Promise<boolean | undefined>, lookUp: () => Promise<boolean | undefined>) =>
  new Promise<boolean>((resolve) => {
    const stop = connectionRestored.subscribe(() => {
      stop();
      void lookUp().then(tell);
    });
    function tell(isDone: boolean | undefined): void {
      if (isDone === undefined) return;
      stop();
      resolve(isDone);
    }
    void looking.then(tell);
  });

/** Refreshes everything on the screen. Returns false if some of it couldn't be read in time. */
async function rereadScreen(client: QueryClient, failure: HttpError): Promise<boolean> {
  const asked = Date.now();
  const shown = () => client.getQueryCache().findAll({ type: 'active' });
  const reading = retryUntilAnswered(async () => {
    await client.invalidateQueries();
    const failed = shown().find(({ state }) => state.error);
    if (failed) throw failed.state.error;
  });
  await answeredBy(failure, reading);
  return shown().length > 0 && shown().every(({ state }) => !state.error && state.dataUpdatedAt >= asked);
}
