/*
 * Checks that DialogHost ties a dialog to the path that opened it, and that a dialog's closer
 * works for that dialog only. A memory router changes the page, and the helper collects the closer
 * of each dialog, so that tests can call one late.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createMemoryRouter, RouterProvider } from 'react-router';
import { expect, test } from 'vitest';
import { DialogHost, useOpenDialog } from './DialogHost';

function openFirstDialog() {
  const closers: (() => void)[] = [];
  function Page() {
    const openDialog = useOpenDialog();
    // `push` returns the new length, which numbers the dialogs: the first reads "Domanda 1", the
    // second "Domanda 2".
    const ask = () => openDialog((close) => <p>Domanda {closers.push(close)}</p>);
    return (
      <button type="button" onClick={ask}>
        Chiedi
      </button>
    );
  }
  const element = (
    <DialogHost>
      <Page />
    </DialogHost>
  );
  // The path matches every address, so the same host stays mounted and sees only the location
  // change.
  const router = createMemoryRouter([{ path: '*', element }], { initialEntries: ['/sale'] });
  render(<RouterProvider router={router} />);
  fireEvent.click(screen.getByText('Chiedi'));
  return { closers, go: (to: string) => act(() => router.navigate(to)) };
}

const shown = () => screen.queryByText(/Domanda/)?.textContent;

test('a dialog survives a change of filters, but closes with its page, and does not come back with it', async () => {
  const { go } = openFirstDialog();
  await go('/sale?sala=2');
  expect(shown()).toBe('Domanda 1');
  await go('/cassa');
  expect(shown()).toBeUndefined();
  await go('/sale');
  expect(shown()).toBeUndefined();
});

test('a late call to close a dialog of the previous page does not close the current one', async () => {
  const { go, closers } = openFirstDialog();
  await go('/cassa');
  fireEvent.click(screen.getByText('Chiedi'));
  act(() => closers[0]?.());
  expect(shown()).toBe('Domanda 2');
  act(() => closers[1]?.());
  expect(shown()).toBeUndefined();
});
