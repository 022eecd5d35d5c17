/*
 * Joins the page lists into one table by path and builds the lookup for it. The lists are arrays
 * of [path, entry] pairs, except for the vertical city pages, which come as an object and are
 * turned into pairs first, and the hotel guides, whose paths and titles are put together here from
 * slug and `metaTitle`. If a path occurs twice, the later entry wins but keeps the earlier place,
 * without an error. The order of the spreads is the order of the table, since the paths begin with
 * '/' and so can't be number-like keys, which JavaScript would move to the front.
 */
import { BLOG_PAGES } from './blogPagesMeta';
import { MENU_CITY_PAGES, verticalCityMetaEntries } from './cityPagesMeta';
import { FEATURE_PAGES } from './featurePagesMeta';
import { HOTEL_GUIDE_ARTICLES } from './hotelGuideArticles';
import { COMPARISON_PAGES, DATED_PAGES, MENU_PAGES } from './productPagesMeta';
import { page, pageMetaReader, type RouteMetaEntry } from './routeMetaEntry';
import { CONTACT_PAGES, HELP_PAGES, HOME_AND_LEGAL_PAGES, SEARCH_PAGES } from './sitePagesMeta';
import { HOTEL_PAGES, VERTICAL_PAGES } from './verticalPagesMeta';

/** The metadata of all public pages that don't depend on data, by path. The site map lists them in this order. */
export const ROUTE_META: Readonly<Record<string, RouteMetaEntry>> = Object.fromEntries([
  ...HOME_AND_LEGAL_PAGES,
  ...SEARCH_PAGES,
  ...MENU_PAGES,
  ...FEATURE_PAGES,
  ...CONTACT_PAGES,
  ...MENU_CITY_PAGES,
  ...VERTICAL_PAGES,
  ...Object.entries(verticalCityMetaEntries()),
  ...HOTEL_PAGES,
  ...DATED_PAGES,
  ...HELP_PAGES,
  ...BLOG_PAGES,
  ...COMPARISON_PAGES,
  ...HOTEL_GUIDE_ARTICLES.map(({ slug, metaTitle, metaDescription }) =>
    page(`/blog/${slug}`, `${metaTitle} | Orvetta`, metaDescription),
  ),
]);

/**
 * Needs the exact path as written in the table and throws for any path without an entry. It keeps
 * the whole table in reach, so a page that imports it also loads all these texts;
 * `getSitePageMeta` exists for pages that should stay small.
 */
export const getPageMeta = pageMetaReader(ROUTE_META);
