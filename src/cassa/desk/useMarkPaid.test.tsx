import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it, vi } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { restaurantQuery } from '../../venue/restaurantApi';
import type { PaymentRequest } from '../cassaModel';
import { useMarkPaid } from './useMarkPaid';

const bill = { id: 7, total: 12.35 } as PaymentRequest;

/** Opens the dialog of a bill, in a venue for which the platform issues receipts or doesn't. */
function collect({ platformFiscalEnabled }: { platformFiscalEnabled: boolean }) {
  const client = new QueryClient();
  const asked = mockServer(({ path }) =>
    path.endsWith('/me') ? { data: { platformFiscalEnabled } } : { data: { invoiceEnabled: true } },
  );
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const onDone = vi.fn<() => void>();
  const { result } = renderHook(() => useMarkPaid(bill, { onDone }), { wrapper });
  const confirm = async () => {
    act(() => result.current.confirm());
    await waitFor(() => expect(result.current.busy).toBe(false));
    return asked.filter(({ method }) => method === 'POST').map(({ body }) => body);
  };
  return { client, result, confirm, onDone };
}

it('staff must still choose when the platform’s receipts open while they look', async () => {
  const { client, result } = collect({ platformFiscalEnabled: false });
  await waitFor(() => expect(result.current.ready).toBe(true));
  expect(result.current.emission).toBe('NONE');
  act(() => void client.setQueryData(restaurantQuery.queryKey, { platformFiscalEnabled: true } as never));
  await waitFor(() => expect(result.current.emission).toBeNull());
  expect(result.current.ready).toBe(false);
});

it('a collection has one document, and its parts are the total to the cent', async () => {
  const { result, confirm, onDone } = collect({ platformFiscalEnabled: true });
  await waitFor(() => expect(result.current.invoiceOffered && result.current.fiscalAvailable).toBe(true));
  expect(await confirm()).toEqual([]);

  act(() => result.current.change({ emission: 'EMIT', splitMode: 'MIXED', cashCents: 1235 }));
  expect(await confirm()).toEqual([]);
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
  act(() => result.current.change({ emission: 'NONE' }));
  expect(await confirm()).toEqual([emitted, { emitDocument: false }]);
  expect(onDone).toHaveBeenCalledTimes(2);
});
