/*
 * Renders `useCustomer` inside the real provider while `mockServer` plays the server, so HTTP
 * answers pass through the API client and the token store before they show up in the hook's
 * result. Tokens have to be saved before rendering, because the provider's first check starts on
 * mount. The last test renders nothing and calls the two sign-in functions directly.
 */
import { act, cleanup, renderHook, waitFor } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { NO_NETWORK, mockServer } from '../../testing/mockServer';
import { customerLogin, exchangeGoogleAppCode, getCustomerCards } from './customerAccountApi';
import { CustomerAuthProvider } from './CustomerAuthProvider';
import { useCustomer } from './customerSession';
import { markNewBooking, readNewBookings } from './newBookings';
import { getCustomerRefreshToken, saveCustomerTokens } from './tokens';

/**
 * `adultDeclared` is deliberately no boolean, so `normalizeCustomer` has to turn it into
 * undefined.
 */
const giulia = { id: 7, name: 'Giulia', adultDeclared: 'sì', emailOwnershipProven: true };
const renewed = { accessToken: 'new', refreshToken: 'r2' };

/**
 * Returns the live `result`, so later reads of `current` see new state. It waits for the end of
 * the first check, so it can't be used while that check is meant to stay pending.
 */
async function openCustomerPage() {
  const { result } = renderHook(useCustomer, { wrapper: CustomerAuthProvider });
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}

beforeEach(() => localStorage.clear());
afterEach(cleanup);

describe('the first check', () => {
  // The columns are the test's name, the answer to `/me` without the new token, the answer to the
  // renewal, whether tokens are stored, and the outcome. With status 500 the renewal isn't
  // requested, since only an authentication failure leads to one.
  it.each([
    ['renews the session after a refusal', { status: 403 }, { data: renewed }, true, 'signed in'],
    [
      'shows the customer as signed out if the renewal is refused',
      { status: 401 },
      { status: 401 },
      true,
      'signed out',
    ],
    [
      'keeps the session unverified if the renewal gets no answer',
      { status: 401 },
      NO_NETWORK,
      true,
      'unverifiable',
    ],
    ['keeps the session unverified if the server fails', { status: 500 }, {}, true, 'unverifiable'],
    [
      'shows nobody as signed in if there is neither a network nor a stored session',
      NO_NETWORK,
      {},
      false,
      'signed out',
    ],
  ] as const)('%s', async (_case, first, renewal, stored, outcome) => {
    if (stored) await saveCustomerTokens({ accessToken: 'old', refreshToken: 'r1' });
    mockServer(({ path, headers }) => {
      if (path === '/api/customer/auth/refresh') return renewal;
      // Only the renewed token gets the customer, so "signed in" proves that the second request
      // carried it.
      return headers.Authorization === 'CustomerBearer new' ? { data: giulia } : first;
    });
    const { customer, sessionUnverifiable } = (await openCustomerPage()).current;
    expect(customer ? 'signed in' : sessionUnverifiable ? 'unverifiable' : 'signed out').toBe(outcome);
    expect(customer?.adultDeclared).toBeUndefined();
    // Even a refused renewal leaves the stored refresh token in place during the first check.
    expect((await getCustomerRefreshToken()) !== undefined).toBe(stored);
  });
});

it('verifies the session once the network is back, even if the token has expired', async () => {
  await saveCustomerTokens({ accessToken: 'old', refreshToken: 'r1' });
  let reachable = false;
  mockServer(({ path, headers }) => {
    if (!reachable) return NO_NETWORK;
    if (path === '/api/customer/auth/refresh') return { data: renewed };
    return headers.Authorization === 'CustomerBearer new' ? { data: giulia } : { status: 401 };
  });
  const auth = await openCustomerPage();
  reachable = true;
  // The failed first check set `sessionUnverifiable`, which keeps the foreground refresh active
  // without a customer. This event then triggers `refreshCustomer`: 401 for the old token,
  // renewal, and a second `/me` with the new one.
  window.dispatchEvent(new Event('online'));
  await waitFor(() => expect(auth.current.customer?.name).toBe('Giulia'));
  expect(auth.current.sessionUnverifiable).toBe(false);
});

