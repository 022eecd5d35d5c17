/*
 * Checks when Dialog closes at once and when it first asks about typed text. The tests fire the
 * raw mouse, key and input events that Dialog listens to, and count the calls of `onClose`. Where
 * that is a mock, the dialog stays rendered after "closing", so one test can go on to try several
 * exits in a row.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { useAction } from '../writing/useAction';
import { Dialog } from './Dialog';

/**
 * The backdrop is the dialog's parent. Both events are needed, because Dialog ignores a click
 * whose press didn't start on the backdrop.
 */
const pressBeside = (dialog: HTMLElement) => {
  fireEvent.mouseDown(dialog.parentElement!);
  fireEvent.click(dialog.parentElement!);
};

test('a click outside the dialog closes it, but selecting text beyond its edge does not', () => {
  const onClose = vi.fn();
  render(<Dialog title="Eliminare?" onClose={onClose} />);
  const dialog = screen.getByRole('dialog');
  // Imitates a drag: the press starts inside, and the click then lands on the backdrop.
  fireEvent.mouseDown(dialog);
  fireEvent.click(dialog.parentElement!);
  expect(onClose).not.toHaveBeenCalled();
  pressBeside(dialog);
  expect(onClose).toHaveBeenCalledOnce();
});

test.each(['Escape', 'cross', 'click outside'])('%s asks before typed text is lost', async (way) => {
  const onClose = vi.fn();
  render(
    <Dialog title="Nuovo template" onClose={onClose} actions={<button type="button">Salva</button>}>
      <input type="search" aria-label="Cerca" />
      <textarea aria-label="Testo" defaultValue="Ciao" />
    </Dialog>,
  );
  const dialog = screen.getByRole('dialog');
  const leave = () => {
    if (way === 'Escape') fireEvent.keyDown(dialog, { key: 'Escape' });
    else if (way === 'cross') fireEvent.click(screen.getByRole('button', { name: 'Chiudi' }));
    else pressBeside(dialog);
  };
  const type = (field: string, value: string) => {
    // Firing an input event doesn't move the focus, so this sets the field to which it must return
    // later.
    screen.getByLabelText(field).focus();
    fireEvent.input(screen.getByLabelText(field), { target: { value } });
  };
  // None of this may raise the question: text in a search field doesn't count, nor does a text
  // area that was filled and then emptied. The first exit must therefore close directly.
  type('Cerca', 'pesce');
  type('Testo', 'Ciao a tutti');
  type('Testo', '');
  leave();
  expect(onClose).toHaveBeenCalledOnce();

  type('Testo', 'Ciao a tutti');
  leave();
  // The question doesn't have to be there right after the exit, so the test waits for it.
  fireEvent.click(await screen.findByRole('button', { name: 'Continua a scrivere' }));
  // The question takes the place of the dialog's buttons, so finding "Salva" shows that it has
  // gone again.
  expect(screen.getByRole('button', { name: 'Salva' })).toBeTruthy();
  expect(document.activeElement).toBe(screen.getByLabelText('Testo'));
  leave();
  // Still the one call from the first exit, as the two later ones only asked.
  expect(onClose).toHaveBeenCalledOnce();
  fireEvent.click(await screen.findByRole('button', { name: 'Chiudi senza salvare' }));
  expect(onClose).toHaveBeenCalledTimes(2);
});

test('text in a form that disappears after saving does not count as unsaved', async () => {
  const onClose = vi.fn();
  function Charges() {
    const [isOpen, setIsOpen] = useState(true);
    const saving = useAction(async () => {}, { failed: '', onDone: () => setIsOpen(false) });
    return (
      <Dialog title="Camera 204" onClose={onClose}>
        {isOpen && <input aria-label="Descrizione" />}
        <button type="button" onClick={() => void saving.run()}>
          Aggiungi
        </button>
      </Dialog>
    );
  }
  render(
    <QueryClientProvider client={new QueryClient()}>
      <Charges />
    </QueryClientProvider>,
  );
  const field = screen.getByLabelText('Descrizione');
  fireEvent.input(field, { target: { value: 'Minibar' } });
  fireEvent.click(screen.getByText('Aggiungi'));
  // The field leaves the page with "Minibar" still in it, so only its removal can make the text
  // stop counting.
  await waitFor(() => expect(field.isConnected).toBe(false));
  fireEvent.click(screen.getByLabelText('Chiudi'));
  expect(onClose).toHaveBeenCalledOnce();
});
