import type { RouteObject } from 'react-router';
import type { VerticalKey } from '../public-site/landing/ForVerticalCityPage';
import type * as VerticalPages from '../public-site/landing/VerticalPages';
import { HOTEL_CITY_KEYS, VERTICAL_CITY_KEYS, type CityKey } from '../public-site/seo/cityKeys';
import { redirect, screen } from './routeLines';

/** What the platform says to owners: a page for each feature, kind of venue and town. */

const restaurantPages: RouteObject[] = [
  screen('/asporto-online', () => import('../public-site/landing/AsportoOnline')),
  screen('/cassa-ristorante', () => import('../public-site/landing/CassaRistorante')),
  screen(
    '/collegamento-pos-registratore-telematico',
    () => import('../public-site/landing/CollegamentoPosRegistratoreTelematico'),
  ),
  screen('/comande-digitali', () => import('../public-site/landing/ComandeDigitali')),
  screen('/conto-alla-romana', () => import('../public-site/landing/ContoAllaRomana')),
  screen('/crm-ristorante', () => import('../public-site/landing/CrmRistorante')),
  screen('/eventi-ristorante', () => import('../public-site/landing/EventiRistorante')),
  screen(
    '/fatturazione-elettronica-ristorante',
    () => import('../public-site/landing/FatturazioneElettronicaRistorante'),
  ),
  screen('/food-cost-ristorante', () => import('../public-site/landing/FoodCostRistorante')),
  screen('/funzioni', () => import('../public-site/landing/Funzioni')),
  screen('/gestionale-all-you-can-eat', () => import('../public-site/landing/GestionaleAllYouCanEat')),
  screen('/gestionale-ristorante', () => import('../public-site/landing/GestionaleRistorante')),
  screen(
    '/gestione-personale-ristorante',
    () => import('../public-site/landing/GestionePersonaleRistorante'),
  ),
  screen('/gestione-sale-e-tavoli', () => import('../public-site/landing/GestioneSaleETavoli')),
  screen('/importazione-menu-da-foto', () => import('../public-site/landing/ImportazioneMenuDaFoto')),
  screen('/magazzino-ristorante', () => import('../public-site/landing/MagazzinoRistorante')),
  screen('/menu-da-stampare', () => import('../public-site/landing/MenuDaStampare')),
  screen('/monitor-cucina-kds', () => import('../public-site/landing/MonitorCucinaKds')),
  screen('/ordini-dal-tavolo', () => import('../public-site/landing/OrdiniDalTavolo')),
  screen('/prenotazioni-ristorante', () => import('../public-site/landing/PrenotazioniRistorante')),
  screen('/programma-fedelta-ristorante', () => import('../public-site/landing/ProgrammaFedeltaRistorante')),
  screen('/qr-code-ristorante', () => import('../public-site/landing/QrCodeRistorante')),
  screen('/recensioni-google-ristorante', () => import('../public-site/landing/RecensioniGoogleRistorante')),
  screen(
    '/scontrino-elettronico-ristorante',
    () => import('../public-site/landing/ScontrinoElettronicoRistorante'),
  ),
  screen('/senza-registratore-di-cassa', () => import('../public-site/landing/SenzaRegistratoreDiCassa')),
  screen('/sito-web-ristorante', () => import('../public-site/landing/SitoWebRistorante')),
  screen('/spese-e-documenti', () => import('../public-site/landing/SpeseEDocumenti')),
  screen('/statistiche-ristorante', () => import('../public-site/landing/StatisticheRistorante')),
  screen('/totem-ordinazioni', () => import('../public-site/landing/TotemOrdinazioni')),
];

const venueKind = (path: string, name: keyof typeof VerticalPages) =>
  screen(path, async () => ({ default: (await import('../public-site/landing/VerticalPages'))[name] }));

const venueKindInTown = (path: string, vertical: VerticalKey, cities: readonly CityKey[]) =>
  cities.map((city) =>
    screen(`${path}-${city}`, async () => {
      const { forVerticalCityPage } = await import('../public-site/landing/ForVerticalCityPage');
      return { default: forVerticalCityPage(vertical, city) };
    }),
  );

const menuInTown = VERTICAL_CITY_KEYS.map((city) =>
  screen(`/menu-digitale-${city}`, async () => {
    const { localSeoPage } = await import('../public-site/landing/LocalSeoPage');
    return { default: localSeoPage(city) };
  }),
);

const venueKindPages: RouteObject[] = [
  screen('/allergeni-ingredienti-menu', () => import('../public-site/landing/AllergeniIngredientiMenu')),
  screen(
    '/alternative/menu-digitale-gratis',
    () => import('../public-site/landing/AlternativeMenuDigitaleGratis'),
  ),
  screen(
    '/alternative/ordini-senza-commissione',
    () => import('../public-site/landing/AlternativeOrdiniSenzaCommissione'),
  ),
  screen('/app-per-il-personale', () => import('../public-site/landing/AppPerIlPersonale')),
  screen('/cancellazione-account', () => import('../public-site/landing/CancellazioneAccount')),
  screen('/check-in-hotel-digitale', () => import('../public-site/landing/CheckInHotelDigitale')),
  screen('/conto-camera', () => import('../public-site/landing/ContoCamera')),
  screen('/gestionale-hotel', () => import('../public-site/landing/GestionaleHotel')),
  screen('/gestionale-hotel-firenze', () => import('../public-site/landing/GestionaleHotelFirenze')),
  screen('/gestionale-hotel-milano', () => import('../public-site/landing/GestionaleHotelMilano')),
  screen('/gestionale-hotel-roma', () => import('../public-site/landing/GestionaleHotelRoma')),
  screen(
    '/gestionale-stabilimento-balneare',
    () => import('../public-site/landing/GestionaleStabilimentoBalneare'),
  ),
  screen('/housekeeping-hotel', () => import('../public-site/landing/HousekeepingHotel')),
  screen('/menu-multilingua', () => import('../public-site/landing/MenuMultilingua')),
  screen('/menu-ombrellone', () => import('../public-site/landing/MenuOmbrellone')),
  screen('/prenotazione-ombrelloni', () => import('../public-site/landing/PrenotazioneOmbrelloni')),
  screen('/prenotazioni-hotel-online', () => import('../public-site/landing/PrenotazioniHotelOnline')),
  screen('/software-bb', () => import('../public-site/landing/SoftwareBB')),
  screen('/software-gestionale-hotel', () => import('../public-site/landing/SoftwareGestionaleHotel')),
  screen('/tassa-di-soggiorno', () => import('../public-site/landing/TassaDiSoggiorno')),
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

export const landingPages: RouteObject[] = [...restaurantPages, ...venueKindPages];

/** Pages with a layout of their own. */
export const productPages: RouteObject[] = [
  screen('/menu-digitale', () => import('../public-site/landing/MenuDigitaleRistorante')),
  redirect('/menu-digitale-ristorante', '/menu-digitale'),
  screen('/app', () => import('../public-site/landing/AppStaffPage')),
  screen('/app-cliente', () => import('../public-site/landing/AppClientePage')),
];
