/*
 * Fills the real query cache with one read and one typed entry, then runs the session changes and
 * looks at what is left.
 */
import { afterEach, expect, test } from 'vitest';
import { queryClient } from '../http/queryClient';
import { enterCustomerSession, leaveCustomerSession, leaveStaffSession } from './sessionLifecycle';

const READ = ['customer', 'cards'];
/**
 * A first element of `kept` is what spares an entry when a customer's session changes.
 */
const TYPED = ['kept', 'edits:dish:new'];

afterEach(() => queryClient.clear());

test("a customer's sign-in or sign-out clears the cache, but not what staff have typed in the same tab", async () => {
  queryClient.setQueryData(TYPED, 'Filetto al pepe');
  for (const change of [
    () => enterCustomerSession({ accessToken: 'a', refreshToken: 'r' }),
    leaveCustomerSession,
  ]) {
    queryClient.setQueryData(READ, ['a card']);
    await change();
    expect(queryClient.getQueryData(READ)).toBeUndefined();
    expect(queryClient.getQueryData(TYPED)).toBe('Filetto al pepe');
  }
  // Staff own the typed entries, so their sign-out empties the whole cache.
  await leaveStaffSession();
  expect(queryClient.getQueryData(TYPED)).toBeUndefined();
});
