/** `core/browserStorage.ts` for static rendering, which reads a key and writes another. What is refused is forgotten. */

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
