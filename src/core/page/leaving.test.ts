/*
 * Checks when failures may be shown after `leaveFor`, and when `beforeunload` reaches other
 * listeners. Fake timers stand in for the waiting times.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { leaveFor, unlessLeaving } from './leaving';

const show = vi.fn();

beforeEach(() => {
  vi.useFakeTimers();
  show.mockClear();
  // A fragment keeps the test's document in place. `unlessLeaving` has to come after this, because
  // it returns the promise that is current when called.
  leaveFor('#payment');
  void unlessLeaving().then(show);
});
afterEach(() => void vi.useRealTimers());

test('a failure waits while the page is being left, even on an iPhone, which has no event for that', async () => {
  // Half of the 20 seconds after which the page counts as not left.
  await vi.advanceTimersByTimeAsync(10_000);
  expect(show).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(show).toHaveBeenCalled();
});

test('a failure is shown once the user is back on a page that the browser has cached', async () => {
  // The user has pressed the link twice.
  leaveFor('#payment');
  // This event comes without `persisted` if the page is left before it has loaded.
  window.dispatchEvent(new Event('pageshow'));
  await vi.advanceTimersByTimeAsync(1000);
  expect(show).not.toHaveBeenCalled();
  // `show` waits for the promise of the first call, whose listener still works after the second
  // call has replaced it.
  window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted: true }));
  await vi.advanceTimersByTimeAsync(1000);
  expect(show).toHaveBeenCalled();
});

test('a tap on a telephone number does not ask about unsaved text, a later reload does', async () => {
  const ask = vi.fn();
  window.addEventListener('beforeunload', ask);
  document.body.innerHTML = '<a href="tel:+390541000">0541 000</a>';
  document.querySelector('a')?.dispatchEvent(new Event('click', { bubbles: true }));
  window.dispatchEvent(new Event('beforeunload'));
  expect(ask).not.toHaveBeenCalled();
  // The tap suppresses `beforeunload` for one second only.
  await vi.advanceTimersByTimeAsync(1000);
  window.dispatchEvent(new Event('beforeunload'));
  expect(ask).toHaveBeenCalledOnce();
  window.removeEventListener('beforeunload', ask);
});
