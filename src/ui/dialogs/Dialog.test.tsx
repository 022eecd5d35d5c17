import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Dialog } from './Dialog';

test('a press beside the dialog closes it, the second half of the press that opened it does not', () => {
  const onClose = vi.fn();
  render(<Dialog title="Eliminare?" onClose={onClose} />);
  const backdrop = screen.getByRole('dialog').parentElement!;
  fireEvent.mouseDown(backdrop, { detail: 2 });
  expect(onClose).not.toHaveBeenCalled();
  fireEvent.mouseDown(backdrop, { detail: 1 });
  expect(onClose).toHaveBeenCalledOnce();
});

test('a press beside the dialog costs no typed text, but a search', () => {
  const onClose = vi.fn();
  render(
    <Dialog title="Nuovo template" onClose={onClose}>
      <input type="search" aria-label="Cerca" />
      <textarea aria-label="Testo" />
    </Dialog>,
  );
  const backdrop = screen.getByRole('dialog').parentElement!;
  fireEvent.input(screen.getByLabelText('Cerca'), { target: { value: 'pesce' } });
  fireEvent.mouseDown(backdrop, { detail: 1 });
  expect(onClose).toHaveBeenCalledOnce();
  fireEvent.input(screen.getByLabelText('Testo'), { target: { value: 'Ciao' } });
  fireEvent.mouseDown(backdrop, { detail: 1 });
  expect(onClose).toHaveBeenCalledOnce();
});
