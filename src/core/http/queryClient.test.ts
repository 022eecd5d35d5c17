import { expect, it } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { readAnswer } from './apiClient';
import { queryClient } from './queryClient';

it.each([
  ['a right that was taken away', { status: 403 }, undefined],
  [
    'terms that are to be accepted first',
    { status: 403, data: { code: 'LEGAL_CONSENT_REQUIRED' } },
    'guests',
  ],
  ['a server that fails', { status: 500 }, 'guests'],
])('what was read before, after a re-read refused by %s', async (_case, refusal, kept) => {
  const query = { queryKey: ['bookings'], queryFn: () => readAnswer('/api/reservations'), retry: false };
  queryClient.setQueryData(query.queryKey, 'guests');
  mockServer(() => refusal);
  await queryClient.fetchQuery({ ...query, staleTime: 0 }).catch(() => undefined);
  expect(queryClient.getQueryData(query.queryKey)).toBe(kept);
});
