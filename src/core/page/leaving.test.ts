import { expect, test, vi } from 'vitest';
import { leaveFor, unlessLeaving } from './leaving';

test('a failure waits while the way leads elsewhere, also on an iPhone, which has no event for it', async () => {
  vi.useFakeTimers();
  const show = vi.fn();
  leaveFor('#payment');
  void unlessLeaving().then(show);
  await vi.advanceTimersByTimeAsync(10_000);
  expect(show).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(10_000);
  expect(show).toHaveBeenCalled();
  vi.useRealTimers();
});
