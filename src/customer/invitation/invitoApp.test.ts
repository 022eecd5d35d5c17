/*
 * Pins down which addresses may be offered as the app, and how long an answer is reused.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { mockServer, NO_NETWORK } from '../../testing/mockServer';
import { caricaInvitoApp, validaInvitoApp } from './invitoApp';

afterEach(() => vi.useRealTimers());

test.each([
  ['PLAY', 'https://play.google.com/store/apps/details?id=x', true],
  ['PLAY', 'http://play.google.com/store', false],
  ['PLAY', 'https://x.play.google.com/store', false],
  ['play', 'https://play.google.com/store', false],
  ['APK', '/downloads/app.apk', true],
  ['APK', '/downloads/', false],
  ['APK', '/downloads/%2E%2E/app.apk', false],
  ['APK', '//evil.example/downloads/app.apk', false],
  ['APK', 'https://www.orvetta.example/downloads/app.apk', true],
  ['APK', 'https://www.orvetta.example:8443/downloads/app.apk', false],
  ['APK', 'https://www.orvetta.example/downloads/app.apk?v=2', false],
  ['APK', 'https://evil.example/downloads/app.apk', false],
])('the app from %s at %s is offered: %s', (canale, url, offered) => {
  // An accepted address comes back unchanged in these cases, and a rejected one turns the whole
  // invitation into null.
  expect(validaInvitoApp({ canale, url })).toEqual(offered ? { canale, url } : null);
});

test('an answer is cached for an hour, and a failure not at all', async () => {
  // Only the date is faked. Real timers keep running, so the mocked requests can still finish.
  vi.useFakeTimers({ toFake: ['Date'] });
  // The first request fails and later ones get an empty answer. That gives null as well, but it is
  // kept like a real invitation.
  const asked: unknown[] = mockServer(() => (asked.length === 1 ? NO_NETWORK : { data: {} }));
  await caricaInvitoApp();
  await Promise.all([caricaInvitoApp(), caricaInvitoApp()]);
  vi.advanceTimersByTime(59 * 60_000);
  await caricaInvitoApp();
  // One failed request, then one shared by the two parallel calls and by the call 59 minutes
  // later. At 61 minutes a third is due.
  expect(asked).toHaveLength(2);
  vi.advanceTimersByTime(2 * 60_000);
  await caricaInvitoApp();
  expect(asked).toHaveLength(3);
});