it('shows the customer as signed out once the server has ended the session', async () => {
  await saveCustomerTokens(renewed);
  let ended = false;
  mockServer(() => (ended ? { status: 401 } : { data: giulia }));
  const auth = await openCustomerPage();
  expect(auth.current.customer?.name).toBe('Giulia');
  ended = true;
  // The request's own rejection doesn't matter here. What counts is that a refusal outside the
  // provider also ends the session and reaches its state.
  await act(() => getCustomerCards().catch(() => undefined));
  expect(auth.current.customer).toBeUndefined();
});

it('signs out without a network, and clears the counts of new bookings', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  await saveCustomerTokens(renewed);
  const log = mockServer(({ path }) => (path.endsWith('/me') ? { data: giulia } : NO_NETWORK));
  const auth = await openCustomerPage();
  // Giulia's id is 7, so a count for 9 shows that signing out clears the counts of other
  // customers, too.
  markNewBooking(9);
  act(() => auth.current.logout());
  // The failed logout request is logged last, so after this the tokens are cleared and the request
  // is in `log`. Its body still has `r2`, because the tokens are read before they are deleted.
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  expect(log.at(-1)).toMatchObject({ path: '/api/customer/auth/logout', body: { refreshToken: 'r2' } });
  expect(auth.current.customer).toBeUndefined();
  expect(readNewBookings(9)).toBe(0);
  expect(await getCustomerRefreshToken()).toBeUndefined();
});

it('ignores slow answers about a customer who was signed in before', async () => {
  await saveCustomerTokens(renewed);
  const answers: ((told: { data: object }) => void)[] = [];
  mockServer(({ path }) => (path.endsWith('/me') ? new Promise((resolve) => answers.push(resolve)) : {}));
  // Strict mode would run the mount effect twice, and the extra request would shift the indexes in
  // `answers`.
  const { result: auth } = renderHook(useCustomer, { wrapper: CustomerAuthProvider, reactStrictMode: false });
  await waitFor(() => expect(answers).toHaveLength(1));

  // Somebody signs in while the first check is pending, and signs out during the next one.
  const signedIn = auth.current.refreshCustomer();
  await waitFor(() => expect(answers).toHaveLength(2));
  // The comma expression answers the request and then hands `signedIn` to `act`, which waits until
  // `refreshCustomer` has stored the record.
  await act(async () => (answers[1]!({ data: { ...giulia, name: 'Marco' } }), signedIn));
  expect(auth.current).toMatchObject({ isLoading: false, customer: { name: 'Marco' } });
  // The first check finds that `lastSuccessAt` is no longer 0, and drops its late record.
  await act(async () => answers[0]!({ data: giulia }));
  expect(auth.current.customer?.name).toBe('Marco');

  const readAgain = auth.current.refreshCustomer();
  await waitFor(() => expect(answers).toHaveLength(3));
  act(() => auth.current.logout());
  // `logout` has replaced the `visit` object, so `readAgain` still resolves with Giulia but no
  // longer puts her into the state.
  await act(async () => (answers[2]!({ data: giulia }), readAgain));
  expect(auth.current.customer).toBeUndefined();
});

it('stores tokens only if both have arrived', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  mockServer(() => ({ data: { accessToken: 'new' } }));
  // An incomplete login resolves and only logs an error, whereas the exchange below rejects.
  await customerLogin({ email: 'cliente@orvetta.example', password: 'x' });
  await expect(exchangeGoogleAppCode({ code: 'c', codeVerifier: 'v' })).rejects.toThrow('senza token');
  expect(await getCustomerRefreshToken()).toBeUndefined();
});
