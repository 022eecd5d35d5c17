/*
 * Runs the real provider and token storage against a mock server that records each request. Each
 * test starts with a stored session, the tokens "old" and "r1", and most then wait for the
 * provider's first check. From there they sign out, come back or lose a right, and compare the
 * provider's state with the requests that were sent.
 */
import { act, cleanup, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { MemoryRouter, Route, Routes } from 'react-router';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Link } from '../../ui/Link';
import { apiClient } from '../http/apiClient';
import { NO_NETWORK, mockServer, type Asked } from '../../testing/mockServer';
import { AuthProvider } from './AuthProvider';
import { GateSuppressor } from './SessionGates';
import { permits, useAuth, type StaffSession } from './staffSession';
import { getStaffAccessToken, getStaffRefreshToken, saveStaffTokens } from './tokens';

const owner = { email: 'titolare@osteria.example', owner: true, permissions: [] } as unknown as StaffSession;
const renewed = { accessToken: 'new', refreshToken: 'r2' };

const requests = (log: Asked[]) => log.map(({ method, path }) => `${method} ${path}`);

async function openStaffPage() {
  const wrapper = ({ children }: PropsWithChildren) => <AuthProvider>{children}</AuthProvider>;
  // Strict mode would run the effects twice, and the first check would then appear twice in the
  // request log.
  const { result } = renderHook(useAuth, { wrapper, reactStrictMode: false });
  // Loading ends whether the check succeeds or fails, so this also works for the rows that aren't
  // signed in.
  await waitFor(() => expect(result.current.isLoading).toBe(false));
  return result;
}

beforeEach(async () => {
  localStorage.clear();
  await saveStaffTokens({ accessToken: 'old', refreshToken: 'r1' });
});
afterEach(cleanup);

describe('the first check', () => {
  const ME = 'GET /api/auth/me';
  const RENEW = 'POST /api/auth/refresh';

  // Each row gives the first answer, the answer to a renewal, whether the member ends up signed
  // in, and the exact requests. Only a 401 leads to a renewal; a 403 or a missing network ends the
  // check after one request.
  it.each([
    ['a valid token', { data: owner }, {}, true, [ME]],
    ['an expired token that can be renewed', { status: 401 }, { data: renewed }, true, [ME, RENEW, ME]],
    ['an expired token that cannot be renewed', { status: 401 }, { status: 401 }, false, [ME, RENEW]],
    ['a refusal', { status: 403 }, {}, false, [ME]],
    ['a missing network', NO_NETWORK, {}, false, [ME]],
  ] as const)('handles %s', async (_case, first, renewal, signedIn, expected) => {
    const log = mockServer(({ path, headers }) => {
      if (path === '/api/auth/refresh') return renewal;
      // The first request carries "old" and gets the row's answer. After a renewal the token is
      // "new", so the second one succeeds.
      return headers.Authorization === 'Bearer new' ? { data: owner } : first;
    });
    const auth = await openStaffPage();
    expect(auth.current).toMatchObject({ isAuthenticated: signedIn, isOwner: signedIn });
    expect(requests(log)).toEqual(expected);
    // The stored session stays in any case, so that a later start can try again.
    expect(await getStaffRefreshToken()).toBeDefined();
  });
});

it('signs out at once, even without a network, and keeps the tokens of the next member', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  // While the logout request is pending, this stores another member's tokens, and then the request
  // fails. Nothing may clear the tokens after that point.
  const log = mockServer(async ({ path }) => {
    if (path !== '/api/auth/logout') return { data: owner };
    await saveStaffTokens(renewed);
    return NO_NETWORK;
  });
  const auth = await openStaffPage();
  localStorage.setItem('brisko.aiChat.session', '{}');
  act(() => auth.current.logout());
  expect(auth.current).toMatchObject({ isAuthenticated: false, me: undefined });

  // The logged error is the last step of the sign-out, so the checks below see its final state.
  await waitFor(() => expect(console.error).toHaveBeenCalled());
  // The old token has to be handed over to this request, because the device has already dropped
  // it.
  expect(log.at(-1)).toMatchObject({ path: '/api/auth/logout', headers: { Authorization: 'Bearer old' } });
  expect(localStorage.getItem('brisko.aiChat.session')).toBeNull();
  expect(await getStaffAccessToken()).toBe('new');
});

