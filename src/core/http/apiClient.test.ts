/*
 * Checks how the API client chooses the headers of a request and what it does after a refusal:
 * renew a token, repeat the request, ask for something, or end the session. Each test sets up the
 * mock server before it loads the page and saves tokens, then sends requests through that page's
 * client. The results are read from the request log, the stored tokens, the address hash and the
 * calls of `reload`.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { createCsrfKeeper } from './csrf';
import type { HttpError } from './send';
import type { Remedy } from './apiClient';
import { NO_NETWORK, mockServer, type Asked } from '../../testing/mockServer';

/** Simulates a page load, with nothing in memory. */
async function loadPage() {
  // Without the reset, the imports would return the modules of the previous test, with whatever
  // they hold in memory. Both are imported after the same reset, so the client and the test work
  // with the same token module.
  vi.resetModules();
  return { ...(await import('./apiClient')), ...(await import('../session/tokens')) };
}

const staff = { accessToken: 'old', refreshToken: 'r1' };
const renewed = { accessToken: 'new', refreshToken: 'r2' };

/** Accepts only renewed tokens. */
function serverWithExpiredTokens({ path, headers }: Asked) {
  // Matches the renewal of staff and customers alike. Below, the space before `new` allows either
  // scheme, `Bearer` or `CustomerBearer`, but no longer token that merely ends in these letters. A
  // request without the header becomes the text "undefined" and is refused.
  if (path.endsWith('/auth/refresh')) return { data: renewed };
  return String(headers.Authorization).endsWith(' new') ? { data: path } : { status: 401 };
}

const renewals = (log: Asked[]) => log.filter(({ path }) => path.endsWith('/auth/refresh')).length;

beforeEach(() => {
  localStorage.clear();
  document.cookie = 'XSRF-TOKEN=; max-age=0';
  // A staff page with a query, so that the way back from the login has something to preserve.
  window.location.hash = '#/admin/orders?table=4';
  vi.spyOn(window.location, 'reload').mockImplementation(() => undefined);
});

describe('the headers of a request', () => {
  // Both sessions are signed in, so the path and method alone decide whose token is sent. The
  // match is exact at its end: `takeaway/orders` gets the customer's token, `takeaway/orders/7`
  // the staff's.
  it.each([
    ['GET', '/api/orders', 'Bearer s'],
    ['POST', '/api/orders', 'Bearer s'],
    ['GET', '/api/customer/me/cards', 'CustomerBearer c'],
    ['POST', '/api/public/restaurants/osteria/reservations?lang=it', 'CustomerBearer c'],
    ['POST', '/api/public/restaurants/osteria/hotel/book', 'CustomerBearer c'],
    ['POST', '/api/public/lido/beach/reservations', 'CustomerBearer c'],
    ['POST', '/api/public/osteria/takeaway/orders', 'CustomerBearer c'],
    ['DELETE', '/api/push/mobile/register', 'CustomerBearer c'],
    ['POST', '/api/public/osteria/takeaway/orders/7', 'Bearer s'],
  ])('for %s %s include "%s"', async (method, url, authorization) => {
    const log = mockServer(() => ({}));
    const page = await loadPage();
    await page.saveStaffTokens({ accessToken: 's', refreshToken: 's' });
    await page.saveCustomerTokens({ accessToken: 'c', refreshToken: 'c' });
    await page.ensureCsrfToken();
    await page.apiClient.request({ method, url });

    const { headers } = log[0]!;
    expect(headers.Authorization).toBe(authorization);
    expect(headers['X-CSRF-TOKEN']).toBe(method === 'GET' ? undefined : 'csrf');
    expect(headers['X-XSRF-TOKEN']).toBe(method === 'GET' ? undefined : 'csrf');
  });

  it('include the CSRF token once, in whatever case the server writes its name', async () => {
    const csrf = createCsrfKeeper(async () => ({ token: 'csrf', headerName: 'x-xsrf-token' }));
    await csrf.renew();
    // Header names ignore case, but the keys of an object don't: with both spellings as keys, the
    // same header would be sent twice.
    expect(csrf.headers()).toEqual({ 'X-XSRF-TOKEN': 'csrf' });
  });

  it("include those of the caller, but never the other session's token, nor a JSON type for a form", async () => {
    const log = mockServer(() => ({}));
    const page = await loadPage();
    await page.saveStaffTokens(staff);
    const headers = { 'X-Recaptcha-Token': 'human' };
    await page.apiClient.post('/api/public/restaurants/osteria/reservations', new FormData(), { headers });
    expect(log[0]!.headers).toMatchObject(headers);
    // This path belongs to customers and only staff are signed in, so no token is sent at all. The
    // form needs its own content type, because that carries the boundary between its parts.
    expect(log[0]!.headers.Authorization).toBeUndefined();
    expect(String(log[0]!.headers['Content-Type'])).not.toContain('json');
  });
});

