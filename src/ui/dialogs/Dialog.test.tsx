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

test.each(['Escape', 'cross', 'press beside'])('%s asks before it costs a typed text', async (way) => {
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
    screen.getByLabelText(field).focus();
    fireEvent.input(screen.getByLabelText(field), { target: { value } });
  };
  type('Cerca', 'pesce');
  type('Testo', 'Ciao a tutti');
  type('Testo', '');
  leave();
  expect(onClose).toHaveBeenCalledOnce();

  type('Testo', 'Ciao a tutti');
  leave();
  fireEvent.click(await screen.findByRole('button', { name: 'Continua a scrivere' }));
  expect(screen.getByRole('button', { name: 'Salva' })).toBeTruthy();
  expect(document.activeElement).toBe(screen.getByLabelText('Testo'));
  leave();
  expect(onClose).toHaveBeenCalledOnce();
  fireEvent.click(await screen.findByRole('button', { name: 'Chiudi senza salvare' }));
  expect(onClose).toHaveBeenCalledTimes(2);
});
