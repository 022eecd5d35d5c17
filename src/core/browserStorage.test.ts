import { afterEach, expect, test, vi } from 'vitest';
import { localStore } from './browserStorage';
import { isRecord, isText } from './text/json';

afterEach(() => vi.unstubAllGlobals());

test.each(['{"a":', 'null', '[1]', '"testo"', ''])('%j is no record', (stored) => {
  localStorage.setItem('key', stored);
  expect(localStore.readJson('key', isRecord)).toBeUndefined();
});

test('a list keeps the items that have the shape', () => {
  localStore.writeJson('key', ['a', 1, null, 'b']);
  expect(localStore.readList('key', isText)).toEqual(['a', 'b']);
});

test('what a blocked storage refuses holds for the page, until it is removed', () => {
  vi.stubGlobal('localStorage', undefined);
  expect(localStore.write('token', 'abc')).toBe(false);
  expect([localStore.read('token'), localStore.keys()]).toEqual(['abc', ['token']]);
  localStore.remove('token');
  expect(localStore.read('token')).toBeUndefined();
});
