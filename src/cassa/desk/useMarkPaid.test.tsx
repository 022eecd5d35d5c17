/*
 * Tests the form state of `useMarkPaid` by what reaches the server. `collect` renders the hook
 * against a mocked server, each test changes the choices through `change`, and `confirm` returns
 * the bodies of the POST requests. A refused confirmation therefore shows as a list that hasn't
 * grown. The last test builds its own setup, because there the server must report different
 * amounts than the listed bill.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it, vi } from 'vitest';
import { mockServer, NO_NETWORK } from '../../testing/mockServer';
import { restaurantQuery } from '../../venue/restaurantApi';
import type { PaymentRequest } from '../cassaModel';
import { useMarkPaid } from './useMarkPaid';

/**
 * 12.35 euros become 1235 cents in the hook. There is no deposit, so the whole total is due.
 */
const bill = { id: 7, total: 12.35 } as PaymentRequest;

/** Opens the dialog of a bill. `platformFiscalEnabled` is undefined if the venue can't be loaded. */
function collect({ platformFiscalEnabled }: { platformFiscalEnabled: boolean | undefined }, request = bill) {
  // A new client for each call keeps one test's cached venue out of the next. Without retries, a
  // failed read becomes an error at once.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  // Just the path ending in `/me` depends on the argument. The other paths, including the POST,
  // get the same answer, which offers invoices.
  const asked = mockServer(({ path }) =>
    !path.endsWith('/me')
      ? { data: { invoiceEnabled: true } }
      : platformFiscalEnabled === undefined
        ? NO_NETWORK
        : { data: { platformFiscalEnabled } },
  );
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const onDone = vi.fn<() => void>();
  const { result } = renderHook(() => useMarkPaid(request, { onDone }), { wrapper });
  // If the form isn't ready or has a problem, `confirm` starts nothing and `busy` is simply still
  // false. The bodies add up over all calls within a test.
  const confirm = async () => {
    act(() => result.current.confirm());
    await waitFor(() => expect(result.current.busy).toBe(false));
    return asked.filter(({ method }) => method === 'POST').map(({ body }) => body);
  };
  return { client, result, confirm, onDone };
}

// Without the venue, `isVenueKnown` stays false, so `ready` does too and no POST is made.
it('nothing is collected until it is known who issues the receipt', async () => {
  const { result, confirm } = collect({ platformFiscalEnabled: undefined });
  await waitFor(() => expect(result.current.venue.isError).toBe(true));
  expect(await confirm()).toEqual([]);
});

it("staff must choose who issues the receipt if the platform's receipts become available in the meantime", async () => {
  const { client, result } = collect({ platformFiscalEnabled: false });
  await waitFor(() => expect(result.current.ready).toBe(true));
  expect(result.current.emission).toBe('NONE');
  // Stands in for a later read of the venue. The earlier `NONE` was derived and not stored in the
  // choices, so `emission` falls back to null and `ready` to false.
  act(() => void client.setQueryData(restaurantQuery.queryKey, { platformFiscalEnabled: true } as never));
  await waitFor(() => expect(result.current.emission).toBeNull());
  expect(result.current.ready).toBe(false);
});

it('a payment has one document, whose cash and card amounts add up to the total', async () => {
  const { result, confirm, onDone } = collect({ platformFiscalEnabled: true });
  await waitFor(() => expect(result.current.invoiceOffered && result.current.fiscalAvailable).toBe(true));
  expect(await confirm()).toEqual([]);

  // Cash of 1235 covers the whole bill and leaves 0 for the card, which isn't accepted as a mixed
  // payment.
  act(() => result.current.change({ emission: 'EMIT', splitMode: 'MIXED', cashCents: 1235 }));
  expect(await confirm()).toEqual([]);
  // The split is valid now, but the invoice's fields are still empty. `ready` doesn't cover such
  // problems: `check` stops the call.
  act(() => result.current.change({ cashCents: 500, fiscalChoice: 'INVOICE' }));
  expect(result.current.problem).toContain('Partita IVA');
  expect(await confirm()).toEqual([]);

  act(() => result.current.change({ fiscalChoice: 'RECEIPT' }));
  const emitted = {
    emitDocument: true,
    fiscalChoice: 'RECEIPT',
    paymentComponents: [
      { method: 'CONTANTI', amountCents: 500 },
      { method: 'ELETTRONICO', amountCents: 735 },
    ],
  };
  expect(await confirm()).toEqual([emitted]);
  // Without a document, neither the split nor the fiscal choice is sent, although both are still
  // in the form.
  act(() => result.current.change({ emission: 'NONE' }));
  expect(await confirm()).toEqual([emitted, { emitDocument: false }]);
  expect(onDone).toHaveBeenCalledTimes(2);
});

it('collects the bill minus the deposit, but documents the whole bill', async () => {
  // In cents: 15950 in total, minus 4000 already paid, leaves 11950 to collect.
  const booked = { ...bill, total: 159.5, caparraAlreadyPaidCents: 4000 };
  const { result, confirm } = collect({ platformFiscalEnabled: true }, booked);
  await waitFor(() => expect(result.current.fiscalAvailable).toBe(true));
  // Returns the newest body, or undefined if nothing has been sent yet.
  const sent = async (choices: Parameters<typeof result.current.change>[0]) => {
    act(() => result.current.change({ emission: 'EMIT', ...choices }));
    return (await confirm()).at(-1);
  };

  // More than the amount due: the customer would pay their deposit twice.
  expect(await sent({ splitMode: 'MIXED', cashCents: 12000 })).toBeUndefined();
  // The card pays 11950 - 5000 = 6950 now. The document adds the deposit to the electronic part:
  // 6950 + 4000 = 10950.
  expect(await sent({ splitMode: 'MIXED', cashCents: 5000 })).toMatchObject({
    paymentComponents: [
      { method: 'CONTANTI', amountCents: 5000 },
      { method: 'ELETTRONICO', amountCents: 10950 },
    ],
  });
  expect(result.current.remainderCents).toBe(6950);
  // `cashCents` is still 5000 here, but counts only for a mixed payment.
  expect(await sent({ splitMode: 'CASH' })).toMatchObject({
    paymentComponents: [
      { method: 'CONTANTI', amountCents: 11950 },
      { method: 'ELETTRONICO', amountCents: 4000 },
    ],
  });
});

it('a deposit that was used for another bill in the meantime is not deducted again', async () => {
  const listed = { ...bill, requestedAt: '2026-03-05T19:30:00Z', caparraAlreadyPaidCents: 1000 };
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  // The list shown to staff deducts 1000 cents, so 235 are due. The server's list no longer has
  // the deposit, so 1235 are due, and the check before the POST must notice the difference.
  const asked = mockServer(({ path }) => ({
    data: path.endsWith('/cassa') ? [{ ...listed, caparraAlreadyPaidCents: 0 }] : {},
  }));
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const { result } = renderHook(() => useMarkPaid(listed, { inPlace: true }), { wrapper });
  await waitFor(() => expect(result.current.ready).toBe(true));
  act(() => result.current.confirm());
  await waitFor(() => expect(result.current.error).toContain('La cifra è cambiata'));
  expect(asked.filter(({ method }) => method === 'POST')).toEqual([]);
});
