/*
 * Tests a hook that runs an asynchronous action: it ignores a second run while busy, waits for the
 * refreshed queries before it reports success, and turns a failure into a message. The tests share
 * one query client, which is cleared before each of them, and a spy replaces the error notices.
 * Where the state in between matters, promises are settled by hand through captured functions.
 */
import { notifyManager, QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { toast } from 'sonner';
import { beforeEach, expect, test, vi } from 'vitest';
import { useAction } from './useAction';

// By default, query notifications wait for a timer. As microtasks, they arrive within the awaited
// `act`.
notifyManager.setScheduler(queueMicrotask);
const client = new QueryClient();
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

/**
 * Shaped like a failed HTTP response, whose message may be absent.
 */
const refusal = (message?: string) => ({ response: { status: 409, data: { message } } });

beforeEach(() => {
  client.clear();
  vi.spyOn(toast, 'error').mockReturnValue('');
});

test('a second tap does nothing, and the screen goes on when its reads show the change', async () => {
  let price = 10;
  let answer = () => {};
  // The price only changes once `answer` is called, so a read before that still returns 10.
  const save = vi.fn((next: number) =>
    new Promise<void>((resolve) => (answer = resolve)).then(() => (price = next)),
  );
  const seen: unknown[] = [];
  const { result } = renderHook(
    () => {
      const dish = useQuery({ queryKey: ['dish'], queryFn: async () => price });
      // Records what the cache holds at the moment of the call, which shows whether the refresh
      // had finished by then.
      const onDone = (saved: number) => seen.push(saved, client.getQueryData(['dish']));
      return { dish, save: useAction(save, { failed: '', refresh: [['dish']], onDone }) };
    },
    { wrapper },
  );
  // Lets the first read finish, so that the cache holds 10 before anything is saved.
  await act(async () => undefined);
  expect(result.current.dish.data).toBe(10);

  let first: Promise<boolean> | undefined;
  await act(async () => {
    first = result.current.save.run(12);
    // Resolves at once with false, although the first run is still waiting for its answer.
    expect(await result.current.save.run(13)).toBe(false);
  });
  expect(result.current.save.busy).toBe(true);
  await act(async () => {
    answer();
    expect(await first).toBe(true);
  });
  expect(save).toHaveBeenCalledExactlyOnceWith(12);
  // The second 12 is the price read again. A 10 there would mean that `onDone` ran before the
  // refresh.
  expect(seen).toEqual([12, 12]);
  expect(result.current.save.busy).toBe(false);
});

// The message of the refusal is preferred, and the action's own text is used when there is none.
test.each([
  ['Il tavolo è già chiuso.', 'Il tavolo è già chiuso.'],
  [undefined, 'Il tavolo non è stato chiuso.'],
])('a refusal that says %j reads %j', async (message, shown) => {
  const close = () => Promise.reject(refusal(message));
  const { result } = renderHook(() => useAction(close, { failed: 'Il tavolo non è stato chiuso.' }), {
    wrapper,
  });
  await act(async () => expect(await result.current.run()).toBe(false));
  expect(toast.error).toHaveBeenCalledWith(shown);
  expect(result.current.busy).toBe(false);
});

test('a form shows its own failure; once it has gone, a notice does', async () => {
  const onFailed = vi.fn();
  let refuse = () => {};
  const save = () => new Promise((_, reject) => (refuse = () => reject(refusal('No.'))));
  const { result, unmount } = renderHook(() => useAction(save, { failed: '', onFailed }), { wrapper });

  let run: Promise<boolean> | undefined;
  act(() => void (run = result.current.run()));
  refuse();
  await act(() => run);
  expect(onFailed).toHaveBeenCalledExactlyOnceWith('No.', refusal('No.'));
  expect(toast.error).not.toHaveBeenCalled();

  act(() => void (run = result.current.run()));
  unmount();
  refuse();
  await run;
  // Still the single call from the first run, because the second failure arrived after the
  // unmount.
  expect(onFailed).toHaveBeenCalledOnce();
  expect(toast.error).toHaveBeenCalledWith('No.');
});
