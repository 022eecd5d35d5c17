/*
 * Renders the composer hook alone against a mock server, writes a text and presses publish. The
 * requests that store the post succeed and the publishing one fails, so the single error shown
 * must be the publishing one.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { HashRouter } from 'react-router';
import { expect, test, vi } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { toast } from '../../ui/notices';
import { useSocialComposer } from './useSocialComposer';

test('if a post was saved but not published, the error does not say that it was not saved', async () => {
  const said = vi.spyOn(toast, 'error').mockReturnValue(1);
  // Every other path gets the same successful body, so saving gets through and only the publishing
  // request fails.
  mockServer(({ path }) =>
    path.endsWith('/publish-now') ? { status: 500 } : { data: { id: 7, content: [] } },
  );
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={new QueryClient()}>
      <HashRouter useTransitions={false}>{children}</HashRouter>
    </QueryClientProvider>
  );
  // Writing and sending need separate act calls, because send reads the form of the last render.
  const { result } = renderHook(useSocialComposer, { wrapper });
  act(() => result.current.change({ text: 'Domani brodetto' }));
  act(() => result.current.send('publish'));
  await vi.waitFor(() => expect(said).toHaveBeenCalledExactlyOnceWith('Pubblicazione non riuscita.'));
});
