import type { DataTag, QueryClient, QueryKey } from '@tanstack/react-query';
import { fetchNow } from '../../core/cache/fetchNow';
import { isOutcomeUnknown } from '../../core/http/errors';
import type { HttpError } from '../../core/http/send';

/**
 * Checks with a fresh read whether a change was made. For the `isDone` of `useAction`:
 * `confirmedBy(staffQuery, (staff) => !staff.some(({ id }) => id === member.id))`.
 */
export const confirmedBy =
  <Data>(query: { queryKey: DataTag<QueryKey, Data, Error> }, isDone: (data: Data) => boolean) =>
  async (client: QueryClient) =>
    isDone(await fetchNow<Data, QueryKey>(client, query));

/** Shown after a lost answer: the first if the screen was refreshed, the second if it wasn't. */
export const CHECK_THE_SCREEN =
  'La risposta non è arrivata. Quello che vedi ora è aggiornato: controlla prima di riprovare.';
export const OUTCOME_NOT_KNOWN =
  "La risposta non è arrivata e non sappiamo se l'operazione è riuscita. Controlla prima di riprovare.";

/** Added to a refusal if the attempt before it got no answer, and may have succeeded. */
export const EARLIER_NOT_KNOWN =
  'Non sappiamo se il tentativo di prima è riuscito: controlla prima di riprovare.';

/** Failures of a retry, where a read has shown that no earlier attempt succeeded. */
export const earlierRuledOut = new WeakSet<HttpError>();

/** Pauses before each attempt. A dead spot affects the next read, too, but is usually left within seconds. */
const PAUSES_MS = [0, 1000, 2000];

/** Retries until there is an answer. Returns undefined if the connection doesn't come back, or the server refuses. */
export async function retryUntilAnswered<Answer>(ask: () => Promise<Answer>): Promise<Answer | undefined> {
  for (const pause of PAUSES_MS) {
    if (pause > 0) await new Promise((resolve) => setTimeout(resolve, pause));
    try {
      return await ask();
    } catch (error) {
      // The server has refused, and asking again won't change that.
      if (!isOutcomeUnknown(error)) return undefined;
    }
  }
  return undefined;
}

/**
 * After this time, users are told that the outcome is unknown. Reads that are still running update the screen later.
 */
const LONGEST_DOUBT_MS = 4000;

/** Returns undefined if the answer isn't there in time, counted from the failure. */
export const answeredBy = <Answer>(
  failure: HttpError,
  answer: Promise<Answer>,
): Promise<Answer | undefined> =>
  Promise.race([
    answer,
    new Promise<undefined>((resolve) => setTimeout(resolve, failure.at + LONGEST_DOUBT_MS - Date.now())),
  ]);

/** Excludes the close button of a notice. */
const PRESSED = ':is(a, button, label, summary):not(.toaster *)';

/**
 * Watches whether the user types or presses anything. The returned function ends the watch and says whether they did.
 */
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

/** Returns the usual message for an unknown outcome: `unknownWhether('il tavolo è stato creato')`. */
export const unknownWhether = (whether: string, check = "l'elenco") =>
  `Non sappiamo se ${whether}: controlla ${check} prima di riprovare.`;
