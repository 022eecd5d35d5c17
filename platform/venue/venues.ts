import { storeMenuLanguages } from '../../src/menu/languages/menuLanguages';
import type { Restaurant } from '../../src/venue/restaurant';
import { listOf, oneOf, read } from '../kit/fields';
import type { Server } from '../kit/server';
import { platformTable, venueRecord } from '../kit/store';
import { MENU_LOCALES } from '../menu/menuLocales';
import { staff } from './staff';

/** The venues themselves. A venue's id is also the shelf of its records. */
export const restaurants = platformTable<Restaurant>('restaurants');

/** What the platform notes of a venue for itself. */
export const venueLife = venueRecord('life', { registeredAt: 0 });

const menuLocale = oneOf(...MENU_LOCALES.map(({ code }) => code));
const changeable = { menuDefaultLocale: menuLocale, menuLocales: listOf(menuLocale) };

export function venueRoutes(server: Server): void {
  server.get('/api/restaurant/me', staff(), ({ platform, venue }) => restaurants(platform).get(venue.id));

  server.put('/api/restaurant/me', staff('SITE_BUILDER'), ({ platform, venue, body }) => {
    const { menuDefaultLocale, menuLocales } = {
      ...restaurants(platform).get(venue.id),
      ...read(body, changeable),
    };
    // The languages of a menu always hold the one in which it is written.
    const languages = storeMenuLanguages({ defaultLocale: menuDefaultLocale, extraLocales: menuLocales });
    return restaurants(platform).change(venue.id, languages);
  });
}
