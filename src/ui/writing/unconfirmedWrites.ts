import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { hasNoLine } from '../../core/http/errors';
import type { HttpError } from '../../core/http/send';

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

/** What a refusal leaves open: whether the try before it has worked, which got no answer. */
export const EARLIER_NOT_KNOWN =
  'Non sappiamo se il tentativo di prima è riuscito: controlla prima di riprovare.';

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
      if (!hasNoLine(error)) return undefined;
    }
  }
  return undefined;
}

/** Nobody waits longer before he is told that the outcome isn't known. What is being read still reaches the screen. */
const LONGEST_DOUBT_MS = 4000;

/** None when the answer isn't there in time, counted from the failure that made it necessary. */
export const answeredBy = <Answer>(
  failure: HttpError,
  answer: Promise<Answer>,
): Promise<Answer | undefined> =>
  Promise.race([
    answer,
    new Promise<undefined>((resolve) => setTimeout(resolve, failure.at + LONGEST_DOUBT_MS - Date.now())),
  ]);

/** Not what closes a notice. */
const PRESSED = ':is(a, button, label, summary):not(.toaster *)';

/** The returned function tells whether the person has typed or pressed anything since, and ends the watch. */
export function watchPerson(): () => boolean {
  const watch = new AbortController();
  const notice = ({ type, target }: Event) => {
    if (type === 'input' || (target as Element).closest(PRESSED)) watch.abort();
  };
  for (const type of ['input', 'click'])
    document.addEventListener(type, notice, { capture: true, signal: watch.signal });
  return () => {
    const hasActed = watch.signal.aborted;
    watch.abort();
    return hasActed;
  };
}

/** The usual sentence: `unknownWhether('il tavolo è stato creato')`. */
export const unknownWhether = (whether: string, check = "l'elenco") =>
  `Non sappiamo se ${whether}: controlla ${check} prima di riprovare.`;
