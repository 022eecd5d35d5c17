/** `core/browserStorage.ts` for static rendering, which only reads and writes texts. Errors are ignored. */

function storeOf(place: () => Storage) {
  function attempt<Answer>(access: (storage: Storage) => Answer): Answer | undefined {
    try {
      return access(place());
    } catch {
      return undefined;
    }
  }
  return {
    read: (key: string) => attempt((storage) => storage.getItem(key) || undefined),
    write: (key: string, text: string) => attempt((storage) => storage.setItem(key, text)),
  };
}

export const localStore = storeOf(() => localStorage);
export const sessionStore = storeOf(() => sessionStorage);
