/*
 * Collects the quoted src/ paths from the guide and landing sources and looks each one up on disk.
 */
import { existsSync } from 'node:fs';
import { expect, test } from 'vitest';
import { readSources } from './fences';

test('every source file named in the manual and on the landing pages exists', () => {
  const texts = Object.entries(readSources(/^(guide|public-site\/landing)\/.*\.tsx?$/));
  const named = texts.flatMap(([path, text]) =>
    [...text.matchAll(/'(src\/[^']*)'/g)].map(([, feature = '']) => ({ path, feature })),
  );
  // Fails if the pattern stops matching, since an empty list would pass the next check.
  expect(named.length).toBeGreaterThan(50);
  expect(named.filter(({ feature }) => !existsSync(feature))).toEqual([]);
});
