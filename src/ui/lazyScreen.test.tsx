import { QueryClient, QueryClientProvider, useQuery } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { Suspense, type ReactNode } from 'react';
import { MemoryRouter, useLocation } from 'react-router';
import { beforeEach, expect, test, vi } from 'vitest';
import { Link } from './Link';
import { lazyDialog } from './dialogs/lazyDialog';
import { lazyScreen } from './lazyScreen';

beforeEach(() => void vi.spyOn(console, 'error').mockReturnValue());

function showInFrame(page: ReactNode, client = new QueryClient()) {
  render(
    <QueryClientProvider client={client}>
      <MemoryRouter>
        <Link to="/sound">Cornice</Link>
        <Suspense>{page}</Suspense>
      </MemoryRouter>
    </QueryClientProvider>,
  );
}

test('a broken record in the cache only breaks its page, and is removed before the retry', async () => {
  const client = new QueryClient();
  client.setQueryData(['dish'], { name: null });
  function DishPage() {
    const { data } = useQuery({ queryKey: ['dish'], queryFn: async () => ({ name: 'Polpo' }) });
    return <p>{data?.name.trim()}</p>;
  }
  const Page = lazyScreen(async () => ({ default: DishPage }));
  showInFrame(<Page />, client);

  const retry = await screen.findByText('Riprova');
  await vi.waitFor(() => expect(client.getQueryData(['dish'])).toBeUndefined());
  expect(screen.getByText('Cornice')).toBeTruthy();
  fireEvent.click(retry);
  await screen.findByText('Polpo');
});

test('a page that failed is rendered again when the URL changes', async () => {
  function RecordPage() {
    if (useLocation().pathname !== '/sound') throw new Error('odd');
    return <p>Tutto bene</p>;
  }
  const Page = lazyScreen(async () => ({ default: RecordPage }));
  showInFrame(<Page />);
  await screen.findByText('Riprova');
  fireEvent.click(screen.getByText('Cornice'));
  expect(await screen.findByText('Tutto bene')).toBeTruthy();
});

test('a dialog whose code does not load shows an error and can be closed', async () => {
  const Late = lazyDialog<{ onClose: () => void }>(() => Promise.reject(new Error('offline')));
  const close = vi.fn();
  showInFrame(<Late onClose={close} />);
  await screen.findByText('Riprova');
  fireEvent.click(screen.getByLabelText('Chiudi'));
  expect(close).toHaveBeenCalledOnce();
});

test('a dialog whose code loads at the second attempt opens without reloading the page', async () => {
  const load = vi.fn(async () => ({ default: () => <p>Il tuo carrello</p> }));
  const Late = lazyDialog(load.mockRejectedValueOnce(new Error('offline')));
  showInFrame(<Late onClose={vi.fn()} />);
  fireEvent.click(await screen.findByText('Riprova'));
  expect(await screen.findByText('Il tuo carrello')).toBeTruthy();
});
