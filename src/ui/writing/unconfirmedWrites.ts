import { useQueryClient, type DataTag, type QueryClient, type QueryKey } from '@tanstack/react-query';
import { useState } from 'react';
import { fetchNow } from '../../core/cache/fetchNow';
import { errorStatus, isAnswerLost } from '../../core/http/errors';

/** How a write is recognised among the server's records. */
export interface Lookup<Row> {
  /** The query of the list that shows it. See `listIn` for one that answers more. */
  list: { queryKey: DataTag<QueryKey, Row[], Error>; rowsIn?: (data: unknown) => Row[] };
  isIt: (row: NoInfer<Row>) => boolean;
  /** Tells this write from others of the same action. */
  key?: string;
}

export interface IfUnconfirmed<Row = never> {
  say: string;
  /** Looks for the write after the loss, and again before it is repeated. If it is there, the action has worked. */
  find?: Lookup<Row>;
  /** What the screen does about it, such as leading to where the person can check. */
  onUnconfirmed?: () => void;
}

/**
 * How a fresh read tells that a change was made, for `isDone` of `useAction`:
 * `confirmedBy(staffQuery, (staff) => !staff.some(({ id }) => id === member.id))`.
 */
export const confirmedBy =
  <Data>(query: { queryKey: DataTag<QueryKey, Data, Error> }, isDone: (data: Data) => boolean) =>
  async (client: QueryClient) =>
    isDone(await fetchNow<Data, QueryKey>(client, query));

/** What is said of a lost answer when the screen has been read again, and when it hasn't. */
export const CHECK_THE_SCREEN =
  'La risposta non è arrivata. Quello che vedi ora è aggiornato: controlla prima di riprovare.';
export const OUTCOME_NOT_KNOWN =
  "La risposta non è arrivata e non sappiamo se l'operazione è riuscita. Controlla prima di riprovare.";

/** What took the answer takes the next read too, but a dead spot is often left within seconds. */
const PAUSES_MS = [0, 1000, 2000];

/** Asks until there is an answer; none when the line stays away. */
export async function retryUntilAnswered<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  for (const pause of PAUSES_MS) {
    if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
    try {
      return await ask();
    } catch (error) {
      // A refusal is an answer, and won't change by asking again.
      if (![undefined, 502, 504].includes(errorStatus(error))) return undefined;
    }
  }
  return undefined;
}

/** Nobody waits longer before he is told that the outcome isn't known. What is being read still reaches the screen. */
const LONGEST_DOUBT_MS = 4000;

const endsOfDoubt = new WeakMap<object, number>();

/** The same for all that looks into one lost answer, counted from its loss. */
export function endOfDoubt(failure: unknown): number {
  const loss = failure as object;
  const end = endsOfDoubt.get(loss) ?? Date.now() + LONGEST_DOUBT_MS;
  endsOfDoubt.set(loss, end);
  return end;
}

/** None when the answer isn't there in time. */
export const answeredBy = <Answer>(end: number, answer: Promise<Answer>): Promise<Answer | undefined> =>
  Promise.race([answer, new Promise<undefined>((resolve) => setTimeout(resolve, end - Date.now()))]);

/** Reads again all that is on the screen. False when some of it could not be read by the given time. */
export async function rereadScreen(client: QueryClient, end: number): Promise<boolean> {
  const asked = Date.now();
  const shown = () => client.getQueryCache().findAll({ type: 'active' });
  const reading = retryUntilAnswered(async () => {
    await client.invalidateQueries();
    const failed = shown().find(({ state }) => state.error);
    if (failed) throw failed.state.error;
  });
  await answeredBy(end, reading);
  return shown().length > 0 && shown().every(({ state }) => !state.error && state.dataUpdatedAt >= asked);
}

/** The usual sentence: `unknownWhether('il tavolo è stato creato')`. */
export const unknownWhether = (whether: string, check = "l'elenco") =>
  `Non sappiamo se ${whether}: controlla ${check} prima di riprovare.`;

/** The list within what its query answers: `listIn(forumThreadQuery(id), ({ posts }) => posts)`. */
export const listIn = <Data, Row>(
  query: { queryKey: DataTag<QueryKey, Data, Error> },
  rowsIn: (data: Data) => Row[],
) => ({ ...query, rowsIn }) as unknown as Lookup<Row>['list'];

/** For the creation of a record that is known by its name. */
export const byName = <Row extends { name: string }>(list: Lookup<Row>['list'], name: string) => ({
  list,
  key: name.trim(),
  isIt: (row: Row) => row.name.trim() === name.trim(),
});

/**
 * What `ifUnconfirmed.find` of `useAction` does. Only an action that makes several records in a row uses it
 * directly, around each of them.
 */
export function useSendOnce() {
  const client = useQueryClient();
  /** For each unanswered write, the list as it was before it was sent. */
  const [unanswered] = useState(() => new Map<string, unknown[]>());

  return async function sendOnce<Result, Row extends { id: number }>(
    send: () => Promise<Result>,
    { list, isIt, key = '' }: Lookup<Row>,
  ): Promise<Result | Row> {
    const rowsIn = (data: Row[]) => list.rowsIn?.(data) ?? data;
    async function findSince(before: Row[]): Promise<Row | undefined> {
      const now = rowsIn(await fetchNow<Row[], QueryKey>(client, list));
      const arrived = now.find((row) => isIt(row) && !before.some((old) => old.id === row.id && isIt(old)));
      if (arrived) unanswered.delete(key);
      return arrived;
    }

    const beforeLoss = unanswered.get(key) as Row[] | undefined;
    const arrivedLate = beforeLoss && (await findSince(beforeLoss));
    if (arrivedLate) return arrivedLate;

    const known = client.getQueryData<Row[]>(list.queryKey);
    const before = beforeLoss ?? (known && rowsIn(known));
    try {
      const answer = await send();
      unanswered.delete(key);
      return answer;
    } catch (failure) {
      // Without the list of before, an older record that looks the same would pass for this one.
      if (!isAnswerLost(failure) || !before) throw failure;
      unanswered.set(key, before);
      if (navigator.onLine === false) throw failure;
      const search = retryUntilAnswered(() => findSince(before));
      return (await answeredBy(endOfDoubt(failure), search)) ?? Promise.reject(failure);
    }
  };
}
