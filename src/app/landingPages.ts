import type { RouteObject } from 'react-router';
import { screen } from './routeLines';

/** What the platform says to owners: a page for each feature, kind of venue and town. */

const restaurantPages: RouteObject[] = [
  screen('/comande-digitali', () => import('../public-site/landing/ComandeDigitali')),
  screen('/conto-alla-romana', () => import('../public-site/landing/ContoAllaRomana')),
  screen('/magazzino-ristorante', () => import('../public-site/landing/MagazzinoRistorante')),
];

const venueKindPages: RouteObject[] = [];

export const landingPages: RouteObject[] = [...restaurantPages, ...venueKindPages];
