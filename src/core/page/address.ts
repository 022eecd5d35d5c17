/**
 * The route is in the fragment of the address ("#/admin/orders"), so that the phone app can serve every screen from one
 * file. Printed codes, mails, notifications and links in a browser's pages use plain paths.
 */

/** Runs first when the app starts: turns "/r/osteria/order?t=12#top" into "/#/r/osteria/order?t=12#top". */
export function movePlainPathIntoFragment(page: Window): void {
  const { pathname, search, hash } = page.location;
  if (pathname === '/' || pathname === '/index.html' || hash.startsWith('#/')) return;
  page.history.replaceState(null, '', `/#${pathname}${search}${hash}`);
}

/** Returns the current route with its query. Like the router, adds the slash to "#admin" and to an empty fragment. */
export const currentRoute = () => window.location.hash.replace(/^#?\/?/, '/');

export const currentRoutePath = () => currentRoute().split(/[?#]/, 1)[0] ?? '';

/** Reads a query value from the route, or from the page's own address, where external services put theirs. */
export function readQueryKey(name: string): string | undefined {
  const routeQuery = /^[^?#]*\?([^#]*)/.exec(currentRoute())?.[1];
  return (
    new URLSearchParams(routeQuery).get(name) ??
    new URLSearchParams(window.location.search).get(name) ??
    undefined
  );
}

/** Goes to a route and reloads the page, so that nothing stays in memory. */
export function hardNavigate(path: string): void {
  window.location.hash = `#${path}`;
  reloadApp();
}

let startsAnew = false;
export const isReloadingApp = () => startsAnew;

/**
 * Reloads the page after its session has changed. Doesn't ask about unsaved texts: if the page stayed, it would save
 * them as the new user or in the new venue.
 */
export function reloadApp(): void {
  startsAnew = true;
  window.location.reload();
}
