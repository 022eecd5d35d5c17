/*
 * Checks that earlier status reads don't use up the poll limit of the rendered component: the
 * cache starts with 12 reads, and the invoice offer must still appear.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, screen } from '@testing-library/react';
import { expect, it, onTestFinished, vi } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { bookingStatusQuery } from './bookingPaymentApi';
import { BookingPostPaymentStatus } from './BookingPostPaymentStatus';

const BOOKING = { bookingKind: 'RESERVATION', bookingId: 4, prepayToken: 'p' } as const;

it('offers an invoice once it becomes possible, even if the payment took long to be confirmed', async () => {
  // The polls run on a timer, so the test moves the clock itself.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const asked = mockServer(() => ({ data: { paid: true, invoiceEligible: asked.length > 15 } }));
  const client = new QueryClient();
  // These 12 reads alone exceed the limit of 10, so counting them would stop the polling at once.
  for (let read = 0; read < 12; read += 1)
    await client.fetchQuery({ ...bookingStatusQuery('osteria', BOOKING), staleTime: 0 });
  render(
    <QueryClientProvider client={client}>
      <BookingPostPaymentStatus restaurantSlug="osteria" {...BOOKING} />
    </QueryClientProvider>,
  );
  // Leaves room for five polls, 3 seconds apart.
  await act(() => vi.advanceTimersByTimeAsync(15_000));
  expect(screen.getByText('Vuoi anche la fattura?')).toBeDefined();
});
