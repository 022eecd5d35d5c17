/*
 * Generates page metadata by crossing business types with towns. The helpers build one entry each,
 * and verticalCityMetaEntries collects them into a record; MENU_CITY_PAGES is a separate array
 * that the record does not include.
 */
import { capitalised } from '../../core/text/capitalised';
import { CITY_DISPLAY_NAMES, HOTEL_CITY_KEYS, VERTICAL_CITY_KEYS, type CityKey } from './cityKeys';
import { page, type RouteMetaEntry } from './routeMetaEntry';

export const CITY_VERTICALS = [
  { plurale: 'pizzerie', primoBeneficio: 'ordini al tavolo senza camerieri' },
  { plurale: 'bar', primoBeneficio: 'menu sempre aggiornato' },
  { plurale: 'trattorie', primoBeneficio: 'prenotazioni online 24/7' },
  { plurale: 'ristoranti', primoBeneficio: 'menu interattivo con foto' },
  { plurale: 'sushi', primoBeneficio: 'disponibilità piatti in tempo reale' },
];

/**
 * All three towns share one canonical path, /menu-digitale.
 */
export const MENU_CITY_PAGES = VERTICAL_CITY_KEYS.map((city) =>
  page(
    `/menu-digitale-${city}`,
    `Menu digitale ${city} | Orvetta`,
    `Il menu digitale con QR code per ristoranti, bar e pizzerie di ${CITY_DISPLAY_NAMES[city]}: creato da una foto, tradotto per i turisti e sempre aggiornato.`,
    { canonicalPath: '/menu-digitale' },
  ),
);

/**
 * For pizzerie and roma the path is /per-pizzerie-roma and the canonical path /per-pizzerie. The
 * plural goes into both, so changing it moves the addresses.
 */
function verticalInCity({ plurale, primoBeneficio }: (typeof CITY_VERTICALS)[number], city: CityKey) {
  const name = CITY_DISPLAY_NAMES[city];
  const ogTitle = `Orvetta per ${capitalised(plurale)} a ${name}`;
  return page(
    `/per-${plurale}-${city}`,
    `${ogTitle} | Menu digitale QR`,
    `Menu digitale con QR code per ${plurale} a ${name}: ${primoBeneficio}, gestione semplice e statistiche in tempo reale.`,
    {
      ogTitle,
      ogDescription: `Il menu digitale pensato per ${plurale} di ${name}.`,
      canonicalPath: `/per-${plurale}`,
    },
  );
}

/**
 * Passed straight to map, which also supplies an index; a second parameter added here would
 * receive that number.
 */
function hotelsInCity(city: CityKey) {
  const name = CITY_DISPLAY_NAMES[city];
  const ogTitle = `Orvetta per Hotel a ${name}`;
  return page(
    `/per-hotel-${city}`,
    `${ogTitle} | Gestionale hotel`,
    `Gestionale per hotel a ${name}: check-in e check-out digitali, tassa di soggiorno e booking engine.`,
    {
      ogTitle,
      ogDescription: `Il software pensato per gli hotel di ${name}: check-in digitale, housekeeping e tassa di soggiorno.`,
      canonicalPath: '/per-hotel',
    },
  );
}

/**
 * Five types in three towns plus six hotel towns give 21 entries. A repeated path would keep only
 * the last.
 */
export const verticalCityMetaEntries = (): Record<string, RouteMetaEntry> =>
  Object.fromEntries([
    ...CITY_VERTICALS.flatMap((vertical) => VERTICAL_CITY_KEYS.map((city) => verticalInCity(vertical, city))),
    ...HOTEL_CITY_KEYS.map(hotelsInCity),
  ]);
