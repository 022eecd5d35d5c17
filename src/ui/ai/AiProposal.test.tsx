/*
 * Checks the AI proposal dialog together with the hook that holds its state, and the helper that
 * saves items one after the other. The dialog tests render a small page that calls `useAiProposal`
 * and hands the result to `AiProposal`, while the test for a changed subject runs the hook alone.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { AiProposal } from './AiProposal';
import { saveInTurn } from './saveInTurn';
import { useAiProposal } from './useAiProposal';

test('a failed refinement keeps the proposal, which can still be accepted', async () => {
  // The first question is answered, and each later one fails.
  const ask = vi.fn().mockResolvedValueOnce('Polpo').mockRejectedValue(new Error('offline'));
  const run = vi.fn();
  function Page() {
    const ai = useAiProposal<string>({ ask, failed: 'Errore AI.' });
    return (
      <AiProposal ai={ai} title="Proposta" accept={{ label: 'Usa', run }} onClose={vi.fn()}>
        {(name) => <p>{name}</p>}
      </AiProposal>
    );
  }
  render(<Page />);
  fireEvent.change(screen.getByLabelText('La tua richiesta'), { target: { value: ' di mare ' } });
  fireEvent.click(screen.getByText('Genera'));
  await screen.findByText('Polpo');
  fireEvent.click(screen.getByText('Genera'));
  await screen.findByText('Errore AI.');
  // The second click sends the same request, trimmed, along with the current proposal, which makes
  // it a refinement instead of a fresh start.
  expect(ask).toHaveBeenLastCalledWith('di mare', 'Polpo');
  fireEvent.click(screen.getByText('Usa'));
  expect(run).toHaveBeenCalledWith('Polpo');
});

test('a read-only proposal is still there when its dialog is reopened', async () => {
  function Page() {
    // The hook belongs to the page, above the early return, so its state outlives the dialog,
    // which is unmounted on closing.
    const ai = useAiProposal<string>({ ask: async () => 'Apri il listino.' });
    const [isOpen, setOpen] = useState(true);
    if (!isOpen)
      return (
        <button type="button" onClick={() => setOpen(true)}>
          Apri
        </button>
      );
    return (
      <AiProposal ai={ai} title="Consigli" promptOptional onClose={() => setOpen(false)}>
        {(tips) => <p>{tips}</p>}
      </AiProposal>
    );
  }
  render(<Page />);
  fireEvent.click(screen.getByText('Genera'));
  await screen.findByText('Apri il listino.');
  fireEvent.click(screen.getByText('Chiudi'));
  fireEvent.click(await screen.findByText('Apri'));
  expect(screen.queryByText('Apri il listino.')).not.toBeNull();
});

test('an answer for the previous subject is ignored', async () => {
  let answer: (proposal: string) => void;
  const onProposal = vi.fn();
  // The promise stays open until the test calls `answer`, which leaves time to change the subject
  // while the question is pending.
  const ask = () => new Promise<string>((resolve) => (answer = resolve));
  const { result, rerender } = renderHook((subject) => useAiProposal({ subject, ask, onProposal }), {
    initialProps: 1,
  });
  act(() => void result.current.ask());
  rerender(2);
  await act(async () => answer('per il primo'));
  // The question no longer counts as pending, and its late answer reaches neither the state nor
  // the callback.
  expect(result.current).toMatchObject({ asking: false, proposal: undefined });
  expect(onProposal).not.toHaveBeenCalled();
});

test('after a failed save, only the unsaved items are left', async () => {
  // "a" is saved and "b" fails, so `rest` starts with the failed item itself, and a retry with
  // `rest` wouldn't save "a" twice.
  const save = vi.fn().mockResolvedValueOnce({}).mockRejectedValue('full');
  expect(await saveInTurn(['a', 'b', 'c'], save)).toEqual({ saved: 1, rest: ['b', 'c'], error: 'full' });
});
