/*
 * Builds the route lists for the pages that present the platform to owners. Some routes are
 * written out by hand, and others are generated by joining a path with each key of a list of
 * towns. Each route holds a function that imports its page, so building the lists loads no page
 * code. The two larger lists are joined in `landingPages`, which the router and the page test both
 * read, while `productPages` goes to the router alone. The constants are evaluated from top to
 * bottom, so the generated lists must stand above the list that spreads them.
 */
import type { RouteObject } from 'react-router';
import type { VerticalKey } from '../public-site/landing/town/ForVerticalCityPage';
import type * as VerticalPages from '../public-site/landing/town/VerticalPages';
import { HOTEL_CITY_KEYS, VERTICAL_CITY_KEYS, type CityKey } from '../public-site/seo/cityKeys';
import { redirect, screen } from './routeLines';

/** The platform's pages for owners: one for each feature, kind of venue and town. */

const restaurantPages: RouteObject[] = [
  screen('/asporto-online', () => import('../public-site/landing/restaurant/AsportoOnline')),
  screen('/cassa-ristorante', () => import('../public-site/landing/fiscal/CassaRistorante')),
  screen(
    '/collegamento-pos-registratore-telematico',
    () => import('../public-site/landing/fiscal/CollegamentoPosRegistratoreTelematico'),
  ),
  screen('/comande-digitali', () => import('../public-site/landing/restaurant/ComandeDigitali')),
  screen('/conto-alla-romana', () => import('../public-site/landing/restaurant/ContoAllaRomana')),
  screen('/crm-ristorante', () => import('../public-site/landing/restaurant/CrmRistorante')),
  screen('/eventi-ristorante', () => import('../public-site/landing/restaurant/EventiRistorante')),
  screen(
    '/fatturazione-elettronica-ristorante',
    () => import('../public-site/landing/fiscal/FatturazioneElettronicaRistorante'),
  ),
  screen('/food-cost-ristorante', () => import('../public-site/landing/restaurant/FoodCostRistorante')),
  screen('/funzioni', () => import('../public-site/landing/Funzioni')),
  screen(
    '/gestionale-all-you-can-eat',
    () => import('../public-site/landing/restaurant/GestionaleAllYouCanEat'),
  ),
  screen('/gestionale-ristorante', () => import('../public-site/landing/restaurant/GestionaleRistorante')),
  screen(
    '/gestione-personale-ristorante',
    () => import('../public-site/landing/restaurant/GestionePersonaleRistorante'),
  ),
  screen('/gestione-sale-e-tavoli', () => import('../public-site/landing/restaurant/GestioneSaleETavoli')),
  screen(
    '/importazione-menu-da-foto',
    () => import('../public-site/landing/restaurant/ImportazioneMenuDaFoto'),
  ),
  screen('/magazzino-ristorante', () => import('../public-site/landing/restaurant/MagazzinoRistorante')),
  screen('/menu-da-stampare', () => import('../public-site/landing/restaurant/MenuDaStampare')),
  screen('/monitor-cucina-kds', () => import('../public-site/landing/restaurant/MonitorCucinaKds')),
  screen('/ordini-dal-tavolo', () => import('../public-site/landing/restaurant/OrdiniDalTavolo')),
  screen(
    '/prenotazioni-ristorante',
    () => import('../public-site/landing/restaurant/PrenotazioniRistorante'),
  ),
  screen(
    '/programma-fedelta-ristorante',
    () => import('../public-site/landing/restaurant/ProgrammaFedeltaRistorante'),
  ),
  screen('/qr-code-ristorante', () => import('../public-site/landing/restaurant/QrCodeRistorante')),
  screen(
    '/recensioni-google-ristorante',
    () => import('../public-site/landing/restaurant/RecensioniGoogleRistorante'),
  ),
  screen(
    '/scontrino-elettronico-ristorante',
    () => import('../public-site/landing/fiscal/ScontrinoElettronicoRistorante'),
  ),
  screen(
    '/senza-registratore-di-cassa',
    () => import('../public-site/landing/fiscal/SenzaRegistratoreDiCassa'),
  ),
  screen('/sito-web-ristorante', () => import('../public-site/landing/restaurant/SitoWebRistorante')),
  screen('/spese-e-documenti', () => import('../public-site/landing/fiscal/SpeseEDocumenti')),
  screen('/statistiche-ristorante', () => import('../public-site/landing/restaurant/StatisticheRistorante')),
  screen('/totem-ordinazioni', () => import('../public-site/landing/restaurant/TotemOrdinazioni')),
];

/**
 * Several pages share one module here, so the loader picks a named export and hands it over as
 * `default`, the shape that `screen` expects. For `/per-bar` it takes `ForBarPage`. The module is
 * fetched once, so a visitor who goes on to `/per-sushi` doesn't download it again.
 * `VerticalPages` is imported above as a type only: a misspelled name fails the type check, yet
 * the pages stay out of this file's own code.
 */
const venueKind = (path: string, name: keyof typeof VerticalPages) =>
  screen(path, async () => ({ default: (await import('../public-site/landing/town/VerticalPages'))[name] }));

/**
 * Returns one route for each town, so callers have to spread the result. With the path `/per-bar`,
 * a key `roma` gives `/per-bar-roma`. That is a single static segment and doesn't collide with
 * `/per-bar`, because the router compares whole segments. The path and `vertical` are separate
 * arguments since they can differ: `/per-sushi` belongs to the key `sushi-ayce`. An empty list of
 * towns gives no routes.
 */
