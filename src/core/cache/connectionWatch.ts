import { hasNoAnswer } from '../http/errors';
import { queryClient } from '../http/queryClient';
import { connectionRestored } from './connectionRestored';

/**
 * A dead router leaves the device "online", and no event tells when the server is back. So one read is repeated until
 * it succeeds. Then streams and queued changes resume (`connectionRestored`), and failed reads are repeated.
 */

const POLL_INTERVAL_MS = 5_000;

let polling: ReturnType<typeof setInterval> | undefined;

/** Polls the server until it answers. */
export function pollConnection(): void {
  polling ??= setInterval(poll, POLL_INTERVAL_MS);
}

function poll(): void {
  if (document.hidden || !navigator.onLine) return;
  const shown = queryClient.getQueryCache().findAll({ type: 'active' });
  // Prefer a read that already has data: any other would show its skeleton at each attempt.
  const withData = shown.filter(({ state }) => state.data !== undefined);
  const read = withData.find(({ state }) => hasNoAnswer(state.error)) ?? withData[0] ?? shown[0];
  if (read)
    void queryClient.refetchQueries({ queryKey: read.queryKey, exact: true }, { cancelRefetch: false });
}

function announceRestored(): void {
  clearInterval(polling);
  polling = undefined;
  connectionRestored.notify();
}

/** Watches the reads of all screens. Returns a function that stops watching. */
export function watchConnection(): () => void {
  let lastAnswerAt = 0;
  const startedAt = new WeakMap<object, number>();
  const unsubscribe = queryClient.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return;
    const { action, query } = event;
    if (action.type === 'fetch') startedAt.set(query, Date.now());
    if (action.type === 'error' && hasNoAnswer(action.error)) {
      // If others were answered in the meantime, one read without an answer says nothing about the connection.
      if ((startedAt.get(query) ?? 0) > lastAnswerAt) pollConnection();
    }
    if (action.type !== 'success' || action.manual) return;
    lastAnswerAt = Date.now();
    if (polling) announceRestored();
  });
  window.addEventListener('online', announceRestored);
  return () => {
    unsubscribe();
    window.removeEventListener('online', announceRestored);
    clearInterval(polling);
    polling = undefined;
  };
}
