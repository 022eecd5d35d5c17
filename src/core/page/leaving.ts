let leftAt = -Infinity;
globalThis.addEventListener?.('beforeunload', () => (leftAt = Date.now()));

/** A page that still stands by then was not left: the link led to a file, or the person chose to stay. */
const LEAVING_MS = 20_000;

/**
 * On leaving a page Safari and Firefox refuse what is still on its way, while the old page stands until the new one
 * comes. So a failure waits before it is shown.
 */
export const unlessLeaving = () =>
  new Promise<void>((resolve) => {
    const rest = leftAt + LEAVING_MS - Date.now();
    if (rest > 0) setTimeout(resolve, rest);
    else resolve();
  });

/** Leaves the app for another page. An iPhone has no `beforeunload` that would tell. */
export function leaveFor(address: string): void {
  leftAt = Date.now();
  window.location.assign(address);
}
