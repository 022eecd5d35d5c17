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
])("a hotspot's page fails %s as if nobody had answered", async (_, call) => {
  mockServer(() => HOTSPOT);
  await expect(call()).rejects.toSatisfy((error) => errorStatus(error) === undefined);
});

test.each([
  ['JSON that was cut', { data: '[{"id":1},{"i' }, readList],
  ['a page that calls itself JSON', { data: HOTSPOT.data }, readList],
  ['a page in place of a file', { type: 'text/html', data: new Blob(['Wi-Fi']) }, readFile],
  ['a page that calls itself a PDF', { type: 'application/pdf', data: new Blob([HOTSPOT.data]) }, readFile],
])('%s is no answer', async (_, answer, read) => {
  mockServer(() => answer);
  await expect(read('/api/orders')).rejects.toThrow("not the platform's");
});

test.each([200, 403])(
  "a hotspot's page with status %i in place of a renewal ends no session",
  async (status) => {
    await saveStaffTokens({ accessToken: 'old', refreshToken: 'kept' });
    mockServer(({ path }) => (path === '/api/auth/refresh' ? { ...HOTSPOT, status } : { status: 401 }));
    await expect(readList('/api/orders')).rejects.toSatisfy((error) => errorStatus(error) !== 401);
    expect(await getStaffRefreshToken()).toBe('kept');
  },
);

test('an empty answer is good for a write, and is no record, though the server has answered', async () => {
  mockServer(() => ({ status: 204 }));
  await apiClient.delete('/api/dishes/1');
  await expect(readRecord('/api/dishes/1')).rejects.toSatisfy((error) => !hasNoAnswer(error));
});

test('a plain word is good for a write, and is no empty list', async () => {
  mockServer(() => ({ type: 'text/plain', data: 'OK' }));
  await apiClient.delete('/api/dishes/1');
  await expect(readList('/api/dishes')).rejects.toSatisfy(hasNoAnswer);
});

test.each([
  [{ url: '/api/public/osteria/orders' }, TIMEOUT_MS],
  [{ url: '/api/auth/verify-email' }, TIMEOUT_MS],
  [{ url: '/api/tables/ai/generate' }, LONG_TIMEOUT_MS],
  [{ url: '/api/restaurant/me/theme-ai' }, LONG_TIMEOUT_MS],
  [{ url: '/api/upload/image', data: new FormData() }, LONG_TIMEOUT_MS],
])('%o waits %i ms', (request, timeout) => {
  expect(timeoutFor(request)).toBe(timeout);
});
