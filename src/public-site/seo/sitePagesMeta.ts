/*
 * Holds the texts of the pages about the platform itself: home and legal pages, search, contacts
 * and help. All four lists go into `ROUTE_META`, at different places in its order. Two of them
 * also form a small table of their own with its own reader, `getSitePageMeta`. That reader is
 * built here from the lists and not from `ROUTE_META`, because importing the full table would
 * bring in the very texts it is there to avoid.
 */
import { page, pageMetaReader } from './routeMetaEntry';

/**
 * A page added here is available through both `getPageMeta` and `getSitePageMeta`, and it adds to
 * the size of the small table. '/regolamento-classifica' and '/mappa-sito' give just an
 * `ogDescription`, so their `ogTitle` is the page title; most of the others give no options and
 * reuse both texts.
 */
export const HOME_AND_LEGAL_PAGES = [
  page(
    '/',
    'Menu digitale con QR e gestionale per ristoranti | Orvetta',
    'Menu digitale con QR code, ordini dal tavolo, cassa, prenotazioni e sito web per ristoranti, bar, hotel e stabilimenti balneari.',
    {
      ogTitle: "Orvetta — Menu digitale, ordini, cassa e marketplace in un'unica piattaforma",
      ogDescription:
        'Tutto ciò che serve al tuo locale, dal menu al conto, e un marketplace dove i clienti ti trovano.',
    },
  ),
  page(
    '/terms',
    'Termini e condizioni di servizio | Orvetta',
    "Le condizioni d'uso di Orvetta: ordini al tavolo, account del locale e responsabilità del servizio.",
  ),
  page(
    '/privacy',
    'Informativa sulla privacy | Orvetta',
    'Come Orvetta tratta i dati personali di ristoratori e clienti: finalità, base giuridica, diritti GDPR e contatti del titolare.',
  ),
  page(
    '/regolamento-classifica',
    'Regolamento della Classifica dei locali | Orvetta',
    'Come funziona la Classifica dei locali di Orvetta: chi partecipa, come si maturano i traguardi, come si usa il credito riconosciuto come sconto e quali sono i limiti.',
    {
      ogDescription:
        'Chi partecipa, come si maturano i traguardi, come si usa il credito riconosciuto come sconto e quali sono i limiti.',
    },
  ),
  page(
    '/cookie-policy',
    'Cookie policy | Orvetta',
    'Informazioni sui cookie utilizzati da Orvetta: cookie tecnici, preferenze e come gestire il consenso sul browser.',
  ),
  page(
    '/segnala',
    'Segnala un contenuto | Orvetta',
    'Segnala un contenuto pubblicato attraverso Orvetta: il canale è aperto a chiunque, senza account. Ricevi un codice con cui seguire la segnalazione.',
  ),
  page(
    '/cancellazione-account',
    'Come cancellare il tuo account | Orvetta',
    "Come chiedere la cancellazione dall'app o dal sito: i tre passaggi, che cosa viene cancellato, che cosa la legge fa conservare e in quali tempi.",
  ),
  page(
    '/mappa-sito',
    'Mappa del sito | Orvetta',
    'Tutte le pagine pubbliche di Orvetta: prodotto, funzioni, ricerche, guide e documenti legali.',
    { ogDescription: "L'indice delle pagine di Orvetta." },
  ),
];

/**
 * The second list behind `getSitePageMeta`. None of the rows has options, so a change to a title
 * or description also changes the social text.
 */
export const SEARCH_PAGES = [
  page(
    '/cerca-ristoranti',
    'Cerca ristoranti | Orvetta',
    'Trova un ristorante per nome, zona o tipo di cucina e apri il suo sito con menu, ordini e prenotazioni.',
  ),
  page(
    '/cerca-lidi',
    'Cerca stabilimenti balneari | Orvetta',
    "Trova un lido per zona, prezzo dell'ombrellone e servizi e prenota il tuo posto in spiaggia.",
  ),
  page(
    '/cerca-hotel',
    'Cerca hotel e B&B | Orvetta',
    'Trova hotel e B&B per zona, prezzo e dotazioni e prenota sul sito della struttura.',
  ),
];

/**
 * Not part of the small table: `getSitePageMeta('/contatti')` throws, although the list is in the
 * same module. These pages need `getPageMeta`.
 */
export const CONTACT_PAGES = [
  page(
    '/contatti',
    'Contatti | Orvetta',
    'Parla con il team di Orvetta su WhatsApp, al telefono o per email, dal lunedì al sabato.',
  ),
  page(
    '/programma-consulenti',
    'Programma consulenti partner | Orvetta',
    'Presenta Orvetta ai locali che segui, aiutali a partire e ricevi una commissione. Candidati al programma consulenti.',
    {
      ogTitle: 'Programma consulenti partner | Orvetta',
      ogDescription:
        'Diventa partner di Orvetta e accompagna ristoranti, hotel e lidi nel passaggio al digitale.',
    },
  ),
];

/**
 * Like the contact pages, these are found through `getPageMeta` alone. '/cliente' is the one page
 * in `ROUTE_META` with a `robots` value: 'noindex' asks search engines to leave it out of their
 * results. The test for the table expects exactly this one path, so setting `robots` on another
 * row means changing the test as well.
 */
export const HELP_PAGES = [
  page(
    '/faq',
    'Domande frequenti (FAQ) | Orvetta',
    'Le risposte alle domande più comuni su menu digitale, ordini al tavolo, tempi di attivazione e sicurezza dei dati.',
  ),
  page(
    '/app',
    'App per il personale del locale | Orvetta',
    "L'app Android per chi lavora in sala, in cucina, in cassa e in magazzino. I clienti non installano nulla.",
    {
      ogTitle: "L'app per chi lavora — Orvetta",
      ogDescription: 'Sala, cucina e cassa dal telefono: ognuno vede ciò che serve al suo ruolo.',
    },
  ),
  page(
    '/app-cliente',
    "L'app per chi prenota | Orvetta",
    "L'app Android per trovare un locale, prenotare un tavolo, un ombrellone o una camera e ritrovare tutte le prenotazioni. Per ordinare al tavolo non serve.",
  ),
  page(
    '/cliente',
    'Portale clienti | Orvetta',
    'Le tue prenotazioni, le carte fedeltà e i locali preferiti in un solo posto.',
    { robots: 'noindex' },
  ),
];

/** A smaller `getPageMeta` for the legal and search pages, because the whole table would add 9 KB to them. */
export const getSitePageMeta = pageMetaReader(Object.fromEntries([...HOME_AND_LEGAL_PAGES, ...SEARCH_PAGES]));
