import { localStore } from '../browserStorage';

/** Interface choices in the browser's storage. Where nothing can be stored, there is no choice. */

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

/** Calls back when the device turns dark or light. Returns what ends it. */
export function watchDarkScheme(page: Window, onChange: () => void): () => void {
  const query = page.matchMedia?.(DARK_SCHEME);
  query?.addEventListener('change', onChange);
  return () => query?.removeEventListener('change', onChange);
}
