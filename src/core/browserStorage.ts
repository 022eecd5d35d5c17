import { parseJson, soundItems } from './text/json';

/**
 * The one way to the browser's storage. Nothing here throws: what a blocked or full storage refuses is kept
 * in memory, so that it holds for as long as the page does.
 */

function createStore(place: () => Storage) {
  const refused = new Map<string, string>();

  function read(key: string): string | undefined {
    try {
      return refused.get(key) ?? (place().getItem(key) || undefined);
    } catch {
      return undefined;
    }
  }

  /** An empty or missing text removes the key. False when the change won't outlive the page. */
  function write(key: string, text: string | undefined): boolean {
    refused.delete(key);
    try {
      if (text) place().setItem(key, text);
      else place().removeItem(key);
      return true;
    } catch {
      if (text) refused.set(key, text);
      return false;
    }
  }

  function storedKeys(): string[] {
    try {
      return Object.keys(place());
    } catch {
      return [];
    }
  }

  return {
    read,
    write,
    remove: (key: string) => write(key, undefined),
    /** Whether a reload would lose it. */
    isOnlyInMemory: (key: string) => refused.has(key),
    keys: () => [...new Set([...storedKeys(), ...refused.keys()])],
    writeJson: (key: string, value: unknown) => write(key, JSON.stringify(value)),

    /** An older version or another program may have written it: what has another shape counts as absent. */
    readJson<Value>(key: string, hasShape: (value: unknown) => value is Value): Value | undefined {
      const value = parseJson(read(key));
      return value !== undefined && hasShape(value) ? value : undefined;
    },

    /** The items of a stored list that have the shape. */
    readList<Item>(key: string, hasShape: (item: unknown) => item is Item): Item[] {
      return soundItems(parseJson(read(key)), hasShape);
    },
  };
}

export type BrowserStore = ReturnType<typeof createStore>;

/** Kept on this device. */
export const localStore = createStore(() => localStorage);

/** Kept until the tab is closed. */
export const sessionStore = createStore(() => sessionStorage);
