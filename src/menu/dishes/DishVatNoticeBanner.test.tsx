/*
 * Checks which VAT notice appears for a given server answer, how confirming it hides it, and that
 * old cached data isn't used. Most cases go through a helper that renders the banner with a new
 * query client, so no cached answer carries over from one render to the next.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { DishVatNoticeBanner } from './DishVatNoticeBanner';

const show = (notice: object, onOpenDishes?: () => void) => {
  // Anything but a GET fails with status 500, so the confirmation below is tested against a
  // failing server.
  const asked = mockServer(({ method }) => (method === 'GET' ? { data: notice } : { status: 500 }));
  render(
    <QueryClientProvider client={new QueryClient()}>
      <DishVatNoticeBanner onOpenDishes={onOpenDishes} />
    </QueryClientProvider>,
  );
  return asked;
};

// The cases cover the singular, the plural, and a legacy notice that takes precedence although 3
// dishes also lack a rate.
test.each([
  [{ show: false, dishesWithoutRate: 1 }, "1 voce non ha un'aliquota IVA", 'Vai alle voci'],
  [{ show: false, dishesWithoutRate: 3 }, "3 voci non hanno un'aliquota IVA", 'Vai alle voci'],
  [
    { show: true, dishesWithoutRate: 3, dishesAtLegacyRate: 1 },
    'Le aliquote IVA dei tuoi piatti sono tutte al 10%',
    'Controlla le voci',
  ],
])('the notice %j is shown as "%s"', async (notice, title, button) => {
  // A callback is passed because the button isn't rendered without one.
  show(notice, () => undefined);
  await screen.findByText(title);
  expect(screen.getByRole('button', { name: button })).toBeTruthy();
});

test('there is no notice if all is well, or once it was confirmed', async () => {
  const asked = show({ show: false, dishesWithoutRate: 0 });
  // Waits for the request first, so that the check doesn't run before anything was asked.
  await waitFor(() => expect(asked).toHaveLength(1));
  expect(screen.queryByRole('status')).toBeNull();

  const again = show({ show: true, dishesWithoutRate: 3, dishesAtLegacyRate: 2 });
  fireEvent.click(await screen.findByRole('button', { name: 'Va bene così' }));
  // Checked without waiting: the banner goes at once, whatever the server answers.
  expect(screen.queryByRole('status')).toBeNull();
  await waitFor(() => expect(again.at(-1)?.path).toBe('/api/dishes/vat-notice/ack'));
});

test('a cached notice from an earlier visit is not shown', () => {
  mockServer(() => ({ data: { show: false, dishesWithoutRate: 0 } }));
  const client = new QueryClient();
  client.setQueryData(['dishes', 'vat-notice'], { show: true }, { updatedAt: Date.now() - 1000 });
  render(
    <QueryClientProvider client={client}>
      <DishVatNoticeBanner />
    </QueryClientProvider>,
  );
  // Checked right after rendering, before a new answer can arrive.
  expect(screen.queryByRole('status')).toBeNull();
});
