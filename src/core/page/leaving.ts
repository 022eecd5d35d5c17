/** A page that still stands by then was not left: the link led to a file, or the person chose to stay. */
const LEAVING_MS = 20_000;

let leaving = Promise.resolve();

function leave(): void {
  leaving = new Promise((resolve) => {
    setTimeout(resolve, LEAVING_MS);
    // The browser has kept the page, and the person is back on it.
    window.addEventListener('pageshow', ({ persisted }) => persisted && resolve());
  });
}
globalThis.addEventListener?.('beforeunload', leave);

/**
 * On leaving a page Safari and Firefox refuse what is still on its way, while the old page stands until the new one
 * comes. So a failure waits before it is shown.
 */
export const unlessLeaving = () => leaving;

/** Leaves the app for another page. An iPhone has no `beforeunload` that would tell. */
export function leaveFor(address: string): void {
  leave();
  window.location.assign(address);
}
