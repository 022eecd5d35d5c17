/*
 * Checks the waiting-time functions against a fixed moment that is passed in as the current time,
 * so the results don't depend on the real clock. The helpers build timestamps relative to that
 * moment and orders that hold just the fields under test.
 */
import { expect, it } from 'vitest';
import type { Order } from './ordersModel';
import {
  delayOf,
  elapsedLabel,
  longestCourseWait,
  minutesSince,
  orderToWatch,
  waitingSince,
} from './waitingTimes';

const NOW = Date.parse('2026-03-05T20:30:00Z');
/**
 * A negative number gives a moment in the future, so ago(-5) is five minutes after NOW.
 */
const ago = (minutes: number) => new Date(NOW - minutes * 60_000).toISOString();
const order = (status: Order['status'], updatedAt: string) => ({ status, updatedAt }) as Order;

// At NOW, READY has lasted 3 of its 4 minutes and PENDING 1 of 2, so nothing is late and the
// latest change wins. A minute later both are late, and 4 minutes beat 2.
it('a table shows the order that changed last, unless another one has waited too long', () => {
  const served = order('DELIVERED', ago(40));
  const ready = order('READY', ago(3));
  const sent = order('PENDING', ago(1));
  expect(orderToWatch([served, ready, sent], NOW)).toBe(sent);
  expect(orderToWatch([served, ready, sent], NOW + 60_000)).toBe(ready);
  expect(orderToWatch([], NOW)).toBeUndefined();
});

// A future requested time excuses a READY order but not a PENDING one, which still has to be
// accepted.
it.each([
  ['PENDING', 5, 10],
  ['READY', 5, 0],
  ['READY', -5, 10],
] as const)(
  'an order that has been %s for ten minutes and is wanted in %i minutes is %i minutes late',
  (status, wantedIn, delay) => {
    expect(delayOf({ ...order(status, ago(10)), requestedTime: ago(-wantedIn) }, NOW)).toBe(delay);
  },
);

// The delivered course is skipped despite its 70 minutes. The others count from their creation,
// not from their update a minute ago.
it('the waiting time of a table counts from its oldest unserved course', () => {
  const course = (status: Order['status'], minutes: number) => ({
    ...order(status, ago(1)),
    createdAt: ago(minutes),
  });
  const courses = [course('DELIVERED', 70), course('PENDING', 5), course('CONFIRMED', 20)];
  expect(longestCourseWait(courses, NOW)).toBe(20);
});

// The wait starts 15 minutes before the requested time, but not before the order was created.
it.each([
  ['was ordered an hour ago', undefined, 60],
  ['is wanted in three hours', ago(-180), 0],
  ['is wanted now', ago(0), 15],
])('an order that %s (requested time: %s) has waited %i minutes', (_, requestedTime, minutes) => {
  expect(minutesSince(waitingSince({ createdAt: ago(60), requestedTime }), NOW)).toBe(minutes);
});

it.each([
  [ago(-5), '< 1 min'],
  [ago(1.9), '1 min'],
  [ago(75), '75 min'],
  ['presto', '—'],
])('shows the time since %s as "%s"', (since, label) => {
  expect(elapsedLabel(since, NOW)).toBe(label);
});
