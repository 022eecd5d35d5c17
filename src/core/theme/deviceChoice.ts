import { localStore } from '../browserStorage';

/** Reads a choice about the interface from the browser's storage. An unknown value counts as no choice. */

export function readChoice<Choice extends string>(
  key: string,
  choices: readonly Choice[],
): Choice | undefined {
  const stored = localStore.read(key);
  return choices.find((choice) => choice === stored);
}

export const saveChoice = (key: string, choice: string | undefined) => localStore.write(key, choice);

const DARK_SCHEME = '(prefers-color-scheme: dark)';

export function prefersDarkScheme(page: Window): boolean {
  try {
    return page.matchMedia(DARK_SCHEME).matches;
  } catch {
    return false;
  }
}

/** Calls back when the device switches between light and dark. Returns a function that stops this. */
export function watchDarkScheme(page: Window, onChange: () => void): () => void {
  const query = page.matchMedia?.(DARK_SCHEME);
  query?.addEventListener('change', onChange);
  return () => query?.removeEventListener('change', onChange);
}
