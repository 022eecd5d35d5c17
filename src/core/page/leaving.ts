/** If the page is still there after this time, it wasn't left: the link led to a file, or the user chose to stay. */
const LEAVING_MS = 20_000;

let leaving = Promise.resolve();

function leave(): void {
  leaving = new Promise((resolve) => {
    setTimeout(resolve, LEAVING_MS);
    // The user is back, and the browser has restored the page from its cache.
    window.addEventListener('pageshow', ({ persisted }) => persisted && resolve());
  });
}

/** Chrome also fires `beforeunload` when a link opens another app, though the page stays. */
const OTHER_APP = 'a[href^="tel:"], a[href^="mailto:"]';
let isOpeningApp = false;

globalThis.addEventListener?.(
  'click',
  ({ target }) => {
    if (!(target instanceof Element && target.closest(OTHER_APP))) return;
    isOpeningApp = true;
    setTimeout(() => (isOpeningApp = false), 1000);
  },
  true,
);
globalThis.addEventListener?.(
  'beforeunload',
  (event) => (isOpeningApp ? event.stopImmediatePropagation() : leave()),
  true,
);

/**
 * Resolves when failures may be shown. Leaving a page makes Safari and Firefox abort its pending requests, but the old
 * page stays until the new one comes, so it must not show these failures.
 */
export const unlessLeaving = () => leaving;

/** Leaves the app for another page. Call this instead of `location.assign`: iPhones have no `beforeunload` event. */
export function leaveFor(address: string): void {
  leave();
  window.location.assign(address);
}
