import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { useLayoutEffect, useRef } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { hasNoAnswer, WordedError } from '../../core/http/errors';
import { toast } from '../notices';

/**
 * Buttons that move an order, booking or room only work for the status that they showed. A colleague may have changed
 * the record since it was read, or at the moment of the click.
 */

const STATUS_CHANGED = new WordedError("È cambiato nel frattempo: guarda com'è ora, poi premi di nuovo.");

/**
 * Reads the record's status again before a step. Returns false if the record already has the `target` status. Throws
 * if it has any other than `seen`.
 */
export async function needsStep<Data, Status>(
  client: QueryClient,
  query: { queryKey: DataTag<QueryKey, Data, Error> },
  statusIn: (data: Data) => Status | undefined,
  { seen, target }: { seen: Status; target: Status },
): Promise<boolean> {
  const now = await fetchNow<Data, QueryKey>(client, query).then(statusIn, (error) => {
    if (hasNoAnswer(error)) throw error;
    // If the server refuses the list, staff must still be able to work.
    return seen;
  });
  if (now === target) return false;
  if (now !== seen) throw STATUS_CHANGED;
  return true;
}

/** Nobody reads a button and presses it faster than this. */
const READING_MS = 600;

/**
 * For buttons that change a record's status. Right after a colleague has changed it, `isSeen(target)` returns false
 * and says why: the click was still meant for the button's old text.
 */
export function useSeenStatus<Status>(status: Status): (target: Status) => boolean {
  const shown = useRef({ status, since: -Infinity });
  const ownTarget = useRef<Status>(undefined);
  useLayoutEffect(() => {
    if (shown.current.status === status) return;
    // Expected changes need no time to read: the first answer, and the result of a step that was taken here.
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
