import { isReloadingApp } from './address';

let leftAt = -Infinity;
globalThis.addEventListener?.('beforeunload', () => (leftAt = Date.now()));

/** A page that still stands after this time was not left: the link led to a file, or the person chose to stay. */
const LEAVING_MS = 10_000;

/**
 * On leaving a page Safari and Firefox refuse what is still on its way, while the old page stands until the new one
 * comes. A failure waits for this before it is shown; on a page that is really left it never is.
 */
export async function unlessLeaving(): Promise<void> {
  if (isReloadingApp()) await new Promise(() => undefined);
  const rest = leftAt + LEAVING_MS - Date.now();
  if (rest > 0) await new Promise((resolve) => setTimeout(resolve, rest));
}
