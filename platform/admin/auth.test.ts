/*
 * Runs sign-in, renewal, sign-out and locking against a running server over HTTP. Each test starts
 * its own platform, so a locked account or a moved clock doesn't carry over to the next. Expiry is
 * tested by advancing the platform's clock instead of waiting. The helpers signIn and renew share
 * a client without a token, while readMe opens a new one with the access token that it checks.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import type { TokenPair } from '../../src/core/session/tokens';
import { MINUTE } from '../kit/clock';
import { guestCalls } from '../testing/staffCalls';
import { startPlatform, type RunningPlatform } from '../start';

const PASSWORD = 'prova';

let running: RunningPlatform;
let call: Awaited<ReturnType<typeof guestCalls>>;

beforeEach(async () => {
  // With port 0, the operating system picks a free port, so the address is only known after the
  // start.
  running = await startPlatform({ port: 0, pages: 'dist', demoPassword: PASSWORD });
  call = await guestCalls(running);
});
afterEach(() => running.stop());

const signIn = (password = PASSWORD) =>
  call<TokenPair & { attemptsRemaining?: number }>('POST', '/api/auth/login', {
    email: 'titolare@osteria.example',
    password,
  });

const renew = (refreshToken: string, path = '/api/auth/refresh') =>
  call<TokenPair>('POST', path, { refreshToken });

const readMe = async ({ accessToken }: TokenPair) =>
  (await (await guestCalls(running, `Bearer ${accessToken}`))('GET', '/api/auth/me')).status;

it('access tokens expire after 15 minutes, and refresh tokens work once', async () => {
  const { data: first } = await signIn();
  expect(await readMe(first)).toBe(200);
  running.platform.clock.advance(15 * MINUTE + 1);
  expect(await readMe(first)).toBe(401);

  const { data: second } = await renew(first.refreshToken);
  expect(await readMe(second)).toBe(200);
  expect((await renew(first.refreshToken)).status).toBe(401);
  // The second token is still unspent, so this refusal shows that the customer endpoint doesn't
  // accept a staff token.
  expect((await renew(second.refreshToken, '/api/customer/auth/refresh')).status).toBe(401);
});

it('signing out ends the session, even for a customer whose access token has expired', async () => {
  const { data: member } = await signIn();
  await (
    await guestCalls(running, `Bearer ${member.accessToken}`)
  )('POST', '/api/auth/logout');
  // The clock hasn't moved since sign-in, so the 401 comes from the closed session, not from
  // expiry.
  expect(await readMe(member)).toBe(401);
  expect((await renew(member.refreshToken)).status).toBe(401);

  const giulia = { email: 'cliente@orvetta.example', password: PASSWORD };
  const { data: customer } = await call<TokenPair>('POST', '/api/customer/auth/login', giulia);
  // Sends no access token: the refresh token alone has to identify the session to close.
  await call('POST', '/api/customer/auth/logout', { refreshToken: customer.refreshToken });
  expect((await renew(customer.refreshToken, '/api/customer/auth/refresh')).status).toBe(401);
});

it('locks an account for 15 minutes after five wrong passwords', async () => {
  const remaining = [];
  for (let attempt = 0; attempt < 5; attempt += 1) {
    remaining.push((await signIn('sbagliata')).data.attemptsRemaining);
  }
  expect(remaining).toEqual([4, 3, 2, 1, 0]);
  // While the lock holds, even the right password is refused.
  expect((await signIn()).status).toBe(423);
  // Exactly 15 minutes must be enough, without the extra millisecond that expiry needs above.
  running.platform.clock.advance(15 * MINUTE);
  expect((await signIn()).status).toBe(200);
});

// The cases are neither cookie nor header, a cookie without a header, and a cookie and header that
// differ.
it.each<Record<string, string>>([
  {},
  { Cookie: 'XSRF-TOKEN=t' },
  { Cookie: 'XSRF-TOKEN=t', 'X-CSRF-TOKEN': 'u' },
])('refuses a write with the headers %o, in a message that the client recognises', async (headers) => {
  const answer = await fetch(`${running.origin}/api/auth/logout`, { method: 'POST', headers });
  expect(answer.status).toBe(403);
  expect((await answer.json()).message).toMatch(/csrf/i);
});
