/*
 * Overlaps three requests on one hook, and sends both answers and errors to the same mock, so a
 * single count covers everything that gets through.
 */
import { renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useLatest } from './useLatest';

test('only the newest answer is used, and none after the component is gone', async () => {
  const { result, unmount } = renderHook(() => useLatest());
  const shown = vi.fn();
  const ask = (answer: Promise<string>) => void result.current(answer).then(shown, shown);
  let answerLate: (answer: string) => void = () => {};

  ask(new Promise((resolve) => (answerLate = resolve)));
  ask(Promise.reject('rifiutata'));
  await vi.waitFor(() => expect(shown).toHaveBeenCalledWith('rifiutata'));
  answerLate('vecchia');
  ask(Promise.resolve('nuova'));
  // Comes before the third answer's callbacks can run, as these wait for a microtask.
  unmount();
  // Lets pending callbacks finish first, or the count would prove nothing.
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown).toHaveBeenCalledOnce();
});