it('ignores a record that arrives after the sign-out', async () => {
  let answer: ((told: { data: object }) => void) | undefined;
  let isSlow = false;
  mockServer(({ path }) => {
    if (path !== '/api/auth/me') return {};
    return isSlow ? new Promise((resolve) => (answer = resolve)) : { data: owner };
  });
  const auth = await openStaffPage();
  isSlow = true;
  const readAgain = auth.current.refreshMe();
  // The request must have reached the server before the sign-out, otherwise no late answer would
  // be tested.
  await waitFor(() => expect(answer).toBeDefined());
  act(() => auth.current.logout());
  // Answers the request and returns the pending read, so that `act` waits until the record has
  // been handled. The sign-out replaced the visit that the read had noted, so the record isn't
  // kept.
  await act(async () => (answer?.({ data: owner }), readAgain));
  expect(auth.current.me).toBeUndefined();
});

it('refreshes the record when the member comes back, at most once a minute', async () => {
  const log = mockServer(() => ({ data: owner }));
  await openStaffPage();
  // Coming back may fire several events at once. These three together may cause one request at
  // most.
  const comeBack = () =>
    act(async () => {
      for (const name of ['focus', 'focus']) window.dispatchEvent(new Event(name));
      document.dispatchEvent(new Event('visibilitychange'));
    });
  await comeBack();
  // The first check has just succeeded, so the log still holds only that request.
  expect(log).toHaveLength(1);
  const now = Date.now();
  // One millisecond more than a minute has now passed since the time noted above.
  vi.spyOn(Date, 'now').mockReturnValue(now + 60_001);
  await comeBack();
  expect(log).toHaveLength(2);
});

// The provider stays mounted around the routes, so the dialogs have to disappear and return with
// navigation alone, without a new sign-in.
it('shows the dialogs that a member must pass first, except on screens that suppress them', async () => {
  mockServer(() => ({ data: owner }));
  render(
    <MemoryRouter>
      <AuthProvider gates="Prima di continuare">
        <Routes>
          <Route path="/" element={<Link to="/reset">Reset</Link>} />
          <Route element={<GateSuppressor />}>
            <Route path="/reset" element={<Link to="/">Home</Link>} />
          </Route>
        </Routes>
      </AuthProvider>
    </MemoryRouter>,
  );
  await screen.findByText('Prima di continuare');
  fireEvent.click(screen.getByText('Reset'));
  expect(screen.queryByText('Prima di continuare')).toBeNull();
  fireEvent.click(screen.getByText('Home'));
  await screen.findByText('Prima di continuare');
});

// An owner needs no code. The text 'TABLES' would pass a plain `includes`, so that row makes sure
// that only a list grants rights.
it.each([
  [{ owner: true, permissions: [] }, true],
  [{ owner: false, permissions: ['TABLES'] }, true],
  [{ owner: false, permissions: ['ORDERS_READ'] }, false],
  [{ owner: false, permissions: 'TABLES' }, false],
  [undefined, false],
])('the member %o may change tables: %s', (me, allowed) => {
  expect(permits(me as StaffSession | undefined, 'TABLES')).toBe(allowed);
});

it('a lost permission disappears from open screens after the first refusal', async () => {
  let permissions = ['RESERVATIONS_MANAGE'];
  mockServer(({ path }) =>
    path === '/api/auth/me' ? { data: { ...owner, owner: false, permissions } } : { status: 403 },
  );
  const auth = await openStaffPage();
  expect(auth.current.me?.permissions).toEqual(permissions);
  // The mock server reads this variable for each answer, so the next record comes without the
  // permission.
  permissions = [];
  vi.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  // The server refuses this with 403. The error itself doesn't matter here, only that it makes the
  // provider read the record again.
  await act(() => apiClient.put('/api/reservations/1').catch(() => undefined));
  await waitFor(() => expect(auth.current.me?.permissions).toEqual([]));
});
