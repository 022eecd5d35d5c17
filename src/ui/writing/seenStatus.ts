import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { useLayoutEffect, useRef } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { hasNoAnswer, WordedError } from '../../core/http/errors';
import { toast } from '../notices';

/**
 * A step of an order, a booking or a room counts only for the status that its button showed. A colleague may have moved
 * the record since it was read, or at the moment of the press.
 */

const STATUS_CHANGED = new WordedError("È cambiato nel frattempo: guarda com'è ora, poi premi di nuovo.");

/**
 * Reads the record's status again before a step. False when the record is where the step would bring it; throws when it
 * is anywhere else than `seen`.
 */
export async function needsStep<Data, Status>(
  client: QueryClient,
  query: { queryKey: DataTag<QueryKey, Data, Error> },
  statusIn: (data: Data) => Status | undefined,
  { seen, target }: { seen: Status; target: Status },
): Promise<boolean> {
  const now = await fetchNow<Data, QueryKey>(client, query).then(statusIn, (error) => {
    if (hasNoAnswer(error)) throw error;
    // A list that the server refuses doesn't stop the work.
    return seen;
  });
  if (now === target) return false;
  if (now !== seen) throw STATUS_CHANGED;
  return true;
}

/** Nobody reads a button and presses it faster. */
const READING_MS = 600;

/**
 * For buttons that move a record on. `isSeen(target)` is false, and says why, right after a colleague has changed the
 * status: the press still meant the button's former text.
 */
export function useSeenStatus<Status>(status: Status): (target: Status) => boolean {
  const shown = useRef({ status, since: -Infinity });
  const ownTarget = useRef<Status>(undefined);
  useLayoutEffect(() => {
    if (shown.current.status === status) return;
    // What was expected needs no reading: the first answer, and the end of a step that was taken here.
    const isExpected = shown.current.status === undefined || status === ownTarget.current;
    shown.current = { status, since: isExpected ? -Infinity : performance.now() };
  }, [status]);

  return function isSeen(target) {
    if (performance.now() - shown.current.since < READING_MS) {
      toast.info(STATUS_CHANGED.message);
      return false;
    }
    ownTarget.current = target;
    return true;
  };
}
