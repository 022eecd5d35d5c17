import { hasNoAnswer } from '../http/errors';
import { queryClient } from '../http/queryClient';
import { connectionRestored } from './connectionRestored';

/**
 * A router that dies leaves the device "online", and no event tells when the server can be reached again: only
 * a read that gets its answer does. While nobody answers, one read is repeated at short intervals. When it succeeds,
 * streams and queued changes resume through `connectionRestored`, and failed reads through `queryClient`.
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
  // A read that has data is repeated unseen; any other would show its skeleton each time.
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

/** Watches the reads of all screens. Returns what ends it. */
export function watchConnection(): () => void {
  let lastAnswerAt = 0;
  const startedAt = new WeakMap<object, number>();
  const unsubscribe = queryClient.getQueryCache().subscribe((event) => {
    if (event.type !== 'updated') return;
    const { action, query } = event;
    if (action.type === 'fetch') startedAt.set(query, Date.now());
    if (action.type === 'error' && hasNoAnswer(action.error)) {
      // Where others were answered meanwhile, one read without an answer tells nothing about the line.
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
