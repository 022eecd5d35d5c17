/**
 * The route lives in the address's fragment ("#/admin/orders"), so that the phone app can serve every
 * screen from one file. Printed codes, mails, notifications and the links of a browser's pages carry plain paths.
 */

/** First step of the start: turns "/r/osteria/order?t=12#top" into "/#/r/osteria/order?t=12#top". */
export function movePlainPathIntoFragment(page: Window): void {
  const { pathname, search, hash } = page.location;
  if (pathname === '/' || pathname === '/index.html' || hash.startsWith('#/')) return;
  page.history.replaceState(null, '', `/#${pathname}${search}${hash}`);
}

/** The current route with its query, as the router reads it: "#admin" and an empty fragment have a slash, too. */
export const currentRoute = () => window.location.hash.replace(/^#?\/?/, '/');

export const currentRoutePath = () => currentRoute().split(/[?#]/, 1)[0] ?? '';

/** A query value of the route, or of the page itself, where services that know only pages put theirs. */
export function readQueryKey(name: string): string | undefined {
  const routeQuery = /^[^?#]*\?([^#]*)/.exec(currentRoute())?.[1];
  return (
    new URLSearchParams(routeQuery).get(name) ??
    new URLSearchParams(window.location.search).get(name) ??
    undefined
  );
}

/** Goes to a route with a fresh page, so that nothing in memory comes along. */
export function hardNavigate(path: string): void {
  window.location.hash = `#${path}`;
  reloadApp();
}

let startsAnew = false;
export const isReloadingApp = () => startsAnew;

/**
 * For a page whose session has become another one. Nobody is asked about unsaved texts: a page that stayed would save
 * them as the new person, or into the new venue.
 */
export function reloadApp(): void {
  startsAnew = true;
  window.location.reload();
}
