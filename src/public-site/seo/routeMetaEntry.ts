/*
 * Turns the short rows of the page lists into complete metadata and reads them back by path.
 * `page` and `datedPage` call the two entry builders, which fill in missing social texts and make
 * the canonical address; the results are pairs that fit `Object.fromEntries`. `pageMetaReader`
 * then closes over such a table and returns a lookup that adds `ogUrl`. Defaults are settled when
 * the entry is built, so readers of the table find the social texts and the canonical address in
 * place and don't repeat the fallback.
 */
import type { PageMeta } from '../../core/page/pageMeta';
import { platformUrl } from '../../core/page/platformAddresses';

/**
 * The finished form of an entry. The social texts are required here although they are optional in
 * `RouteMetaOptions`, because `routeMetaEntry` has already filled them in.
 */
export interface RouteMetaEntry {
  /**
   * Should contain a '|', which the test for `ROUTE_META` counts on.
   */
  title: string;
  description: string;
  ogTitle: string;
  ogDescription: string;
  /**
   * A full address made by `platformUrl`, not a path. For a variant it is the address of the main
   * page, and `ogUrl` follows it.
   */
  canonicalUrl: string;
  /**
   * Present just on pages that set it, for example 'noindex' on '/cliente'; otherwise the key
   * itself is absent.
   */
  robots?: string;
  /** The date as YYYY-MM-DD. */
  lastUpdated?: string;
}

/**
 * Both texts are required in this form, which dated pages use; `RouteMetaOptions` makes them
 * optional through `Partial`.
 */
interface SocialTexts {
  ogTitle: string;
  ogDescription: string;
}

interface RouteMetaOptions extends Partial<SocialTexts> {
  /** The path of the main page, if this page is a variant of it. */
  canonicalPath?: string;
  robots?: string;
}

/**
 * Builds an entry from a path and its texts. With '/terms' and no options, the title becomes the
 * `ogTitle`, the description becomes the `ogDescription`, and the canonical address is that of
 * '/terms' itself.
 */
export function routeMetaEntry(
  path: string,
  title: string,
  description: string,
  options: RouteMetaOptions = {},
): RouteMetaEntry {
  // Each default stands in separately and just for `undefined`; an empty string would be kept as
  // the text.
  const { ogTitle = title, ogDescription = description, canonicalPath = path, robots } = options;
  // `robots` is spread conditionally so that the key doesn't exist when there is no value:
  // spreading `undefined` adds nothing. Writing `robots` directly would give each entry the key,
  // and the test that looks for it with `in` would then list all pages.
  return {
    title,
    description,
    ogTitle,
    ogDescription,
    canonicalUrl: platformUrl(canonicalPath),
    ...(robots && { robots }),
  };
}

/**
 * The social texts are a required argument, and its type has no `canonicalPath` or `robots`: a
 * dated page is meant to be its own canonical page with its own texts.
 */
export function datedRouteMetaEntry(
  path: string,
  lastUpdated: string,
  title: string,
  description: string,
  social: SocialTexts,
): RouteMetaEntry {
  // The date is added after the shared builder has run, so undated entries have no `lastUpdated`
  // key at all.
  return { ...routeMetaEntry(path, title, description, social), lastUpdated };
}

/**
 * A labelled pair rather than an object, because `Object.fromEntries` takes pairs and the lists
 * can then be spread into one table.
 */
export type RouteMetaRow = [path: string, entry: RouteMetaEntry];

/**
 * Takes its parameters from `routeMetaEntry`, so a change to that signature reaches the calls
 * without a second edit. The path has to stay the first parameter, since `fields[0]` becomes the
 * key.
 */
export const page = (...fields: Parameters<typeof routeMetaEntry>): RouteMetaRow => [
  fields[0],
  routeMetaEntry(...fields),
];

/**
 * The same for dated pages; here too the path must stay first, with the date second.
 */
export const datedPage = (...fields: Parameters<typeof datedRouteMetaEntry>): RouteMetaRow => [
  fields[0],
  datedRouteMetaEntry(...fields),
];

/**
 * Takes the table first and returns the lookup, so that the same code serves the full table and
 * the smaller one for legal and search pages.
 */
export const pageMetaReader =
  (entries: Readonly<Record<string, RouteMetaEntry>>) =>
  (path: string): PageMeta & RouteMetaEntry => {
    const entry = entries[path];
    // Despite the index type, a path without an entry gives `undefined`. Throwing makes a
    // forgotten row show up at once, instead of as a page without a title.
    if (!entry) throw new Error(`${path} has no entry in ROUTE_META`);
    // Returns a new object, so setting a field on the result doesn't change the table. `ogUrl` is
    // the canonical address: a share of '/per-pizzerie-roma' therefore counts for '/per-pizzerie'.
    return { ...entry, ogUrl: entry.canonicalUrl };
  };
