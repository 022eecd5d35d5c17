/*
 * Checks the assembled `ROUTE_META` as a whole, not the single texts. The fixed counts catch a
 * page that gets lost, is overwritten by another with the same path or gains a field by mistake,
 * so they have to be changed along with the table. One city page is also read through
 * `getPageMeta`, to check the address that variants share.
 */
import { expect, test } from 'vitest';
import { platformUrl } from '../../core/page/platformAddresses';
import { getPageMeta, ROUTE_META } from './routeMeta';
import type { RouteMetaEntry } from './routeMetaEntry';

/**
 * Returns the paths whose entry passes the check, in table order. `flatMap` filters and maps in
 * one step: a match gives a list of one path, anything else an empty list that disappears.
 */
const pathsWhere = (fits: (entry: RouteMetaEntry, path: string) => boolean) =>
  Object.entries(ROUTE_META).flatMap(([path, entry]) => (fits(entry, path) ? [path] : []));

// Two rows with the same path don't raise an error in `Object.fromEntries`; they merge into one
// entry, and the count is what reveals it.
test('every page has one entry, whose title contains the label for the site map', () => {
  // Counts titles with a '|', not entries: a new page whose title lacks the '|' leaves the number
  // unchanged. A new page with one makes it 121, and the number here must follow.
  expect(pathsWhere(({ title }) => title.includes('|'))).toHaveLength(120);
  // `in` looks for the key, not its value, so this also fails if `routeMetaEntry` starts to write
  // `robots: undefined` into other entries.
  expect(pathsWhere((entry) => 'robots' in entry)).toEqual(['/cliente']);
  // The five rows of `DATED_PAGES`.
  expect(pathsWhere((entry) => 'lastUpdated' in entry)).toHaveLength(5);
});

// The three hotel pages are the ones for Roma, Firenze and Milano in `HOTEL_PAGES`, which pass no
// `canonicalPath`.
test('city pages are variants of a general page, except for three hotel pages with their own texts', () => {
  // A page is a variant if its canonical address differs from the address of its own path.
  // '/per-pizzerie-roma' points to '/per-pizzerie' and counts; '/gestionale-hotel-roma' points to
  // itself and doesn't.
  const variants = pathsWhere(({ canonicalUrl }, path) => canonicalUrl !== platformUrl(path));
  expect(variants).toHaveLength(24);
  expect(variants).not.toContain('/gestionale-hotel-roma');
  // `toMatchObject` compares just the fields given here, so the description can change without
  // breaking the test. `ogUrl` isn't stored in the table; the reader derives it from
  // `canonicalUrl`.
  expect(getPageMeta('/per-pizzerie-roma')).toMatchObject({
    title: 'Orvetta per Pizzerie a Roma | Menu digitale QR',
    ogTitle: 'Orvetta per Pizzerie a Roma',
    canonicalUrl: platformUrl('/per-pizzerie'),
    ogUrl: platformUrl('/per-pizzerie'),
  });
});
