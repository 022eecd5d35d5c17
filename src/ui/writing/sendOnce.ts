import { useQueryClient, type DataTag, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { isAnswerLost } from '../../core/http/errors';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { HttpError } from '../../core/http/send';
import { answeredBy, retryUntilAnswered } from './unconfirmedWrites';

/** How a write is recognised among the server's records. */
export interface Lookup<Row> {
  /** The query of the list that shows it. See `listIn` for one that answers more. */
  list: { queryKey: DataTag<QueryKey, Row[], Error>; rowsIn?: (data: unknown) => Row[] };
  matches: (row: NoInfer<Row>) => boolean;
  /** Tells this write from others of the same action. */
  key?: string;
}

/** The list within what its query answers: `listIn(forumThreadQuery(id), ({ posts }) => posts)`. */
export const listIn = <Data, Row>(
  query: { queryKey: DataTag<QueryKey, Data, Error> },
  rowsIn: (data: Data) => Row[],
) => ({ ...query, rowsIn }) as unknown as Lookup<Row>['list'];

/** The same failure, as of now: `answeredBy` counts its time from there. */
const stillLost = ({ message, config, response }: HttpError) => new HttpError(message, config, response);

/** For the creation of a record that is known by its name. */
export const byName = <Row extends { name: string }>(list: Lookup<Row>['list'], name: string) => ({
  list,
  key: name.trim(),
  matches: (row: Row) => row.name.trim() === name.trim(),
});

/** Of a write that was tried before: the server's records show that no earlier try was done. */
const ruledOut = new WeakSet<HttpError>();
export const isEarlierRuledOut = (failure: HttpError) => ruledOut.has(failure);

/** Each unanswered write by its key, with the list as it was before it was sent. */
export type Doubts = Map<string, { before: unknown[]; failure: HttpError }>;

function keptDoubts(client: QueryClient, name: string): Doubts {
  const options = { queryKey: ['kept', `doubts:${name}`], gcTime: Infinity, meta: NEVER_SAVED };
  const query = client.getQueryCache().build<Doubts>(client, options);
  return query.state.data ?? query.setData(new Map());
}

/**
 * For a form whose text outlives a look at another page: without its doubts the way back would make the record again.
 * Like the text they go with the session, and are cleared where that is dropped.
 */
export function useKeptDoubts(name: string): Doubts {
  const client = useQueryClient();
  const [doubts] = useState(() => keptDoubts(client, name));
  return doubts;
}

/**
 * For the call of a `useAction` that makes a record. When its answer is lost, the record is looked for, and again before
 * it is sent once more. If it is there, it is answered in place of another one.
 */
export function useSendOnce(kept?: Doubts) {
  const client = useQueryClient();
  const [own] = useState<Doubts>(() => new Map());
  const unanswered = kept ?? own;

  return async function sendOnce<Result, Row extends { id: number }>(
    send: () => Promise<Result>,
    { list, matches, key = '' }: Lookup<Row>,
  ): Promise<Result | Row> {
    const rowsIn = (data: Row[]) => list.rowsIn?.(data) ?? data;
    async function findSince(before: Row[]): Promise<Row | undefined> {
      const now = rowsIn(await fetchNow<Row[], QueryKey>(client, list));
      return now.find((row) => matches(row) && !before.some((old) => old.id === row.id && matches(old)));
    }
    /** The doubt ends only here: a row that is found after the action gave up is looked for again at the next press. */
    function answer(arrived: Row): Row {
      unanswered.delete(key);
      return arrived;
    }

    const lost = unanswered.get(key) as { before: Row[]; failure: HttpError } | undefined;
    if (lost) {
      // Without a look at the list nothing is sent, and the outcome is as unknown as before.
      const arrivedLate = await findSince(lost.before).catch(() => Promise.reject(stillLost(lost.failure)));
      if (arrivedLate) return answer(arrivedLate);
    }

    const known = client.getQueryData<Row[]>(list.queryKey);
    const before = lost?.before ?? (known && rowsIn(known));
    try {
      const result = await send();
      unanswered.delete(key);
      return result;
    } catch (failure) {
      if (lost && failure instanceof HttpError) ruledOut.add(failure);
      // Without the list of before, an older record that looks the same would pass for this one.
      if (!isAnswerLost(failure) || !before) throw failure;
      unanswered.set(key, { before, failure });
      if (navigator.onLine === false) throw failure;
      const search = retryUntilAnswered(() => findSince(before));
      const arrived = await answeredBy(failure, search);
      return arrived ? answer(arrived) : Promise.reject(failure);
    }
  };
}
