import { sessionStore } from '../../core/browserStorage';

/** A screen's query string, kept for as long as the tab is open so that coming back finds the same list. */
export function rememberedQuery(key: string, longest: number) {
  const valid = (query = '') => (query.length <= longest && /^\?[^#]+$/.test(query) ? query : '');
  return {
    /** The query, or the empty text for one that cannot be kept. */
    valid,
    read: () => valid(sessionStore.read(key)),
    save: (query: string) => void sessionStore.write(key, valid(query)),
  };
}
