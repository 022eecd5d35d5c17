import { useQueryClient, type DataTag, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { isAnswerLost } from '../../core/http/errors';
import { NEVER_SAVED } from '../../core/http/queryClient';
import { HttpError } from '../../core/http/send';
import { answeredBy, earlierRuledOut, retryUntilAnswered } from './unconfirmedWrites';

/** How to find a created record on the server. */
export interface Lookup<Row> {
  /** The query for the list that contains it. If the query returns more than the list, see `listIn`. */
  list: { queryKey: DataTag<QueryKey, Row[], Error>; rowsIn?: (data: unknown) => Row[] };
  matches: (row: NoInfer<Row>) => boolean;
  /** Distinguishes this write from others of the same action. */
  key?: string;
}

/** Points to a list inside a query's answer: `listIn(forumThreadQuery(id), ({ posts }) => posts)`. */
export const listIn = <Data, Row>(
  query: { queryKey: DataTag<QueryKey, Data, Error> },
  rowsIn: (data: Data) => Row[],
) => ({ ...query, rowsIn }) as unknown as Lookup<Row>['list'];

/** Returns the same failure with the current time, from which `answeredBy` counts. */
const stillLost = ({ message, config, response }: HttpError) => new HttpError(message, config, response);

/** Finds a created record by its name. */
export const byName = <Row extends { name: string }>(list: Lookup<Row>['list'], name: string) => ({
  list,
  key: name.trim(),
  matches: (row: Row) => row.name.trim() === name.trim(),
});

/** Unanswered writes by key, with the list as it was before they were sent. */
export type Doubts = Map<string, { before: unknown[]; failure: HttpError }>;

function keptDoubts(client: QueryClient, name: string): Doubts {
  const options = { queryKey: ['kept', `doubts:${name}`], gcTime: Infinity, meta: NEVER_SAVED };
  const query = client.getQueryCache().build<Doubts>(client, options);
  return query.state.data ?? query.setData(new Map());
}

/**
 * Keeps the unanswered writes of a form whose text survives a visit to another page. Without them, the form would
 * create the record again after that visit. They are cleared with the text.
 */
export function useKeptDoubts(name: string): Doubts {
  const client = useQueryClient();
  const [doubts] = useState(() => keptDoubts(client, name));
  return doubts;
}

/**
 * Prevents a `useAction` from creating a record twice. If the answer is lost, it looks for the record in the list,
 * and again before the next attempt. If the record is there, it is returned and nothing is sent.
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
    /** The doubt ends only here. If a row is found after the action gave up, the next press looks for it again. */
    function answer(arrived: Row): Row {
      unanswered.delete(key);
      return arrived;
    }

    const lost = unanswered.get(key) as { before: Row[]; failure: HttpError } | undefined;
    if (lost) {
      // If the list can't be read, nothing is sent, and the outcome stays unknown.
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
      if (lost && failure instanceof HttpError) earlierRuledOut.add(failure);
      // Without the earlier list, an older record that looks the same could be taken for this one.
      if (!isAnswerLost(failure) || !before) throw failure;
      unanswered.set(key, { before, failure });
      if (navigator.onLine === false) throw failure;
      const search = retryUntilAnswered(() => findSince(before));
      const arrived = await answeredBy(failure, search);
      return arrived ? answer(arrived) : Promise.reject(failure);
    }
  };
}
