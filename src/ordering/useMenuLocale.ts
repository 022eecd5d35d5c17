import { useState } from 'react';
import { localStore } from '../core/browserStorage';
import { MENU_LOCALE_KEY } from './deviceKeys';
import { menuLocaleFor } from './menuLocale';
import type { TableVenue } from './tableVenue';

/** Returns the menu's language, and a function that changes it and stores the choice on this device. */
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
