import type { QueryClient } from '@tanstack/react-query';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { errorStatus, isAnswerLost } from '../../core/http/errors';
import type { HttpError } from '../../core/http/send';
import { isEarlierRuledOut } from './sendOnce';
import { answeredBy, retryUntilAnswered } from './unconfirmedWrites';

/** How a write ended. What the person is told about it, and when, is decided by `useAction`. */
type WriteOutcome<Result> = { kind: 'done'; result: Result } | Failure;

/** It has failed, or may have. */
export type Failure =
  /** Refused, or a read shows that it wasn't done. */
  | { kind: 'failed'; failure: unknown }
  /** This try was refused, but the one before got no answer: that one may have been done. */
  | { kind: 'repeatRefused'; failure: unknown }
  /** No answer came, and no read could tell in time. */
  | {
      kind: 'unknown';
      failure: HttpError;
      /** The screen has been read again, so that the person can look for himself. */
      isScreenFresh: boolean;
      /** Whether it was done, as soon as a read tells. None where no read could. */
      isDoneLater?: Promise<boolean>;
    };

interface Write<Result> {
  send: () => Promise<Result>;
  /** Reads whether it was done. */
  isDone?: () => Promise<boolean | undefined>;
  /** False for what stores nothing: without an answer it has failed. */
  canBeLost: boolean;
  /** The outcome of the try before isn't known. What it has done would be refused when it is asked for again. */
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
    if (!isLost && (!isRepeat || isEarlierRuledOut(failure))) return { kind: 'failed', failure };

    // A gateway that has given up waiting (504) leaves the server at work: "not yet" is no "no".
    const isNoFinal = errorStatus(failure) !== 504;
    const lookUp = async () => {
      const wasDone = isDone && (await retryUntilAnswered(isDone));
      return wasDone || isNoFinal ? wasDone : undefined;
    };
    const looking = lookUp();
    const wasDone = await answeredBy(failure, looking);
    // Only an action without a result has an `isDone`.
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

/** That of the read which is still on its way, or of another one once the line is back. */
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

/** Reads again all that is on the screen. False when some of it could not be read in time. */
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
