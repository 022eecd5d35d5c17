import { useSyncExternalStore } from 'react';
import { connectionRestored } from '../../core/cache/connectionRestored';
import { pollConnection } from '../../core/cache/connectionWatch';
import { apiClient } from '../../core/http/apiClient';
import { isNetworkError } from '../../core/http/errors';
import { findListed } from '../../core/http/findListed';
import { queryClient } from '../../core/http/queryClient';
import { Listeners } from '../../core/listeners';
import { oneTabAtATime } from '../../core/page/oneTabAtATime';
import { clientRequestId } from '../../core/text/values';
import {
  colleaguesOf,
  givenUpOf,
  pendingOf,
  withAction,
  withGivenUp,
  withoutAction,
  withRefusal,
  type OfflineAction,
  type OutboxAction,
  type OutboxMember,
} from './outboxModel';
import { changeOutbox, OUTBOX_STORAGE_KEY, readOutbox } from './outboxStore';

/** Queues changes while there is no network, and sends them in order afterwards, even after a restart of the app. */

export const OUTBOX_SYNC_INTERVAL_MS = 30_000;

/** In a bad network, a request that hangs must not block the others forever. */
const PATIENCE_MS = 20_000;

/** The member whose actions are sent, and a signal that aborts when their session ends. */
interface OutboxSession {
  member: OutboxMember;
  signal: AbortSignal;
}
let session: OutboxSession | undefined;

// ── State ───────────────────────────────────────────────────────────────────────────────────────────

interface OutboxState {
  pending: OutboxAction[];
  givenUp: OutboxAction[];
  /** Actions that colleagues have left on this phone. */
  colleagues: OutboxAction[];
  /** True while the queue is being sent. */
  flushing: boolean;
}

const NOTHING = { pending: [], givenUp: [], colleagues: [] };

let state: OutboxState = { ...NOTHING, flushing: false };
const listeners = new Listeners();

function setState(changes: Partial<OutboxState>): void {
  state = { ...state, ...changes };
  listeners.notify();
}

export const useOutbox = () => useSyncExternalStore(listeners.subscribe, () => state);

function show(stored: readonly OutboxAction[]): void {
  if (!session) return;
  const { member } = session;
  setState({
    pending: pendingOf(stored, member),
    givenUp: givenUpOf(stored, member),
    colleagues: colleaguesOf(stored, member),
  });
}

async function change(how: Parameters<typeof changeOutbox>[0]): Promise<void> {
  show(await changeOutbox(how));
}

/** Reads the queue again, because another tab may have changed it. */
const refreshOutboxPending = () =>
  readOutbox()
    .then(show)
    .catch((error) => console.warn('[mobile/outbox] coda non leggibile:', error));

// ── Queue ───────────────────────────────────────────────────────────────────────────────────────────

/** Saves a change that got no answer, to send it later. Returns false if it couldn't be saved. */
export async function queueOfflineAction(action: OfflineAction): Promise<boolean> {
  if (!session) return false;
  const { email: member, restaurantId: venue } = session.member;
  const stamp = { id: clientRequestId(), createdAt: Date.now(), attempts: 0, member, venue };
  try {
    await change((stored) => withAction(stored, { ...action, ...stamp }));
    pollConnection();
    return true;
  } catch (error) {
    console.warn('[mobile/outbox] azione non accodata:', error);
    return false;
  }
}

/** Removes an action that won't be sent any more: it was cancelled, done by hand, or reported as failed. */
export async function abandonOutboxAction(id: string): Promise<void> {
  const seen = state.pending.find((action) => action.id === id)?.seen;
  await change((stored) => withoutAction(stored, id));
  // The screens may already show it as done, and can't read the record again until there is a network.
  if (seen?.queryKey)
    queryClient.setQueryData<{ id: number }[]>(seen.queryKey, (rows) =>
      rows?.map((row) => (row.id === seen.id ? { ...row, status: seen.statuses[0] } : row)),
    );
  void queryClient.invalidateQueries();
}

// ── Sending ─────────────────────────────────────────────────────────────────────────────────────────

/** Sends the queued actions in order, and stops at the first one that fails. */
export async function flushOutbox(): Promise<void> {
  await refreshOutboxPending();
  if (!session || state.flushing || state.pending.length === 0) return;
  const current = session;
  setState({ flushing: true });
  try {
    await oneTabAtATime(OUTBOX_STORAGE_KEY, () => drainOutbox(current));
  } catch (error) {
    console.warn('[mobile/outbox] invio interrotto:', error);
  } finally {
    setState({ flushing: false });
  }
}

async function drainOutbox({ member, signal }: OutboxSession): Promise<void> {
  let sent = 0;
  for (;;) {
    // Read the queue again each time, because actions are added and replaced while others are being sent.
    const [next] = pendingOf(await readOutbox(), member);
    if (!next || !(await sendAndDequeue(next, signal))) break;
    sent += 1;
  }
  // The screens may still show data from before these changes.
  if (sent > 0) void queryClient.invalidateQueries();
}

/** Returns true if the action has left the queue. */
async function sendAndDequeue(action: OutboxAction, signal: AbortSignal): Promise<boolean> {
  let leave: typeof withoutAction;
  try {
    leave = (await sendOutboxAction(action, signal)) === 'undone' ? withGivenUp : withoutAction;
  } catch (error) {
    if (!isNetworkError(error)) await change((stored) => withRefusal(stored, action.id));
    return false;
  }
  await change((stored) => leave(stored, action.id));
  return true;
}

/** Once the session is over, nothing more is sent, because it would go out as the next member. */
async function sendOutboxAction(action: OutboxAction, signal: AbortSignal) {
  const { method, url, body: data, seen } = action;
  const patience = { signal, timeout: PATIENCE_MS };
  if (seen) {
    const record = await findListed<{ id: number } & Record<string, unknown>>(seen, patience);
    if (!record) return 'undone';
    const status = String(record[seen.statusField ?? 'status']);
    if (!seen.statuses.includes(status))
      return !seen.settled || seen.settled.includes(status) ? 'overtaken' : 'undone';
  }
  await apiClient.request({ method, url, data, ...patience });
  return 'sent';
}

/** Sends the queue whenever there may be a network, until the session ends. Returns a function that stops this. */
export function startOutboxSync(member: OutboxMember, interval = OUTBOX_SYNC_INTERVAL_MS): () => void {
  const ending = new AbortController();
  const { signal } = ending;
  session = { member, signal };

  const flush = () => void flushOutbox();
  const onStorage = ({ key }: StorageEvent) => key === OUTBOX_STORAGE_KEY && void refreshOutboxPending();
  flush();
  window.addEventListener('storage', onStorage, { signal });
  const stopListening = connectionRestored.subscribe(flush);
  const timer = setInterval(flush, interval);
  return () => {
    ending.abort();
    stopListening();
    clearInterval(timer);
    if (session?.signal !== signal) return;
    session = undefined;
    setState(NOTHING);
  };
}
