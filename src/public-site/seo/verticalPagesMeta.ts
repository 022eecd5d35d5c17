/*
 * Holds the texts of the landing pages for each type of business and of the pages about hotel
 * software. In `ROUTE_META` the two lists are separated by the city variants of the business
 * types, so that these follow the general pages directly. None of the rows sets a `canonicalPath`,
 * so each page, including the hotel pages for single cities, stands for itself in search results.
 */
import { page } from './routeMetaEntry';

/**
 * These are general pages that city pages can name as their main page: the canonical address of
 * '/per-pizzerie-roma' is that of '/per-pizzerie'. Renaming a path here therefore also affects the
 * variants that point to it. The social titles are typed out separately, mostly as the part of the
 * title before the '|', for example 'Orvetta per Bar' from 'Orvetta per Bar | Menu sempre
 * aggiornato'; they don't follow when the title changes.
 */
export const VERTICAL_PAGES = [
  page(
    '/per-ristoranti',
    'Orvetta per Ristoranti | Menu interattivo e analytics avanzate',
    'Menu interattivo con foto e allergeni, prenotazioni online e analisi delle vendite per il tuo ristorante.',
    {
      ogTitle: 'Orvetta per Ristoranti',
      ogDescription: 'Menu, prenotazioni e statistiche in un solo strumento.',
    },
  ),
  page(
    '/per-pizzerie',
    'Orvetta per Pizzerie | Ordini al tavolo con QR code',
    'Ordini dal tavolo con QR code, prezzi aggiornati in tempo reale e vendite del giorno per la tua pizzeria.',
    {
      ogTitle: 'Orvetta per Pizzerie',
      ogDescription: 'Gli ordini vanno dal tavolo al forno, anche il sabato sera.',
    },
  ),
  page(
    '/per-bar',
    'Orvetta per Bar | Menu sempre aggiornato',
    'Menu aggiornato in tempo reale, ordini con QR code e menu speciali per eventi e aperitivi.',
    {
      ogTitle: 'Orvetta per Bar',
      ogDescription: "Dalla colazione all'aperitivo, un menu sempre aggiornato.",
    },
  ),
  page(
    '/per-trattorie',
    'Orvetta per Trattorie | Prenotazioni online e menu con foto',
    'Prenotazioni online a ogni ora, menu con foto e descrizioni e tavoli in tempo reale per la tua trattoria.',
    {
      ogTitle: 'Orvetta per Trattorie',
      ogDescription: 'Il menu del giorno e le prenotazioni, senza stare al telefono.',
    },
  ),
  page(
    '/per-sushi',
    'Orvetta per Sushi e AYCE | Menu digitale e gestione corsi',
    "All you can eat con limiti d'ordine, consumi per tavolo e menu alla carta nello stesso servizio.",
    {
      ogTitle: 'Orvetta per Sushi e AYCE',
      ogDescription: 'Giri, limiti e ordini dal tavolo per il tuo sushi.',
    },
  ),
  page(
    '/per-hotel',
    'Gestionale Hotel e B&B | Check-in digitale, housekeeping, booking — Orvetta',
    'Check-in digitale, housekeeping, conto camera, tassa di soggiorno e booking engine per hotel e B&B.',
    {
      ogTitle: 'Gestionale Hotel e B&B — Orvetta',
      ogDescription: 'Camere, ospiti e prenotazioni dirette in un solo gestionale.',
    },
  ),
];

/**
 * The pages for Roma, Firenze and Milano look like city variants but have their own texts and no
 * `canonicalPath`, so '/gestionale-hotel-roma' is its own canonical page and the test makes sure
 * that it isn't among the 24 variants. Giving one of them the `canonicalPath` '/gestionale-hotel'
 * would raise that count and move its `ogUrl` too. In this list each `ogTitle` is the title up to
 * the dash: 'Software B&B | Orvetta — Gestionale per B&B e affittacamere' gives 'Software B&B |
 * Orvetta'. It is typed by hand, so both have to be edited together.
 */
