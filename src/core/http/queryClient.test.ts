/*
 * Seeds the shared cache, lets a refetch fail, and checks what is left: a 403 without a `code`
 * empties the entry, a 403 with one or a 500 doesn't.
 */
import { expect, it } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { readAnswer } from './apiClient';
import { queryClient } from './queryClient';

it.each([
  ['removed when the member has lost the right to it', { status: 403 }, undefined],
  [
    'kept while the member must first accept the terms',
    { status: 403, data: { code: 'LEGAL_CONSENT_REQUIRED' } },
    'guests',
  ],
  ['kept while the server fails', { status: 500 }, 'guests'],
])('cached data is %s', async (_case, refusal, kept) => {
  const query = { queryKey: ['bookings'], queryFn: () => readAnswer('/api/reservations'), retry: false };
  queryClient.setQueryData(query.queryKey, 'guests');
  mockServer(() => refusal);
  // With the client's default `staleTime` of 60 seconds, the data set just before would count as
  // fresh, and no request would be sent.
  await queryClient.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined);
  expect(queryClient.getQueryData(query.queryKey)).toBe(kept);
});
