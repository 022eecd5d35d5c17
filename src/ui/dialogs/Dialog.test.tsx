import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Dialog } from './Dialog';

const pressBeside = (dialog: HTMLElement) => {
  fireEvent.mouseDown(dialog.parentElement!);
  fireEvent.click(dialog.parentElement!);
};

test('a press beside the dialog closes it, a text marked beyond its edge does not', () => {
  const onClose = vi.fn();
  render(<Dialog title="Eliminare?" onClose={onClose} />);
  const dialog = screen.getByRole('dialog');
  fireEvent.mouseDown(dialog);
  fireEvent.click(dialog.parentElement!);
  expect(onClose).not.toHaveBeenCalled();
  pressBeside(dialog);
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
  const dialog = screen.getByRole('dialog');
  fireEvent.input(screen.getByLabelText('Cerca'), { target: { value: 'pesce' } });
  pressBeside(dialog);
  expect(onClose).toHaveBeenCalledOnce();
  fireEvent.input(screen.getByLabelText('Testo'), { target: { value: 'Ciao' } });
  pressBeside(dialog);
  expect(onClose).toHaveBeenCalledOnce();
});
