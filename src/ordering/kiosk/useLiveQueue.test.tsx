/*
 * Drives useLiveQueue with a fake clock, a fake stream and a stubbed read, to check how long the
 * fast polling after a break lasts.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { apiClient } from '../../core/http/apiClient';
import * as streams from '../../core/stream/reconnectingEventSource';
import { useLiveQueue } from './useLiveQueue';

it('stays up to date when the stream breaks, but does not keep polling fast if the server stays down', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let currentServing = 1;
  // The number is looked up at the time of the read, so changing the variable below changes the
  // server's next answer.
  const read = vi.spyOn(apiClient, 'get').mockImplementation(async () => ({ data: { currentServing } }));
  const source = new EventTarget();
  vi.spyOn(streams, 'openReconnectingEventSource').mockImplementation((_url, { setup }) => {
    setup(source as EventSource);
    return () => undefined;
  });
  const client = new QueryClient();
  const { result } = renderHook(() => useLiveQueue('osteria'), {
    wrapper: ({ children }) => <QueryClientProvider client={client}>{children}</QueryClientProvider>,
  });
  // Fires a stream event, then lets the given time pass so that due polls and their answers
  // arrive.
  async function report(event: string, thenMs: number) {
    act(() => void source.dispatchEvent(new Event(event)));
    await act(() => vi.advanceTimersByTimeAsync(thenMs));
  }

  await report('open', 1_000);
  currentServing = 2;
  // 900 ms leave room for one bridging poll at 500 ms, but not for the slow one at 30 seconds.
  await report('error', 900);
  expect(result.current?.currentServing).toBe(2);

  // No "open" came in between, so this error doesn't restart the bridge, which ends five seconds
  // after the first error.
  await report('error', 6_000);
  read.mockClear();
  await report('error', 6_000);
  // The slow poll isn't due yet, so any read here would come from a bridge that was started again.
  expect(read).not.toHaveBeenCalled();
});
