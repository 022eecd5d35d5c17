/*
 * Renders a ticket that is already over and moves a fake clock past the farewell time. Because
 * isOver disables the queue query, the test needs no answer from a server.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render } from '@testing-library/react';
import { HashRouter } from 'react-router';
import { expect, it, onTestFinished, vi } from 'vitest';
import { KioskQueue } from './KioskQueue';

it.each([
  ["the venue's screen is ready for the next guest", true, 1],
  ["a guest's phone still shows the number", false, 0],
])('a minute after the turn is over, %s', async (_what, matches, times) => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  // This is what isVenueScreen asks, so the flag decides between the venue's screen and a phone.
  vi.stubGlobal('matchMedia', () => ({ matches }));
  const onNewOrder = vi.fn();
  render(
    <QueryClientProvider client={new QueryClient()}>
      <HashRouter useTransitions={false}>
        <KioskQueue
          slug="osteria"
          name="Osteria"
          ticket={{ number: 17, givenAt: 0, isOver: true }}
          onFollowed={() => undefined}
          onNewOrder={onNewOrder}
        />
      </HashRouter>
    </QueryClientProvider>,
  );
  // One second short of the 60 seconds that KioskQueue waits.
  await act(() => vi.advanceTimersByTimeAsync(59_000));
  expect(onNewOrder).not.toHaveBeenCalled();
  // Ten more minutes also show that the timer isn't set again after it has fired.
  await act(() => vi.advanceTimersByTimeAsync(600_000));
  expect(onNewOrder).toHaveBeenCalledTimes(times);
});
