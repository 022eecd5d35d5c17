/*
 * Renders `AsyncView` with hand-made query results and compares the text of the whole page. Each
 * row sets just the fields that matter, and `show` supplies the others. The `refetch` mock is
 * shared by all tests and never reset, so only the last one may click "Riprova".
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { AsyncView } from './AsyncView';

const refetch = vi.fn();
const failure = (status: number, message?: string) => ({ response: { status, data: { message } } }) as never;

function show(query: { data?: string[]; error?: Error }) {
  render(
    <AsyncView
      query={{ data: undefined, error: null, refetch, ...query } as never}
      what="le sale"
      empty="Nessuna sala."
    >
      {(rooms: string[]) => <p>{rooms.join()}</p>}
    </AsyncView>,
  );
  return document.body.textContent;
}

// The stale row also proves the order: notice, button label, then content, joined without spaces
// because `textContent` adds none.
test.each([
  ['the content', { data: ['Terrazza'] }, 'Terrazza'],
  [
    'a failed refresh above the stale content',
    { data: ['Terrazza'], error: failure(500) },
    'Non riesco ad aggiornare le sale: i dati che vedi sono gli ultimi ricevuti.RiprovaTerrazza',
  ],
  ['an empty list', { data: [] }, 'Nessuna sala.'],
  [
    'a server error',
    { error: failure(500) },
    'Il server ha avuto un problema nel caricare le sale. Riprova fra poco.',
  ],
  ['a refusal', { error: failure(403, 'Il tuo ruolo non vede le sale.') }, 'Il tuo ruolo non vede le sale.'],
  ['a network error', { error: new Error('offline') }, 'Non riesco a contattare il server.'],
])('shows %s', (_, query, text) => {
  expect(show(query)).toContain(text);
});

test('shows a placeholder while loading, and a retry button after an error', () => {
  show({});
  expect(screen.getByRole('status')).toBeTruthy();
  // The placeholder from the first `show` is still on the page, but it has no button, so "Riprova"
  // matches once.
  show({ error: failure(404) });
  fireEvent.click(screen.getByText('Riprova'));
  expect(refetch).toHaveBeenCalledOnce();
});
