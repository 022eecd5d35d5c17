import { useEffect } from 'react';
import { isAtPage } from './portalPaths';
import { rememberedQuery } from './rememberedQuery';

export const SEARCH = '/cliente/cerca';

const lastSearch = rememberedQuery('ovt-cliente-ultima-ricerca', 2000);

/** Returns the address for "Cerca", which leads back to the last results. */
export function useLinkCerca(path: string, query: string): string {
  const searching = isAtPage(path, SEARCH);
  useEffect(() => {
    if (searching && lastSearch.valid(query)) lastSearch.save(query);
  }, [searching, query]);
  return SEARCH + (searching ? lastSearch.valid(query) : lastSearch.read());
}
