import type { ListedRecord } from '../../core/http/findListed';
import type { StaffSession } from '../../core/session/staffSession';

/** A change that waits on the phone until the server can be reached. The rules of the queue are below. */

export interface OutboxAction {
  method: 'POST' | 'PUT' | 'PATCH' | 'DELETE';
  url: string;
  body?: unknown;
  /** The text for the banner. */
  label: string;
  /** Identifies the record and the change. A newer action with the same key replaces this one. */
  key?: string;
  /** The record as the member saw it. If it has moved on since, the action is outdated, and never sent. */
  seen?: SeenRecord;
  id: string;
  createdAt: number;
  /** How often the server has refused the action. */
  attempts: number;
  /** The member who made the change, and their venue. Only their own session sends it. */
  member: string;
  venue: number;
  /** True if the action won't be sent any more, and somebody has to do it by hand. */
  givenUp?: boolean;
}

interface SeenRecord extends ListedRecord {
  /** The field with the status, if it isn't `status`. */
  statusField?: string;
  /** The status that the member saw, followed by those of their earlier steps. */
  statuses: readonly string[];
  /** The status to which this action leads. */
  target: string;
  /**
   * Statuses in which the action isn't needed any more. With any other status, the member is told that it failed. If
   * this is missing, they are never told.
   */
  settled?: readonly string[];
  /** The cached list in which the screens already show the record with the status `target`. */
  queryKey?: readonly unknown[];
}

/** The part of a queued change that the screen provides. */
export type OfflineAction = Pick<OutboxAction, 'method' | 'url' | 'body' | 'label' | 'key' | 'seen'>;

export type OutboxMember = Pick<StaffSession, 'email' | 'restaurantId'>;

export const OUTBOX_KEEP_LAST = 100;
export const OUTBOX_MAX_ATTEMPTS = 5;

const isOf = (action: OutboxAction, { email, restaurantId }: OutboxMember) =>
  action.member === email && action.venue === restaurantId;

/** Returns what the member's session still has to send, in order. */
export const pendingOf = (stored: readonly OutboxAction[], member: OutboxMember) =>
  stored.filter((action) => !action.givenUp && isOf(action, member));

/** Returns the status to which a queued action leads. Screens show the record as if it already had this status. */
export const queuedStatus = <Status extends string>(pending: readonly OutboxAction[], key: string) =>
  pending.find((action) => action.key === key)?.seen?.target as Status | undefined;

const isInVenue = (action: OutboxAction, { restaurantId }: OutboxMember) => action.venue === restaurantId;

/**
 * Returns the actions that somebody has to do by hand. Those of other venues aren't the member's business. Actions from
 * an older version of the app name neither venue nor member, so no session may send them.
 */
export const givenUpOf = (stored: readonly OutboxAction[], member: OutboxMember) =>
  stored.filter((action) => !action.member || (action.givenUp && isInVenue(action, member)));

/** Returns what colleagues have left on this phone. It is sent when they sign in here again. */
export const colleaguesOf = (stored: readonly OutboxAction[], member: OutboxMember) =>
  stored.filter((action) => !action.givenUp && isInVenue(action, member) && !isOf(action, member));

/** Adds an action to the queue. Beyond the limit, the oldest one is given up, and reported as such. */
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
  // A stock count goes to the end, after the movements that it includes. A status change keeps its place.
  if (!older || !action.seen) return [...stored.filter((queued) => !isOlder(queued)), action];
  // The older action may have arrived although its answer was lost, so both statuses are expected.
  const passed = [...new Set([...(older.seen?.statuses ?? []), ...action.seen.statuses])];
  // Forget the steps that were undone: if the record has one of their statuses, a colleague has set it.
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

/** Counts another refusal by the server. After too many, the action is given up. */
export const withRefusal = (stored: readonly OutboxAction[], id: string): OutboxAction[] =>
  stored.map((action) => {
    if (action.id !== id) return action;
    const attempts = action.attempts + 1;
    return { ...action, attempts, givenUp: attempts >= OUTBOX_MAX_ATTEMPTS };
  });
