/*
 * Checks which answers are accepted as the platform's and how long a request may wait for one. A
 * foreign page must look like silence, without a status, because a status could be taken for a
 * refusal and end the session. The cases differ in content type, body and kind of call, since a
 * write accepts more than a read.
 */
import { expect, test } from 'vitest';
import { mockServer } from '../../testing/mockServer';
import { getStaffRefreshToken, saveStaffTokens } from '../session/tokens';
import { LONG_TIMEOUT_MS, TIMEOUT_MS, timeoutFor } from './answers';
import { apiClient, readFile, readList, readRecord } from './apiClient';
import { errorStatus, hasNoAnswer } from './errors';

const HOTSPOT = { type: 'text/html', data: '<!doctype html><title>Wi-Fi</title>' };

test.each([
  ['a write', () => apiClient.post('/api/public/osteria/orders', {})],
  ['a list', () => readList('/api/orders')],
])("a hotspot's page counts as no answer for %s", async (_, call) => {
  mockServer(() => HOTSPOT);
  await expect(call()).rejects.toSatisfy((error) => errorStatus(error) === undefined);
});

// The text answers are caught by their first character, `[` or `<`, which parsed JSON wouldn't
// leave behind. The last file claims to be a PDF, so only its first bytes give it away.
test.each([
  ['truncated JSON', { data: '[{"id":1},{"i' }, readList],
  ['a web page sent as JSON', { data: HOTSPOT.data }, readList],
  ['a web page instead of a file', { type: 'text/html', data: new Blob(['Wi-Fi']) }, readFile],
  ['a web page sent as a PDF', { type: 'application/pdf', data: new Blob([HOTSPOT.data]) }, readFile],
])('%s is rejected', async (_, answer, read) => {
  mockServer(() => answer);
  await expect(read('/api/orders')).rejects.toThrow("not the platform's");
});

test.each([200, 403])(
  "a hotspot's page with status %i instead of a renewed token does not end the session",
  async (status) => {
    await saveStaffTokens({ accessToken: 'old', refreshToken: 'kept' });
    // Everything but the renewal is refused with 401, so the read has to try a renewal and gets
    // the hotspot's page instead of tokens.
    mockServer(({ path }) => (path === '/api/auth/refresh' ? { ...HOTSPOT, status } : { status: 401 }));
    await expect(readList('/api/orders')).rejects.toSatisfy((error) => errorStatus(error) !== 401);
    expect(await getStaffRefreshToken()).toBe('kept');
  },
);

test('an empty answer is fine for a write, but fails the read of a record, without counting as an outage', async () => {
  mockServer(() => ({ status: 204 }));
  await apiClient.delete('/api/dishes/1');
  await expect(readRecord('/api/dishes/1')).rejects.toSatisfy((error) => !hasNoAnswer(error));
});

test('a plain word is fine for a write, but does not count as an empty list', async () => {
  // A write may be answered with a word, unless it looks like unparsed JSON or a web page. A read
  // needs JSON, so here the same `OK` counts as no answer.
  mockServer(() => ({ type: 'text/plain', data: 'OK' }));
  await apiClient.delete('/api/dishes/1');
  await expect(readList('/api/dishes')).rejects.toSatisfy(hasNoAnswer);
});

// `ai` counts only as a whole word: `theme-ai` matches after its hyphen, but the `ai` inside
// `verify-email` doesn't. The upload matches no slow path and gets the long timeout for its
// `FormData`.
test.each([
  [{ url: '/api/public/osteria/orders' }, TIMEOUT_MS],
  [{ url: '/api/auth/verify-email' }, TIMEOUT_MS],
  [{ url: '/api/tables/ai/generate' }, LONG_TIMEOUT_MS],
  [{ url: '/api/restaurant/me/theme-ai' }, LONG_TIMEOUT_MS],
  [{ url: '/api/upload/image', data: new FormData() }, LONG_TIMEOUT_MS],
])('the request %o waits up to %i ms', (request, timeout) => {
  expect(timeoutFor(request)).toBe(timeout);
});
