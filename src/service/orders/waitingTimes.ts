import { serverTime } from '../../core/http/serverClock';
import { lastChangeOf, latestChangeFirst, type Order } from './ordersModel';
import type { OrderStatus } from './orderStatus';

/** How long guests have been waiting, and when that is too long. */

const MINUTE = 60_000;

/** Returns the full minutes that have passed, or 0 for an invalid or future time. */
export function minutesSince(since: Date | string | number, now: number = serverTime()): number {
  const minutes = Math.floor((now - new Date(since).getTime()) / MINUTE);
  return minutes > 0 ? minutes : 0;
}

export function formatWaitTime(minutes: number): string {
  return minutes < 60 ? `${minutes}min` : `${Math.floor(minutes / 60)}h ${minutes % 60}min`;
}

/** Returns "< 1 min" or "12 min", or "—" for an invalid time. */
export function elapsedLabel(since: string, now?: number): string {
  if (Number.isNaN(new Date(since).getTime())) return '—';
  const minutes = minutesSince(since, now);
  return minutes < 1 ? '< 1 min' : `${minutes} min`;
}

/** Returns how to highlight a course that wasn't served yet, by the minutes that guests have waited for it. */
export function waitUrgency(minutes: number): 'warn' | 'urgent' | null {
  if (minutes >= 15) return 'urgent';
  return minutes >= 10 ? 'warn' : null;
}

/** How long before the requested time an order is started. */
const HEAD_START = 15 * MINUTE;

/** Returns when the wait for an order starts. With a requested time, that is shortly before it. */
export const waitingSince = ({ createdAt, requestedTime }: Pick<Order, 'createdAt' | 'requestedTime'>) =>
  Math.max(Date.parse(createdAt), Date.parse(requestedTime ?? '') - HEAD_START || 0);

/** How many minutes an order can keep its status before it is late. A served order is never late. */
export const SERVICE_WAIT_THRESHOLDS: Partial<Record<OrderStatus, number>> = {
  PENDING: 2,
  READY: 4,
  CONFIRMED: 25,
};

export const waitsTooLong = (status: OrderStatus, minutes: number): boolean =>
  minutes >= (SERVICE_WAIT_THRESHOLDS[status] ?? Infinity);

type Dated = Pick<Order, 'status' | 'createdAt' | 'updatedAt' | 'requestedTime'>;

/** Returns how many minutes the order has had its status, if that is too long. Otherwise 0. */
export function delayOf(order: Dated, now = serverTime()): number {
  const { status, requestedTime } = order;
  // An order for later may be in preparation until then, or wait to be picked up.
  if (status !== 'PENDING' && requestedTime && new Date(requestedTime).getTime() > now) return 0;
  const minutes = minutesSince(lastChangeOf(order), now);
  return waitsTooLong(status, minutes) ? minutes : 0;
}

export const longestDelay = (orders: readonly Dated[], now?: number): number =>
  Math.max(0, ...orders.map((order) => delayOf(order, now)));

/** Returns how long a table has waited for its oldest unserved course. */
export const longestCourseWait = (courses: readonly Dated[], now?: number): number =>
  Math.max(
    0,
    ...courses
      .filter(({ status }) => status !== 'DELIVERED')
      .map((course) => minutesSince(waitingSince(course), now)),
  );

/**
 * Returns the order that decides how a table is shown: the one with the longest delay, or else the last that changed.
 */
export const orderToWatch = (orders: readonly Order[], now?: number): Order | undefined =>
  orders
    .toSorted((left, right) => delayOf(right, now) - delayOf(left, now) || latestChangeFirst(left, right))
    .at(0);
