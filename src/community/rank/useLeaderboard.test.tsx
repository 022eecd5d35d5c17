/*
 * Runs the leaderboard hook against a fake server whose number of pages shrinks while the last
 * page is open.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, renderHook, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { expect, it } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { useLeaderboard } from './useLeaderboard';

it('goes back to the last existing page if the current one disappears', async () => {
  // The handler reads this variable on each request, so changing it later changes the following
  // answers.
  let totalPages = 2;
  mockServer(({ url }) => {
    const page = Number(/page=(\d+)/.exec(url)?.[1]);
    // The position identifies the page: page 0 starts at 1 and page 1 at 26. A page past the end
    // is empty.
    return { data: { content: page < totalPages ? [{ position: page * 25 + 1 }] : [], totalPages } };
  });
  const client = new QueryClient();
  const wrapper = ({ children }: PropsWithChildren) => (
    <QueryClientProvider client={client}>{children}</QueryClientProvider>
  );
  const board = renderHook(() => useLeaderboard({ pageSize: 25, radius: 3, standing: undefined }), {
    wrapper,
  }).result;
  const places = () => board.current.rows.data?.map(({ position }) => position);

  await waitFor(() => expect(places()).toEqual([1]));
  act(() => board.current.pages?.setPage(1));
  await waitFor(() => expect(places()).toEqual([26]));
  totalPages = 1;
  // Refetches page 1, which is now empty, so the hook has to move back to page 0 by itself.
  await act(() => client.invalidateQueries());
  await waitFor(() => expect(places()).toEqual([1]));
});
