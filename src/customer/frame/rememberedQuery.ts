import { sessionStore } from '../../core/browserStorage';

/** Remembers a page's query string until the tab is closed, so that customers come back to the same list. */
export function rememberedQuery(key: string, longest: number) {
  const valid = (query = '') => (query.length <= longest && /^\?[^#]+$/.test(query) ? query : '');
  return {
    /** Returns the query, or an empty text if it can't be stored. */
    valid,
    read: () => valid(sessionStore.read(key)),
    save: (query: string) => void sessionStore.write(key, valid(query)),
  };
}
