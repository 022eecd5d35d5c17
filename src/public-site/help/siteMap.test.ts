/*
 * Checks the site map against the real route metadata, so adding or removing a page can change the
 * expected counts.
 */
import { expect, test } from 'vitest';
import { buildSitemapGroups, sitemapGroupOf, sitemapVenueLabel } from './siteMap';

test('every indexable page is listed once, in the group for its path', () => {
  const groups = buildSitemapGroups();
  // Positions 1 and 2 are `fiscal` and `features`, as long as no earlier group is empty and
  // dropped.
  expect(groups.slice(1, 3).map(({ items }) => items.length)).toEqual([5, 27]);
  const listed = groups.flatMap(({ items }) => items.map(({ to }) => to));
  expect(new Set(listed).size).toBe(listed.length);
  for (const path of ['/mappa-sito', '/cliente', '/per-bar-roma']) expect(listed).not.toContain(path);
});

// The first row also fits the `local` rule through `-roma`; it proves that `hotel` is tried first.
test.each([
  ['/gestionale-hotel-roma', 'hotel'],
  ['/gestionale-ristorante', 'fiscal'],
  ['/menu-digitale-roma', 'local'],
  ['/per-bar', 'venue'],
  ['/contatti', 'product'],
])('%s is listed under %s', (path, group) => expect(sitemapGroupOf(path)).toBe(group));

test('a venue without a name is listed by its slug', () => {
  expect(sitemapVenueLabel({ slug: 'trattoria-da--mario', name: ' ', city: 'Roma' })).toBe(
    'Trattoria Da Mario — Roma',
  );
});
