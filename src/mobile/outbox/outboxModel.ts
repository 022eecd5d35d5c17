import type { ListedRecord } from '../../core/http/findListed';
import type { StaffSession } from '../../core/session/staffSession';

/** The changes that wait on the phone until the server can be reached, and the rules of their queue. */

export interface OutboxAction {
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  url: string;
  body?: unknown;
  /** What the banner says of it. */
  label: string;
  /** Names the record and the change. A newer action with the same key replaces this one. */
  key?: string;
  /** The record as the member saw it. Once it has moved on, the action is out of date and never sent. */
  seen?: SeenRecord;
  id: string;
  createdAt: number;
  /** How often the server has refused it. */
  attempts: number;
  /** Whose change it is, and in which venue. Nobody else's session sends it. */
  member: string;
  venue: number;
  /** It is no longer sent: somebody has to do it by hand. */
  givenUp?: boolean;
}

interface SeenRecord extends ListedRecord {
  /** The field that holds the status, where it isn't `status`. */
  statusField?: string;
  /** Where the member found it, then where his earlier steps led. */
  statuses: readonly string[];
  /** Where this action leads. */
  target: string;
  /** Where the action isn't needed any more. If the record has moved anywhere else, the member is told; without these he never is. */
  settled?: readonly string[];
}

/** What a screen says of a change that it wants to be sent later. */
export type OfflineAction = Pick<OutboxAction, 'method' | 'url' | 'body' | 'label' | 'key' | 'seen'>;

export type OutboxMember = Pick<StaffSession, 'email' | 'restaurantId'>;

export const OUTBOX_KEEP_LAST = 100;
export const OUTBOX_MAX_ATTEMPTS = 5;

const isOf = (action: OutboxAction, { email, restaurantId }: OutboxMember) =>
  action.member === email && action.venue === restaurantId;

/** What the member's session still has to send, in order. */
export const pendingOf = (stored: readonly OutboxAction[], member: OutboxMember) =>
  stored.filter((action) => !action.givenUp && isOf(action, member));

/** The status to which a waiting action leads. Screens show the record as if it were there already. */
export const queuedStatus = <Status extends string>(pending: readonly OutboxAction[], key: string) =>
  pending.find((action) => action.key === key)?.seen?.target as Status | undefined;

const isInVenue = (action: OutboxAction, { restaurantId }: OutboxMember) => action.venue === restaurantId;

/**
 * What is no longer sent, so that somebody has to do it by hand. Other venues' is none of the member's business. What
 * an older version has left names neither venue nor member: no session may send it.
 */
export const givenUpOf = (stored: readonly OutboxAction[], member: OutboxMember) =>
  stored.filter((action) => !action.member || (action.givenUp && isInVenue(action, member)));

/** What colleagues have left on this phone. It is sent when they sign in here again. */
export const colleaguesOf = (stored: readonly OutboxAction[], member: OutboxMember) =>
  stored.filter((action) => !action.givenUp && isInVenue(action, member) && !isOf(action, member));

/** Puts the action into the queue. Beyond the limit the oldest is given up, and so reported. */
export function withAction(stored: readonly OutboxAction[], action: OutboxAction): OutboxAction[] {
  const queue = replaceOlder(stored, action);
  const waiting = queue.filter(({ givenUp }) => !givenUp);
  const oldest = waiting.length > OUTBOX_KEEP_LAST ? waiting[0] : undefined;
  return oldest ? withGivenUp(queue, oldest.id) : queue;
}

function replaceOlder(stored: readonly OutboxAction[], action: OutboxAction): OutboxAction[] {
  const isOlder = (queued: OutboxAction) =>
    action.key !== undefined && queued.key === action.key && isSameSender(queued, action);
  const older = stored.find(isOlder);
  // A stock count goes to the end, after the movements before it; a status change keeps its place.
  if (!older || !action.seen) return [...stored.filter((queued) => !isOlder(queued)), action];
  // The older one may have reached the server although its answer was lost: either state is as expected.
  const passed = [...new Set([...(older.seen?.statuses ?? []), ...action.seen.statuses])];
  // A step that was taken back is forgotten: if the server stands there, a colleague has put it there.
  const undoneFrom = passed.indexOf(action.seen.target);
  if (undoneFrom === 0) return withoutAction(stored, older.id);
  const statuses = undoneFrom > 0 ? passed.slice(0, undoneFrom) : passed;
  const merged = { ...action, seen: { ...action.seen, statuses } };
  return stored.map((queued) => (queued === older ? merged : queued));
}

const isSameSender = (queued: OutboxAction, { member, venue }: OutboxAction) =>
  !queued.givenUp && queued.member === member && queued.venue === venue;

export const withoutAction = (stored: readonly OutboxAction[], id: string): OutboxAction[] =>
  stored.filter((action) => action.id !== id);

export const withGivenUp = (stored: readonly OutboxAction[], id: string): OutboxAction[] =>
  stored.map((action) => (action.id === id ? { ...action, givenUp: true } : action));

/** The server has refused the action once more. */
export const withRefusal = (stored: readonly OutboxAction[], id: string): OutboxAction[] =>
  stored.map((action) => {
    if (action.id !== id) return action;
    const attempts = action.attempts + 1;
    return { ...action, attempts, givenUp: attempts >= OUTBOX_MAX_ATTEMPTS };
  });
