/*
 * Checks where stored texts end up: in a browser tab's `localStorage`, in a fallback tied to the
 * page when that is blocked, or in the phone's preferences. The stubbed plugins decide which
 * device a test sees. A store picks its place on first use and keeps it, so the stub has to come
 * before that.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createDeviceStore, nativeStoreGet, nativeStoreRemove, nativeStoreSet } from './deviceStore';
import { stubPlugins } from './plugins';

afterEach(() => stubPlugins());

test('a browser tab stores texts in its own storage, under the same key', async () => {
  await nativeStoreSet('brisko.prova', 'uno');
  expect(localStorage.getItem('brisko.prova')).toBe('uno');
  expect(await nativeStoreGet('brisko.prova')).toBe('uno');
  await nativeStoreRemove('brisko.prova');
  expect(await nativeStoreGet('brisko.prova')).toBeUndefined();
});

test('if the storage is blocked, a token lasts as long as the page, and data that must survive it is refused', async () => {
  vi.stubGlobal('localStorage', undefined);
  const tokens = createDeviceStore('…');
  await tokens.set({ key: 'token', value: 'abc' });
  expect(await tokens.get({ key: 'token' })).toEqual({ value: 'abc' });
  // This store writes through `lastingBrowserStore`, which puts the earlier value back before it
  // throws, so the refused text can't be read afterwards.
  await expect(nativeStoreSet('queue', '[1]')).rejects.toThrow('no room');
  expect(await nativeStoreGet('queue')).toBeUndefined();
  vi.unstubAllGlobals();
});

test('a phone stores texts in its preferences', async () => {
  const set = vi.fn(async () => undefined);
  stubPlugins({ preferences: { Preferences: { set } as never } });
  await createDeviceStore('…').set({ key: 'a', value: 'b' });
  expect(set).toHaveBeenCalledWith({ key: 'a', value: 'b' });
});

test("a phone without preferences logs one error and uses the browser's storage", async () => {
  const error = vi.spyOn(console, 'error').mockReturnValue();
  stubPlugins({});
  const store = createDeviceStore('senza preferenze:');
  // Both writes begin before the import has failed and wait for the same pending choice, hence the
  // single error.
  await Promise.all([store.set({ key: 'a', value: '1' }), store.set({ key: 'b', value: '2' })]);
  expect(await store.get({ key: 'b' })).toEqual({ value: '2' });
  expect(error).toHaveBeenCalledExactlyOnceWith('senza preferenze:', expect.any(Error));
});
