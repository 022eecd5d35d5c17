import { hasNoAnswer } from '../http/errors';
import { queryClient } from '../http/queryClient';
import { lineReturns } from './lineReturns';

/**
 * A router that dies leaves the device "online", and no event tells when the server can be reached again: only
 * a read that gets its answer does. While nobody answers, one read asks at short intervals. Its answer wakes
 * what waits: streams and queued changes here, failed reads in `queryClient`.
 */

const ASK_EVERY_MS = 5_000;

let asking: ReturnType<typeof setInterval> | undefined;

/** Something waits for the line: from now on it is asked for. */
export function askForLine(): void {
  asking ??= setInterval(ask, ASK_EVERY_MS);
}

function ask(): void {
  if (document.hidden || !navigator.onLine) return;
  const shown = queryClient.getQueryCache().findAll({ type: 'active' });
  // A read that has data is repeated unseen; any other would show its skeleton each time.
  const withData = shown.filter(({ state }) => state.data !== undefined);
  const read = withData.find(({ state }) => hasNoAnswer(state.error)) ?? withData[0] ?? shown[0];
  if (read)
    void queryClient.refetchQueries({ queryKey: read.queryKey, exact: true }, { cancelRefetch: false });
}

function wake(): void {
  clearInterval(asking);
  asking = undefined;
  lineReturns.notify();
}

/** Watches the reads of all screens. Returns what ends it. */
export function watchLine(): () => void {
  let heardAt = 0;
  const begunAt = new WeakMap<object, number>();
  const stopReading = queryClient.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return;
    const { action, query } = event;
    if (action.type === 'fetch') begunAt.set(query, Date.now());
    if (action.type === 'error' && hasNoAnswer(action.error)) {
      // Where others were answered meanwhile, one read without an answer tells nothing about the line.
      if ((begunAt.get(query) ?? 0) > heardAt) askForLine();
    }
    if (action.type !== 'success' || action.manual) return;
    heardAt = Date.now();
    if (asking) wake();
  });
  window.addEventListener('online', wake);
  return () => {
    stopReading();
    window.removeEventListener('online', wake);
    clearInterval(asking);
    asking = undefined;
  };
}
