import { parseJson, soundItems } from './text/json';

/**
 * All access to the browser's storage goes through here, because it never throws: if the storage is blocked or full,
 * values are kept in memory until the page is closed.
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

  /** An empty or missing text removes the key. Returns false if the change won't survive a reload. */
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
    /** True if a reload would lose the value. */
    isOnlyInMemory: (key: string) => refused.has(key),
    keys: () => [...new Set([...storedKeys(), ...refused.keys()])],
    writeJson: (key: string, value: unknown) => write(key, JSON.stringify(value)),

    /** Returns undefined for a value of another shape, which an older version or another program may have written. */
    readJson<Value>(key: string, hasShape: (value: unknown) => value is Value): Value | undefined {
      const value = parseJson(read(key));
      return value !== undefined && hasShape(value) ? value : undefined;
    },

    /** Returns the items of a stored list that have the right shape. */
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
