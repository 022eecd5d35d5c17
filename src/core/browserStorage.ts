/** Small texts kept in the browser. Where nothing can be stored they are forgotten, and no page fails for it. */

const keeper = (place: () => Storage) => ({
  read(key: string): string | undefined {
    try {
      return place().getItem(key) || undefined;
    } catch {
      return undefined;
    }
  },

  write(key: string, text: string | undefined): void {
    try {
      if (text) place().setItem(key, text);
      else place().removeItem(key);
    } catch {
      // It holds for this page only.
    }
  },
});

/** Kept on this device. */
export const localStore = keeper(() => localStorage);

/** Kept until the tab is closed. */
export const sessionStore = keeper(() => sessionStorage);
