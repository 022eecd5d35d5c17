import '../../core/olderBrowsers';
import { FIRST_PLACES_PATH, FIRST_PLACES_PATIENCE_MS } from '../../customer/search/firstPlaces';
import { watchFirstFiles } from './loadFailure';
import { addLink, preload, type HostPage } from './pageFiles';
import { startTable } from './tableStart';

/** The script in the host page, which runs while the app is loading. `firstPagesPlugin.ts` inserts it. */

declare const HOST_PAGE: HostPage;

/** Shows the marketplace's greeting. Adds the first places, unless the URL contains a search. */
async function showFirstSearch(platformOrigin: string, firstSearch: string, sheets: string[]): Promise<void> {
  if (!/[?&](?!m=mangiare\b)\w+=/.test(location.href))
    window.firstPlaces = fetch(platformOrigin + FIRST_PLACES_PATH, {
      credentials: 'include',
      signal: AbortSignal.timeout(FIRST_PLACES_PATIENCE_MS),
    })
      .then((response) => (response.ok ? response.json() : undefined))
      .catch(() => undefined);
  const search: Promise<typeof import('./firstSearch')> = import(/* @vite-ignore */ `/${firstSearch}`);
  const areStyled = await Promise.all(sheets.map((sheet) => addLink('stylesheet', sheet)));
  if (areStyled.every(Boolean)) await (await search).drawFirstView();
}

const { platformOrigin, start, app, table, pages } = HOST_PAGE;
watchFirstFiles(start);
// Send a table's requests before anything else.
void startTable(platformOrigin, table);
const [route = ''] = (location.hash.startsWith('#/') ? location.hash.slice(1) : location.pathname).split(
  /[?#]/,
);
const page = pages.find(({ address }) => new RegExp(address).test(route));
if (page?.firstSearch)
  window.firstView = showFirstSearch(platformOrigin, page.firstSearch, page.sheets).catch(() => undefined);

// On a slow connection, load the app after everything that can be read without it.
if (!window.firstReads) void Promise.resolve(window.firstView).then(() => preload(app));
const lineIsFree =
  window.firstView ??
  new Promise((free) => document.addEventListener('readystatechange', free, { once: true }));
if (page) void lineIsFree.then(() => preload(page));
window.isPagePreloaded = Boolean(page || window.firstReads);
