import { useQueryClient, type DataTag, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { isAnswerLost } from '../core/http/errors';

/** How a write is recognised among the server's records. */
export interface Lookup<Arguments extends unknown[], Row> {
  /** The query of the list that shows it. */
  list: { queryKey: DataTag<QueryKey, Row[], Error> };
  isIt: (row: NoInfer<Row>, ...args: Arguments) => boolean;
}

export interface IfLost<Arguments extends unknown[], Row> {
  say: string;
  /** Looks for the write after the loss, and again before it is repeated. If it is there, the action has worked. */
  find?: Lookup<Arguments, Row>;
  /** What the screen does about it, such as leading to where the person can check. */
  onLost?: () => void;
}

/** The usual sentence: `notKnown('il tavolo è stato creato')`. */
export const notKnown = (whether: string, check = 'l’elenco') =>
  `Non sappiamo se ${whether}: controlla ${check} prima di riprovare.`;

/**
 * What `ifLost.find` of `useAction` does. Only an action that makes several records in a row uses it
 * directly, around each of them.
 */
export function useSendOnce() {
  const client = useQueryClient();
  /** For each unanswered write, the list as it was before it was sent. */
  const [unanswered] = useState(() => new Map<string, unknown[]>());

  return async function sendOnce<Arguments extends unknown[], Result, Row extends { id: number }>(
    send: (...args: Arguments) => Promise<Result>,
    { list, isIt }: Lookup<Arguments, Row>,
    ...args: Arguments
  ): Promise<Result | Row> {
    const write = JSON.stringify(args);
    async function findSince(before: Row[]): Promise<Row | undefined> {
      const alike = (rows: Row[]) => rows.filter((row) => isIt(row, ...args));
      const now = await client.fetchQuery<Row[]>({ ...list, staleTime: 0, retry: false });
      const arrived = alike(now).find((row) => !alike(before).some(({ id }) => id === row.id));
      if (arrived) unanswered.delete(write);
      return arrived;
    }

    const beforeLoss = unanswered.get(write) as Row[] | undefined;
    const arrivedLate = beforeLoss && (await findSince(beforeLoss));
    if (arrivedLate) return arrivedLate;

    const before = beforeLoss ?? client.getQueryData<Row[]>(list.queryKey);
    try {
      const answer = await send(...args);
      unanswered.delete(write);
      return answer;
    } catch (failure) {
      // Without the list of before, an older record that looks the same would pass for this one.
      if (!isAnswerLost(failure) || !before) throw failure;
      unanswered.set(write, before);
      return (await findSince(before).catch(() => undefined)) ?? Promise.reject(failure);
    }
  };
}