const venueKindInTown = (path: string, vertical: VerticalKey, cities: readonly CityKey[]) =>
  cities.map((city) =>
    screen(`${path}-${city}`, async () => {
      // The module exports a function that makes a page, not the page itself. It is called inside
      // the loader, so the component is made when the code arrives and not again on each render. A
      // component made during rendering would be a new type each time, and React would mount the
      // page anew and drop its state.
      const { forVerticalCityPage } = await import('../public-site/landing/town/ForVerticalCityPage');
      return { default: forVerticalCityPage(vertical, city) };
    }),
  );

/**
 * One route for each town, under the same prefix as `/menu-digitale` in `productPages`. A key
 * `roma` gives `/menu-digitale-roma`. The keys are the ones that most kinds of venue use below, so
 * a town added to `VERTICAL_CITY_KEYS` gets this page as well as those.
 */
const menuInTown = VERTICAL_CITY_KEYS.map((city) =>
  screen(`/menu-digitale-${city}`, async () => {
    const { localSeoPage } = await import('../public-site/landing/town/LocalSeoPage');
    // `city` is fixed by the closure of `map`. The page gets its town from here and not from a URL
    // parameter, since the path has none.
    return { default: localSeoPage(city) };
  }),
);

/**
 * Single pages come first, then the generated ones. Hotels use `HOTEL_CITY_KEYS`, while the other
 * kinds use `VERTICAL_CITY_KEYS`, so a town can have a page for bars and none for hotels. A new
 * kind of venue needs two lines: `venueKind` for its general page, and a spread `venueKindInTown`
 * for its towns.
 */
const venueKindPages: RouteObject[] = [
  screen(
    '/allergeni-ingredienti-menu',
    () => import('../public-site/landing/restaurant/AllergeniIngredientiMenu'),
  ),
  screen(
    '/alternative/menu-digitale-gratis',
    () => import('../public-site/landing/restaurant/AlternativeMenuDigitaleGratis'),
  ),
  screen(
    '/alternative/ordini-senza-commissione',
    () => import('../public-site/landing/restaurant/AlternativeOrdiniSenzaCommissione'),
  ),
  screen('/app-per-il-personale', () => import('../public-site/landing/apps/AppPerIlPersonale')),
  screen('/cancellazione-account', () => import('../public-site/landing/apps/CancellazioneAccount')),
  screen('/check-in-hotel-digitale', () => import('../public-site/landing/hotel/CheckInHotelDigitale')),
  screen('/conto-camera', () => import('../public-site/landing/hotel/ContoCamera')),
  screen('/gestionale-hotel', () => import('../public-site/landing/hotel/GestionaleHotel')),
  screen('/gestionale-hotel-firenze', () => import('../public-site/landing/hotel/GestionaleHotelFirenze')),
  screen('/gestionale-hotel-milano', () => import('../public-site/landing/hotel/GestionaleHotelMilano')),
  screen('/gestionale-hotel-roma', () => import('../public-site/landing/hotel/GestionaleHotelRoma')),
  screen(
    '/gestionale-stabilimento-balneare',
    () => import('../public-site/landing/beach/GestionaleStabilimentoBalneare'),
  ),
  screen('/housekeeping-hotel', () => import('../public-site/landing/hotel/HousekeepingHotel')),
  screen('/menu-multilingua', () => import('../public-site/landing/restaurant/MenuMultilingua')),
  screen('/menu-ombrellone', () => import('../public-site/landing/beach/MenuOmbrellone')),
  screen('/prenotazione-ombrelloni', () => import('../public-site/landing/beach/PrenotazioneOmbrelloni')),
  screen('/prenotazioni-hotel-online', () => import('../public-site/landing/hotel/PrenotazioniHotelOnline')),
  screen('/software-bb', () => import('../public-site/landing/hotel/SoftwareBB')),
  screen('/software-gestionale-hotel', () => import('../public-site/landing/hotel/SoftwareGestionaleHotel')),
  screen('/tassa-di-soggiorno', () => import('../public-site/landing/hotel/TassaDiSoggiorno')),
  ...menuInTown,
  venueKind('/per-bar', 'ForBarPage'),
  venueKind('/per-hotel', 'ForHotelPage'),
  venueKind('/per-pizzerie', 'ForPizzeriaPage'),
  venueKind('/per-ristoranti', 'ForRistorantePage'),
  venueKind('/per-sushi', 'ForSushiPage'),
  venueKind('/per-trattorie', 'ForTratteriaPage'),
  ...venueKindInTown('/per-bar', 'bar', VERTICAL_CITY_KEYS),
  ...venueKindInTown('/per-hotel', 'hotel', HOTEL_CITY_KEYS),
  ...venueKindInTown('/per-pizzerie', 'pizzeria', VERTICAL_CITY_KEYS),
  ...venueKindInTown('/per-ristoranti', 'ristorante', VERTICAL_CITY_KEYS),
  ...venueKindInTown('/per-sushi', 'sushi-ayce', VERTICAL_CITY_KEYS),
  ...venueKindInTown('/per-trattorie', 'trattoria', VERTICAL_CITY_KEYS),
];

/**
 * Whatever is added here must also meet the rules in `landingPages.test.tsx`, which opens each
 * path of this list. The page needs a first-level heading inside `.seo-public-page`, the title
 * that `getPageMeta` gives for its path, and the same targets for the buttons in its first and
 * last blocks. Paths must be complete and without parameters, because the test uses them as
 * addresses.
 */
export const landingPages: RouteObject[] = [...restaurantPages, ...venueKindPages];

/** Pages with a layout of their own. */
export const productPages: RouteObject[] = [
  screen('/menu-digitale', () => import('../public-site/landing/restaurant/MenuDigitaleRistorante')),
  redirect('/menu-digitale-ristorante', '/menu-digitale'),
  screen('/app', () => import('../public-site/landing/apps/AppStaffPage')),
  screen('/app-cliente', () => import('../public-site/landing/apps/AppClientePage')),
];
