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

/**
 * Changes that found no network wait here, also while the app is closed, and are sent in order once the
 * server answers again.
 */

export const OUTBOX_SYNC_INTERVAL_MS = 30_000;

/** A request that hangs in a bad network must not hold up the others for ever. */
const PATIENCE_MS = 20_000;

/** The member whose actions are sent, and the signal that ends with his session. */
interface OutboxSession {
  member: OutboxMember;
  signal: AbortSignal;
}
let session: OutboxSession | undefined;

// ── What the screens see ────────────────────────────────────────────────────────────────────────────

interface OutboxState {
  pending: OutboxAction[];
  givenUp: OutboxAction[];
  /** What colleagues have left on this phone. */
  colleagues: OutboxAction[];
  /** A replay is running. */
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

/** Another tab may have changed the queue. */
const refreshOutboxPending = () =>
  readOutbox()
    .then(show)
    .catch((error) => console.warn('[mobile/outbox] coda non leggibile:', error));

// ── What the screens do ─────────────────────────────────────────────────────────────────────────────

/** Keeps a change that got no answer, to send it later. False when it could not be kept. */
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

/** The action is no longer to be sent: taken back, done by hand, or read that it never will be. */
export async function abandonOutboxAction(id: string): Promise<void> {
  await change((stored) => withoutAction(stored, id));
  // The screens may show it as done.
  void queryClient.invalidateQueries();
}

// ── Sending ─────────────────────────────────────────────────────────────────────────────────────────

/** Sends what waits, in order, up to the first that doesn't pass. */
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
    // Read anew each time: actions are queued and replaced while others are on their way.
    const [next] = pendingOf(await readOutbox(), member);
    if (!next || !(await passes(next, signal))) break;
    sent += 1;
  }
  // Whatever the screens show may have been read before.
  if (sent > 0) void queryClient.invalidateQueries();
}

/** Whether the action has left the queue. */
async function passes(action: OutboxAction, signal: AbortSignal): Promise<boolean> {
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

/** Once the session is over, nothing is sent any more: it would go out under the next member's name. */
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

/** Sends whenever there may be a network, for as long as the member's session lasts. Returns what ends it. */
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
