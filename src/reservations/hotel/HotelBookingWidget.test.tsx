/*
 * Walks through an interrupted room payment: a booked room is stored, the widget offers to pay for
 * it, and the payment page opens in a stubbed in-app browser. Coming back must show the warning
 * against paying twice, also after the widget is mounted again.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { MemoryRouter } from 'react-router';
import { expect, it, onTestFinished, vi } from 'vitest';
import { stubPlugins } from '../../core/native/plugins';
import { mockServer } from '../../testing/mockServer';
import { keepBookedRoom, type BookedRoom } from './bookedRoom';
import HotelBookingWidget from './HotelBookingWidget';

it('guests who close the payment page in the app are told not to pay twice', async () => {
  mockServer(() => ({ status: 404 }));
  const open = vi.fn<() => Promise<void>>(async () => undefined);
  stubPlugins({ browser: { Browser: { open } as never } });
  // Runs even if an assertion fails, so that the fake browser doesn't leak into other tests.
  onTestFinished(() => stubPlugins());
  const result = { stripeCheckoutUrl: 'https://checkout.stripe.com/pay/1', totalAmountCents: 13_000 };
  const dates = { checkin: '2027-01-17', checkout: '2027-01-18' };
  keepBookedRoom('belvedere', { result, dates, toPayCents: 5000 } as unknown as BookedRoom);

  const widget = (
    <MemoryRouter>
      <QueryClientProvider client={new QueryClient()}>
        <HotelBookingWidget restaurantSlug="belvedere" onPrenotata={vi.fn()} onNewBooking={vi.fn()} />
      </QueryClientProvider>
    </MemoryRouter>
  );
  const { unmount } = render(widget);
  screen.getByText('Manca solo il pagamento');
  fireEvent.click(screen.getByRole('button', { name: /Paga ora/ }));
  await vi.waitFor(() => expect(open).toHaveBeenCalled());
  // The event is sent again on each attempt, because the widget may not be ready for it as soon as
  // `open` has been called.
  await vi.waitFor(() => {
    document.dispatchEvent(new Event('visibilitychange'));
    screen.getByText(/non pagare una seconda volta/);
  });
  // Unmounting discards the component's state, so the warning must come from something kept
  // outside it.
  unmount();
  render(widget);
  screen.getByText(/non pagare una seconda volta/);
});
