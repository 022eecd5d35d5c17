/*
 * Checks that stored values of the wrong shape are left out and that a blocked storage falls back
 * to memory.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { localStore } from './browserStorage';
import { isRecord, isText } from './text/json';

afterEach(() => vi.unstubAllGlobals());

// The first text is broken JSON, and the empty one is read as a missing value.
test.each(['{"a":', 'null', '[1]', '"testo"', ''])('a stored %j is not read as a record', (stored) => {
  localStorage.setItem('key', stored);
  expect(localStore.readJson('key', isRecord)).toBeUndefined();
});

test('reads only the list items that have the right shape', () => {
  localStore.writeJson('key', ['a', 1, null, 'b']);
  expect(localStore.readList('key', isText)).toEqual(['a', 'b']);
});

test('if the storage is blocked, values are kept in memory until they are removed', () => {
  // With localStorage undefined, calling setItem on it throws, which sends the value to memory.
  vi.stubGlobal('localStorage', undefined);
  expect(localStore.write('token', 'abc')).toBe(false);
  expect([localStore.read('token'), localStore.keys()]).toEqual(['abc', ['token']]);
  localStore.remove('token');
  expect(localStore.read('token')).toBeUndefined();
});
