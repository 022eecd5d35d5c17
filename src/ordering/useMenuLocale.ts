import { useState } from 'react';
import { localStore } from '../core/browserStorage';
import { MENU_LOCALE_KEY } from './deviceKeys';
import { menuLocaleFor } from './menuLocale';
import type { TableVenue } from './tableVenue';

/** The language of the menu, and the way to another, which this device keeps for the next visit. */
export function useMenuLocale(venue: TableVenue) {
  const [chosen, setChosen] = useState(() => localStore.read(MENU_LOCALE_KEY));
  return {
    locale: menuLocaleFor(venue, chosen),
    setLocale(code: string): void {
      localStore.write(MENU_LOCALE_KEY, code);
      setChosen(code);
    },
  };
}
