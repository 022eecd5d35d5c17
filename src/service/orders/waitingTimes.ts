import { serverTime } from '../../core/http/serverClock';
import { lastChangeOf, latestChangeFirst, type Order } from './ordersModel';
import type { OrderStatus } from './orderStatus';

/** How long guests have been waiting, and when that is too long. */

const MINUTE = 60_000;

/** The whole minutes that have passed; 0 for a moment that can't be read or is still to come. */
export function minutesSince(since: Date | string | number, now: number = serverTime()): number {
  const minutes = Math.floor((now - new Date(since).getTime()) / MINUTE);
  return minutes > 0 ? minutes : 0;
}

export function formatWaitTime(minutes: number): string {
  return minutes < 60 ? `${minutes}min` : `${Math.floor(minutes / 60)}h ${minutes % 60}min`;
}

/** "< 1 min", "12 min"; "—" for a moment that can't be read. */
export function elapsedLabel(since: string, now?: number): string {
  if (Number.isNaN(new Date(since).getTime())) return '—';
  const minutes = minutesSince(since, now);
  return minutes < 1 ? '< 1 min' : `${minutes} min`;
}

/** How a course that the kitchen hasn't finished is marked, by the minutes since it was sent. */
export function waitUrgency(minutes: number): 'warn' | 'urgent' | null {
  if (minutes >= 15) return 'urgent';
  return minutes >= 10 ? 'warn' : null;
}

/** What is wanted for a certain time isn't begun long before. */
const HEAD_START = 15 * MINUTE;

/** Since when guests wait for the order. Whoever fetches it at nine doesn't wait at seven. */
export const waitingSince = ({ createdAt, requestedTime }: Pick<Order, 'createdAt' | 'requestedTime'>) =>
  Math.max(Date.parse(createdAt), Date.parse(requestedTime ?? '') - HEAD_START || 0);

/** After how many minutes in the same state an order calls for somebody. Who has been served waits for nothing. */
export const SERVICE_WAIT_THRESHOLDS: Partial<Record<OrderStatus, number>> = {
  PENDING: 2,
  READY: 4,
  CONFIRMED: 25,
};

export const waitsTooLong = (status: OrderStatus, minutes: number): boolean =>
  minutes >= (SERVICE_WAIT_THRESHOLDS[status] ?? Infinity);

type Dated = Pick<Order, 'status' | 'createdAt' | 'updatedAt' | 'requestedTime'>;

/** For how many minutes the order has been in its state when that is too long, else 0. */
export function delayOf(order: Dated, now = serverTime()): number {
  const { status, requestedTime } = order;
  // What is wanted for later may be in preparation until then, or wait for who fetches it.
  if (status !== 'PENDING' && requestedTime && new Date(requestedTime).getTime() > now) return 0;
  const minutes = minutesSince(lastChangeOf(order), now);
  return waitsTooLong(status, minutes) ? minutes : 0;
}

export const longestDelay = (orders: readonly Dated[], now?: number): number =>
  Math.max(0, ...orders.map((order) => delayOf(order, now)));

/** How long a table has waited for the oldest course that hasn't been served. */
export const longestCourseWait = (courses: readonly Dated[], now?: number): number =>
  Math.max(
    0,
    ...courses
      .filter(({ status }) => status !== 'DELIVERED')
      .map((course) => minutesSince(waitingSince(course), now)),
  );

/** The order that a table is judged by: the one that has waited too long, else the last that changed. */
export const orderToWatch = (orders: readonly Order[], now?: number): Order | undefined =>
  orders
    .toSorted((left, right) => delayOf(right, now) - delayOf(left, now) || latestChangeFirst(left, right))
    .at(0);
