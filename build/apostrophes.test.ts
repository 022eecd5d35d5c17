/*
 * Searches the scripts of six folders for a curly apostrophe right after a letter, or for an HTML
 * entity of an apostrophe. A failure lists the paths of the files concerned.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

test("texts are typed with ' and not with its curly sister, so that a search finds the screen's words", () => {
  const curly = ['src', 'platform', 'journeys', 'build', 'bench', 'scripts'].flatMap((folder) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((path) => /\.(tsx?|mjs)$/.test(path))
      .filter((path) => /\p{L}\u2019|&(?:apos|rsquo);/u.test(readFileSync(`${folder}/${path}`, 'utf8')))
      .map((path) => `${folder}/${path}`),
  );
  expect(curly).toEqual([]);
});
