/*
 * Checks that the page editor withholds its content while the venue can't be read, and that its
 * `refetch` recovers from that failure.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { ABOUT_PAGE } from '../pages/aboutContent';
import { usePageEditor } from './usePageEditor';

it('the editor waits for the type of venue, otherwise a beach club would save a button to book a table', async () => {
  // The mock handler reads this variable at each request, so the assignment further down changes
  // what the refetch receives.
  let venue: object = { status: 500 };
  mockServer(({ url }) =>
    url.includes('/restaurant/me') ? venue : { data: [{ id: 1, pageType: 'about', content: null }] },
  );
  // With the library's default retries, the error would appear only after several delayed
  // attempts, longer than `waitFor` waits.
  const client = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const editor = renderHook(() => usePageEditor(ABOUT_PAGE), { wrapper }).result;
  await waitFor(() => expect(editor.current.view.error).not.toBeNull());
  expect(editor.current.view.data).toBeUndefined();

  venue = { data: { id: 3, businessCategories: ['BALNEAZIONE'] } };
  // The editor's `refetch` covers the pages and the venue, so this one call is enough.
  await act(async () => void (await editor.current.view.refetch()));
  await waitFor(() => expect(editor.current.view.data?.closingCta1Text).toBe('Prenota un ombrellone'));
});
