import type { RouteObject } from 'react-router';
import { screen } from './routeLines';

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

const venueKindPages: RouteObject[] = [];

export const landingPages: RouteObject[] = [...restaurantPages, ...venueKindPages];
