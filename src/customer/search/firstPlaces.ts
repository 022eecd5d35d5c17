/**
 * The marketplace opens on the places to eat in all of Italy. The host page asks for them while the app is loading,
 * and shows the first ones: see `src/app/first-pages/`.
 */
export const FIRST_PLACES_PATH = '/api/public/restaurants/search?page=0&size=20';

/** After this the app comes all the same, and asks by itself. */
export const FIRST_PLACES_PATIENCE_MS = 3_000;

declare global {
  interface Window {
    /** Settles when the greeting and the first places are drawn: the line is free for the app. */
    firstView?: Promise<unknown>;
    /** Never fails: what could not be read is undefined. */
    firstPlaces?: Promise<unknown>;
  }
}

/** The host page's answer to this very search. It serves once: an old one must not pass for a new one. */
export async function takeFirstPlaces<Row>(path: string): Promise<Row[] | undefined> {
  if (path !== FIRST_PLACES_PATH) return undefined;
  const answer = window.firstPlaces;
  delete window.firstPlaces;
  const rows = await answer;
  return Array.isArray(rows) ? rows : undefined;
}