describe('the reaction to a refusal', () => {
  const csrf = { message: 'Invalid CSRF token' };
  const consent = { code: 'LEGAL_CONSENT_REQUIRED' };
  const taxData = { code: 'MANDATORY_DATA_REQUIRED' };
  const withToken = { Authorization: 'CustomerBearer c' };

  // Each row gives the remedy, the request, the status, the body of the refusal and the marks on
  // the request. The marks `_csrfRetry`, `_retry` and `_customerRetry` say that it was already
  // repeated, which prevents an endless loop. A 401 on a customer path leads to a renewal only if
  // the request carried a customer token, and a CSRF refusal only matters for writes.
  it.each<[Remedy, string, number, object?, object?]>([
    ['ask-consent', 'GET /api/orders', 403, consent],
    ['none', 'GET /api/legal/consent/status', 403, consent],
    ['ask-mandatory-data', 'GET /api/hotel/rooms', 403, taxData],
    ['none', 'PUT /api/hotel/dac7/gate-status', 403, taxData],
    ['renew-csrf', 'POST /api/orders', 403, csrf],
    ['renew-csrf', 'POST /api/customer/auth/login', 403, csrf],
    ['none', 'POST /api/orders', 403, csrf, { _csrfRetry: true }],
    ['none', 'GET /api/orders', 403, csrf],
    ['none', 'POST /api/auth/login', 403, csrf],
    ['none', 'POST /api/orders', 403, { message: 'Non puoi farlo.' }],
    ['renew-staff', 'GET /api/orders', 401],
    ['none', 'GET /api/orders', 401, {}, { _retry: true }],
    ['none', 'GET /api/auth/me', 401],
    ['none', 'GET /api/admin/venues', 401],
    ['none', 'GET /api/public/restaurants/osteria', 401],
    ['renew-customer', 'GET /api/customer/me/cards', 401, {}, { headers: withToken }],
    ['renew-customer', 'POST /api/public/lido/beach/reservations', 401, {}, { headers: withToken }],
    ['none', 'POST /api/public/lido/beach/reservations', 401],
    ['none', 'GET /api/customer/me/cards', 401, {}, { headers: withToken, _customerRetry: true }],
    ['none', 'GET /api/customer/auth/me', 401, {}, { headers: withToken }],
    ['none', 'GET /api/orders', 500],
  ])('is %s after %s, %i %o %o', async (remedy, request, status, data = {}, marks = {}) => {
    const { remedyFor } = await loadPage();
    const [method, url] = request.split(' ');
    expect(remedyFor({ config: { ...marks, method, url }, response: { status, data } })).toBe(remedy);
  });
});

