/*
 * Tests the municipality picker and the position control through what a user sees and clicks.
 * `Picker` and `Near` play the caller that owns the value, so a reported change returns as a prop,
 * as the components expect. Requests are answered from a table of addresses, and the device's
 * position from a stubbed `navigator`.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { ItalyMunicipalityPicker } from './ItalyMunicipalityPicker';
import { NearMeControl } from './NearMeControl';
import type { NearPosition } from './posizioneApprossimata';

// Removes the stubbed `navigator`, which would otherwise remain for later tests.
afterEach(() => vi.unstubAllGlobals());

const FORLI = { id: 7, denominazione: 'Forlì', provinciaSigla: 'FC', regioneDenominazione: 'Emilia-Romagna' };

function Picker() {
  // Kept in state so that the cache survives the rerender after each choice.
  const [client] = useState(() => new QueryClient());
  const [id, setId] = useState<number | null>(null);
  return (
    <QueryClientProvider client={client}>
      <ItalyMunicipalityPicker valueId={id} onChange={setId} />
    </QueryClientProvider>
  );
}

test('a municipality is found within its region, and deselected when the region changes', async () => {
  // The addresses must match exactly, including parameter order and the picker's limit of 40; any
  // other address gets an empty list. The table is read at each request, so an entry added later
  // takes effect on the next one.
  const answers: Record<string, unknown> = {
    '/api/public/geo/municipalities?q=f&limit=40&regione=08': [FORLI],
    '/api/public/geo/municipalities/7': FORLI,
  };
  mockServer(({ url }) => ({ data: answers[url] ?? [] }));
  render(<Picker />);
  // No regions are listed yet, so the first answer is empty and the retry button appears.
  await screen.findByText('Elenco regioni non disponibile.');
  answers['/api/public/geo/regions'] = [{ codice: '08', denominazione: 'Emilia-Romagna' }];
  fireEvent.click(screen.getByText('Riprova'));
  await screen.findByText('Emilia-Romagna');

  const fill = (label: string, value: string) =>
    fireEvent.change(screen.getByLabelText(label), { target: { value } });
  fill('Regione', '08');
  fill('Cerca comune', 'x');
  // The wait has to cover the typing pause as well as the request.
  await screen.findByText('Nessun comune corrispondente in questa regione.', {}, { timeout: 5000 });
  fill('Cerca comune', 'f');
  fireEvent.click(await screen.findByText('Forlì', {}, { timeout: 5000 }));
  // The name with "(FC)" comes from the second address, requested by id after the choice.
  await screen.findByText('Forlì (FC)');
  fill('Regione', '');
  expect(screen.queryByText('Forlì (FC)')).toBeNull();
});

function Near() {
  const [near, setNear] = useState<NearPosition | null>(null);
  return (
    <>
      <NearMeControl value={near} onChange={setNear} />
      <output>{near && Object.values(near).join(' ')}</output>
    </>
  );
}

test('the position is read once for each click, and a denied permission is explained', () => {
  // The first reading is refused and the second succeeds. Both call back at once, so the test
  // needs no waiting.
  const getCurrentPosition = vi
    .fn()
    .mockImplementationOnce((_found, failed) => failed({ code: 1 }))
    .mockImplementationOnce((found) => found({ coords: { latitude: 44, longitude: 12 } }));
  vi.stubGlobal('navigator', { geolocation: { getCurrentPosition } });
  render(<Near />);
  fireEvent.click(screen.getByRole('button'));
  expect(screen.getByRole('alert').textContent).toContain('Permesso posizione negato');
  fireEvent.click(screen.getByRole('button'));
  fireEvent.change(screen.getByRole('combobox'), { target: { value: '25' } });
  // Latitude, longitude and radius in the order in which the control builds them. The radius was
  // 10 until the select changed it, and the coordinates stayed.
  expect(screen.getByRole('status').textContent).toBe('44 12 25');
});
