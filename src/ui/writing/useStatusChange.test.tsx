/*
 * Checks that a status change is sent only if the server still needs it, and only if the user has
 * had time to see the status that it starts from. A real query client reads one booking from
 * `stored`, which plays the server's part and which `send` overwrites. `openBooking` renders the
 * query and the hook together, so that each test can change the server or the cache first and then
 * call `run`.
 */
import { QueryClient, QueryClientProvider, queryOptions, useQuery } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useStatusChange } from './useStatusChange';

type Status = 'PENDING' | 'CONFIRMED' | 'CANCELLED' | 'ARRIVED';

let stored: Status;
const send = vi.fn(async (_id: number, status: Status) => (stored = status));
const bookings = queryOptions({ queryKey: ['bookings'], queryFn: async () => [{ id: 1, status: stored }] });
const client = new QueryClient();
const wrapper = ({ children }: PropsWithChildren) => (
  <QueryClientProvider client={client}>{children}</QueryClientProvider>
);

/**
 * Stands in for `performance.now()`, so that tests move time by hand.
 */
let now = 0;
beforeEach(() => {
  client.clear();
  send.mockClear();
  vi.spyOn(performance, 'now').mockImplementation(() => now);
  stored = 'PENDING';
});
afterEach(() => void vi.restoreAllMocks());

/**
 * Waits until PENDING is shown, because the hook takes its starting status from the rendered
 * booking.
 */
async function openBooking() {
  const { result } = renderHook(
    () => {
      const [booking = null] = useQuery(bookings).data ?? [];
      return { booking, change: useStatusChange(bookings, booking, send, { failed: 'no', inPlace: true }) };
    },
    { wrapper },
  );
  await waitFor(() => expect(result.current.booking?.status).toBe('PENDING'));
  return result;
}

test.each([
  ['still pending', 'PENDING', true, 1],
  ['confirmed by a colleague', 'CONFIRMED', true, 0],
  ['cancelled by a colleague', 'CANCELLED', false, 0],
] as const)('confirming a booking that is %s', async (_, meanwhile, isFine, sent) => {
  const screen = await openBooking();
  // The cached list still says PENDING here, so only a new read can reveal the colleague's change.
  stored = meanwhile;
  await act(async () => expect(await screen.current.change.run('CONFIRMED')).toBe(isFine));
  expect(send).toHaveBeenCalledTimes(sent);
  expect(screen.current.booking?.status).toBe(stored);
});

test("a click right after a colleague's change is ignored, but not one after the user's own step", async () => {
  const screen = await openBooking();
  // Cache and server change together, so that a later read doesn't undo the update.
  await act(
    async () => void client.setQueryData(bookings.queryKey, [{ id: 1, status: (stored = 'CONFIRMED') }]),
  );
  await waitFor(() => expect(screen.current.booking?.status).toBe('CONFIRMED'));
  // 300 ms after the change a click is refused. At 900 ms it is accepted.
  now += 300;
  await act(async () => expect(await screen.current.change.run('ARRIVED')).toBe(false));
  now += 600;
  await act(async () => expect(await screen.current.change.run('ARRIVED')).toBe(true));
  // No time has passed since ARRIVED, but the user made that change.
  await act(async () => expect(await screen.current.change.run('CONFIRMED')).toBe(true));
  expect(send.mock.calls.map(([, status]) => status)).toEqual(['ARRIVED', 'CONFIRMED']);
});
