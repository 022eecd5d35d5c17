/*
 * Tests that a return from a payment page outlives reloads and ends in one final outcome. Fake
 * timers drive the waiting, and each simulated page load starts with fresh modules and an empty
 * query cache. What one page knows of an earlier one must therefore come from the address or the
 * browser's storage.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, cleanup, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { HashRouter } from 'react-router';
import { expect, it, onTestFinished, vi } from 'vitest';

const KEYS = { session: 'prepay_session_id', others: ['rid'] } as const;
const RETURN = '/#/cliente/prenota/osteria?evento=3&prepay_session_id=s1&rid=41';

const pass = (seconds: number) => act(() => vi.advanceTimersByTimeAsync(seconds * 1000));

/** Loads a new page in the same tab, so that only the browser's storage is kept. */
async function load(address: string, isPaid: () => boolean) {
  // Unmounts the previous page first, so that its timers and requests don't run on beside the new
  // one.
  cleanup();
  vi.resetModules();
  const { useVerifiedReturn } = await import('./useVerifiedReturn');
  // The address must be set before rendering, because the router reads it when it mounts.
  window.history.replaceState(null, '', address);
  const client = new QueryClient();
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>
      <HashRouter useTransitions={false}>{children}</HashRouter>
    </QueryClientProvider>
  );
  const verify = async () => ({ paid: isPaid() });
  const { result } = renderHook(() => useVerifiedReturn('booking:osteria', KEYS, verify), { wrapper });
  await pass(0);
  return result;
}

it('a payment that the server never confirms counts as unpaid after two minutes, even after a reload', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // Has a session ID of its own, so that nothing stored here affects the next test.
  let page = await load(RETURN.replace('=s1', '=s0'), () => false);
  await pass(60);
  expect(page.current.outcome).toBe('unknown');
  page = await load(window.location.href, () => false);
  // 60 + 75 = 135 seconds since the first arrival. If a reload restarted the count, only 75 would
  // have passed and the outcome would still be "unknown".
  await pass(75);
  expect(page.current.outcome).toBe('unpaid');
});

it('a payment return survives reloads until its outcome is known, and is ignored after that', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  let isPaid = false;
  let page = await load(RETURN, () => isPaid);
  expect(page.current).toMatchObject({ outcome: 'checking', back: { rid: '41' } });
  expect(window.location.hash).toBe('#/cliente/prenota/osteria?evento=3');

  // The address has lost its payment parameters by now, so `rid` can only come from storage.
  page = await load(window.location.href, () => isPaid);
  await pass(11);
  expect(page.current).toMatchObject({ outcome: 'unknown', back: { rid: '41' } });
  isPaid = true;
  await pass(16);
  expect(page.current.outcome).toBe('paid');

  // Tries the clean address and then the original one, as after going back in the history: neither
  // may revive a settled return.
  for (const again of [window.location.href, RETURN]) {
    page = await load(again, () => isPaid);
    expect(page.current).toMatchObject({ outcome: undefined, back: undefined });
    expect(window.location.hash).toBe('#/cliente/prenota/osteria?evento=3');
  }
});
