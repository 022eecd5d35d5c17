/*
 * Runs the same edit through both settings hooks: wait for the read, change one field, save, and
 * then look at the body of the PUT request.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { HashRouter } from 'react-router';
import { expect, it } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { useBeachBookingSettings, useBeachLoyaltySettings } from './useBeachSettings';

it.each([
  ['online booking', useBeachBookingSettings, { bookingEnabled: false }],
  ['the discount', useBeachLoyaltySettings, { enabled: true }],
])('a beach club can change %s', async (_what, useSettings, sent) => {
  const asked = mockServer(() => ({ data: {} }));
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={new QueryClient()}>
      <HashRouter useTransitions={false}>{children}</HashRouter>
    </QueryClientProvider>
  );
  const { result } = renderHook(() => useSettings({ failed: '', outOfRange: '' }), { wrapper });
  // For booking, this data appears only once the collection data is there too. `save` throws
  // without it.
  await waitFor(() => expect(result.current.read.data).toBeDefined());
  act(() => result.current.change(sent));
  await act(() => result.current.save());
  // `toMatchObject` compares just the changed field, so the other fields in the body may hold
  // anything.
  expect(asked.find(({ method }) => method === 'PUT')?.body).toMatchObject(sent);
});