describe("the staff's expired token", () => {
  it('is renewed once, however many requests were refused', async () => {
    const log = mockServer(serverWithExpiredTokens);
    const page = await loadPage();
    await page.saveStaffTokens(staff);
    const paths = ['/api/orders', '/api/tables', '/api/restaurant/me'];
    const answers = await Promise.all(paths.map((path) => page.apiClient.get(path)));
    // The server returns the path only for the new token, so this proves that all three requests
    // were repeated, while the log shows a single renewal.
    expect(answers.map(({ data }) => data)).toEqual(paths);
    expect(renewals(log)).toBe(1);
  });

  it('leads to the login once, and from there back, if the renewal is refused', async () => {
    // The renewal is refused too, which ends the session. Both requests fail together, yet the
    // page may reload only once. `returnTo` is the encoded hash without its `#`:
    // `/admin/orders?table=4`.
    mockServer(() => ({ status: 401 }));
    const page = await loadPage();
    await page.saveStaffTokens(staff);
    const asked = ['/api/orders', '/api/tables'].map((path) => page.apiClient.get(path));
    await Promise.allSettled(asked);
    expect(window.location.hash).toBe('#/admin/login?expired=1&returnTo=%2Fadmin%2Forders%3Ftable%3D4');
    expect(window.location.reload).toHaveBeenCalledTimes(1);
    expect(await page.getStaffRefreshToken()).toBeUndefined();
  });

  it.each([NO_NETWORK, { status: 503 }] as const)(
    'does not end the session if the renewal fails with %o',
    async (failure) => {
      mockServer(({ path }) => (path === '/api/auth/refresh' ? failure : { status: 401 }));
      const page = await loadPage();
      await page.saveStaffTokens(staff);
      const error: HttpError = await page.apiClient.put('/api/orders/1', {}).catch((reason) => reason);
      // The caller gets the failure of the renewal, not the 401 that led to it: no status without
      // a network, otherwise 503. Only a refused renewal may delete the refresh token.
      expect(error.response?.status).toBe(failure === NO_NETWORK ? undefined : 503);
      expect(await page.getStaffRefreshToken()).toBe('r1');
      expect(window.location.reload).not.toHaveBeenCalled();
    },
  );

  it('does not keep guests from ordering on a device where a member once signed in', async () => {
    // Refuses whatever carries a token, so the order succeeds only if it's finally sent without
    // the expired one.
    mockServer(({ path, headers }) => (headers.Authorization ? { status: 401 } : { data: path }));
    const page = await loadPage();
    await page.saveStaffTokens(staff);
    const order = '/api/public/osteria/orders';
    expect((await page.apiClient.post(order, {})).data).toBe(order);
    expect(window.location.reload).not.toHaveBeenCalled();
  });

  it('does not reload the login page', async () => {
    mockServer(() => ({ status: 401 }));
    const page = await loadPage();
    window.location.hash = '#/admin/login';
    await expect(page.apiClient.get('/api/orders')).rejects.toThrow('401');
    expect(window.location.hash).toBe('#/admin/login');
    expect(window.location.reload).not.toHaveBeenCalled();
  });
});

describe("the customer's expired token", () => {
  it.each([
    ['is renewed, and another error of the repeated request does not end the session', 409, 409, 'r2'],
    ['ends the session if the repeated request is refused again', 401, 401, undefined],
  ])('%s', async (_rule, status, expected, kept) => {
    mockServer((asked) => {
      const answer = serverWithExpiredTokens(asked);
      // Only a request with the new token gets its own path as data, so this picks out the
      // repeated one and gives it the status of the row. The renewal's data is an object and
      // passes unchanged. After 409 the renewed `r2` is kept; after a second 401 nothing is.
      return 'data' in answer && answer.data === asked.path ? { status } : answer;
    });
    const page = await loadPage();
    await page.saveCustomerTokens(staff);
    const error: HttpError = await page.apiClient
      .post('/api/public/osteria/takeaway/orders', { dish: 3 })
      .catch((reason) => reason);
    expect(error.response?.status).toBe(expected);
    expect(await page.getCustomerRefreshToken()).toBe(kept);
    expect(window.location.reload).not.toHaveBeenCalled();
  });
});

it('repeats a write once with a new CSRF token and the same body', async () => {
  const log = mockServer(() => ({ status: 403, data: { message: 'Invalid CSRF token' } }));
  const page = await loadPage();
  const error: HttpError = await page.apiClient.post('/api/orders', { table: 4 }).catch((reason) => reason);
  expect(error.response?.status).toBe(403);
  // The server refuses every time, so exactly two entries show that the client gives up after one
  // repeat.
  expect(log.map(({ body }) => body)).toEqual([{ table: 4 }, { table: 4 }]);
});

const HOTEL = '/api/hotel/payment-config';
const TERMS = '/api/public/osteria/beach/booking-info';

// Only answers that mean "there is nothing" give the fallback. A missing right, a server error or
// silence must fail, or an existing record would look as if it had never been created.
it.each([
  ['an empty answer', HOTEL, { data: 'null' }, 'none'],
  ['a 404', HOTEL, { status: 404 }, 'none'],
  ['a missing right', HOTEL, { status: 403 }, 'failure'],
  ['a refusal for a guest', TERMS, { status: 400 }, 'none'],
  ['a server error', TERMS, { status: 500 }, 'failure'],
  ['no answer', TERMS, NO_NETWORK, 'failure'],
] as const)('reading a record that may not exist yet, after %s', async (_case, path, answer, expected) => {
  mockServer(() => answer);
  const page = await loadPage();
  const read = page.readRecordOr<object | string[]>(path, ['none']);
  // `String(['none'])` is `none`, so the fallback and a rejected read can be compared as plain
  // words.
  expect(await read.then(String, () => 'failure')).toBe(expected);
});
