/**
 * The portal opens with places to eat in all of Italy. The host page requests them while the app is loading, and shows
 * the first ones: see `src/app/first-pages/`.
 */
export const FIRST_PLACES_PATH = '/api/public/restaurants/search?page=0&size=20';

/** After this time, the app starts anyway, and sends its own request. */
export const FIRST_PLACES_PATIENCE_MS = 3_000;

declare global {
  interface Window {
    /** Settles once the greeting and the first places are shown, so that the connection is free for the app. */
    firstView?: Promise<unknown>;
    /** Never rejects. Resolves with undefined if the places couldn't be read. */
    firstPlaces?: Promise<unknown>;
  }
}

/** Returns the host page's answer, if it belongs to this search. Only works once, because it becomes stale. */
export async function takeFirstPlaces<Row>(path: string): Promise<Row[] | undefined> {
  if (path !== FIRST_PLACES_PATH) return undefined;
  const answer = window.firstPlaces;
  delete window.firstPlaces;
  const rows = await answer;
  return Array.isArray(rows) ? rows : undefined;
}
