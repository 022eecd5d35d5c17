/*
 * Checks which notices a release produces for installed build 41, and in which order. The table
 * compares keys, which also fixes their format: a changed key would bring back notices that users
 * have closed.
 */
import { expect, test } from 'vitest';
import type { AndroidAppRelease } from '../../core/native/mobileAppApi';
import { appNotices } from './appNotices';

const newer: AndroidAppRelease = { available: true, versionCode: 42, versionName: '2.4.0' };
/**
 * Has no version fields, so alone it can only give the store notice; spread over `newer`, it gives
 * both.
 */
const inStore: AndroidAppRelease = {
  storeUrl: 'https://store.example/app',
  directDownloadUntil: '2026-09-30',
};

test.each<[string, AndroidAppRelease, string[]]>([
  ['a newer version', newer, ['brisko.appUpdate.dismissed.42']],
  ['the same version', { ...newer, versionCode: 41 }, []],
  ['a version that is not published', { ...newer, available: false }, []],
  [
    'the store, without an end date for the download',
    { ...newer, storeUrl: inStore.storeUrl },
    ['brisko.appUpdate.dismissed.42'],
  ],
  [
    'the store and a newer version',
    { ...newer, ...inStore },
    ['brisko.appStoreMove.dismissed.2026-09-30', 'brisko.appUpdate.dismissed.42'],
  ],
])('the notices for build 41 and %s', (_name, release, keys) => {
  expect(appNotices(release, 41).map(({ key }) => key)).toEqual(keys);
});

test('a download counts as closed unless the server says that it is open', () => {
  // `directDownloadOpen` is absent here, and only an explicit `true` counts as open.
  expect(appNotices(inStore, 41)).toMatchObject([{ kind: 'store-move', open: false }]);
});