export const HOTEL_PAGES = [
  page(
    '/gestionale-hotel',
    'Gestionale Hotel | Orvetta — Software per hotel e B&B',
    'Gestione completa per boutique hotel e B&B italiani: check-in digitale, housekeeping, conto camera, booking engine e tassa di soggiorno.',
    {
      ogTitle: 'Gestionale Hotel | Orvetta',
      ogDescription: 'Il gestionale per hotel e B&B con housekeeping su board kanban e booking engine.',
    },
  ),
  page(
    '/software-gestionale-hotel',
    'Software Gestionale Hotel | Orvetta — Cloud, senza installazioni',
    'Camere, soggiorni, pulizie e conti dal browser, senza server né programmi da installare.',
    {
      ogTitle: 'Software Gestionale Hotel | Orvetta',
      ogDescription: 'Il gestionale in cloud che apri da qualsiasi dispositivo.',
    },
  ),
  page(
    '/prenotazioni-hotel-online',
    'Prenotazioni Hotel Online | Orvetta — Booking engine senza commissioni',
    'Ricevi prenotazioni dirette dal sito del tuo hotel, con disponibilità aggiornata e senza commissioni OTA.',
    {
      ogTitle: 'Prenotazioni Hotel Online | Orvetta',
      ogDescription: 'Il booking engine per le prenotazioni dirette di hotel e B&B.',
    },
  ),
  page(
    '/check-in-hotel-digitale',
    'Check-in Hotel Digitale | Orvetta — Arrivi in 60 secondi',
    'Arrivi e partenze in un clic, conto camera in tempo reale, ricevuta PDF al check-out e housekeeping aggiornato da solo.',
    {
      ogTitle: 'Check-in Hotel Digitale | Orvetta',
      ogDescription:
        'Check-in in meno di 60 secondi, con conto camera, housekeeping e ricevuta PDF, per boutique hotel e B&B italiani.',
    },
  ),
  page(
    '/gestionale-hotel-roma',
    'Gestionale Hotel Roma | Orvetta — Software per hotel romani',
    'Gestionale per hotel e B&B di Roma: check-in digitale, housekeeping, contributo di soggiorno e booking engine.',
    {
      ogTitle: 'Gestionale Hotel Roma | Orvetta',
      ogDescription:
        'Check-in, pulizie, contributo di soggiorno e prenotazioni dirette per le strutture di Roma.',
    },
  ),
  page(
    '/gestionale-hotel-firenze',
    'Gestionale Hotel Firenze | Orvetta — Software per hotel fiorentini',
    'Gestionale per boutique hotel e B&B del centro storico di Firenze: check-in digitale, housekeeping, tassa di soggiorno fiorentina e booking engine.',
    {
      ogTitle: 'Gestionale Hotel Firenze | Orvetta',
      ogDescription:
        'Check-in digitale, housekeeping, tassa di soggiorno e booking engine per hotel e B&B del centro di Firenze.',
    },
  ),
  page(
    '/gestionale-hotel-milano',
    'Gestionale Hotel Milano | Orvetta — Software per hotel milanesi',
    'Gestionale per hotel business, boutique hotel e B&B di Milano: check-in digitale e rapido, housekeeping, tassa di soggiorno milanese e booking engine diretto.',
    {
      ogTitle: 'Gestionale Hotel Milano | Orvetta',
      ogDescription:
        'Check-in rapido, housekeeping, tassa di soggiorno e prenotazioni dirette per hotel e B&B di Milano.',
    },
  ),
  page(
    '/software-bb',
    'Software B&B | Orvetta — Gestionale per B&B e affittacamere',
    'Prenotazioni, check-in, pulizie e tassa di soggiorno per B&B e affittacamere, anche dal telefono.',
    {
      ogTitle: 'Software B&B | Orvetta',
      ogDescription: 'Il gestionale semplice per chi ha poche camere e fa tutto da sé.',
    },
  ),
];
