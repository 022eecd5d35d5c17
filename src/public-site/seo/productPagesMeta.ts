/*
 * Holds the search and social texts for three groups of product pages: the digital menu and what
 * belongs to it, the management and till pages that carry a date, and the comparisons. The groups
 * are separate arrays because `ROUTE_META` puts them in different places: the menu pages come
 * early, the dated pages after the hotel pages, and the comparisons after the blog pages. `page`
 * and `datedPage` both return pairs of path and entry, so the table can spread them alike; the
 * dated entries just have `lastUpdated` as well.
 */
import { datedPage, page } from './routeMetaEntry';

/**
 * Rows may leave out social texts, and `routeMetaEntry` fills each gap on its own.
 * '/qr-code-ristorante' passes no options, so its `ogTitle` is 'QR code ristorante | Orvetta' and
 * its `ogDescription` is the description. '/menu-digitale' passes just an `ogDescription`, so its
 * `ogTitle` is still the full title. Changing the title or description of such a row therefore
 * also changes what is shown when the page is shared.
 */
export const MENU_PAGES = [
  page(
    '/menu-digitale',
    'Menu digitale per bar, pub, ristoranti e locali | Orvetta',
    'Crea il menu digitale con QR code da una foto della carta: allergeni, traduzioni fino a 133 lingue e ordini dal tavolo.',
    { ogDescription: 'Fotografa la carta, controlla e pubblica: il menu con QR code è pronto.' },
  ),
  page(
    '/qr-code-ristorante',
    'QR code ristorante | Orvetta',
    'Un QR code con il tuo logo per ogni tavolo: i clienti aprono il menu e ordinano senza scaricare app.',
  ),
  page(
    '/ordini-dal-tavolo',
    'Ordini dal tavolo con QR code | Orvetta',
    'Il cliente ordina dal suo telefono e la comanda arriva in sala e in cucina in tempo reale.',
  ),
  page(
    '/sito-web-ristorante',
    'Sito web ristorante | Orvetta',
    "Il sito del tuo ristorante con menu, contatti e prenotazioni, scritto con l'AI e pronto per i motori di ricerca.",
  ),
  page(
    '/importazione-menu-da-foto',
    'Importazione menu ristorante da foto o PDF con AI | Orvetta',
    "Carica una foto o un PDF del menu: l'AI estrae categorie, piatti, prezzi e allergeni. Tu controlli e pubblichi.",
    {
      ogTitle: 'Importa il menu del ristorante da una foto — Orvetta',
      ogDescription: 'Dalla carta al menu digitale senza ricopiare un piatto.',
    },
  ),
  page(
    '/prenotazioni-ristorante',
    'Prenotazioni online per ristoranti | Orvetta',
    'Ricevi le prenotazioni dei tavoli dal tuo sito, con turni, fasce orarie e coperti massimi, senza commissioni a coperto.',
    {
      ogTitle: 'Prenotazioni online per il tuo ristorante — Orvetta',
      ogDescription: "Tutte le prenotazioni in un solo pannello, senza nessuno tra te e l'ospite.",
    },
  ),
  page(
    '/allergeni-ingredienti-menu',
    'Gestione allergeni e ingredienti menu ristorante con AI | Orvetta',
    "Compila con l'AI i 14 allergeni UE, gli ingredienti e le materie prime di ogni piatto, tradotti per i clienti stranieri.",
    {
      ogTitle: 'Allergeni e ingredienti menu ristorante con AI — Orvetta',
      ogDescription: "L'AI compila allergeni e ingredienti di ogni piatto, in più lingue.",
    },
  ),
];

/**
 * Here the date is the second argument, before the title. Path, date, title and description are
 * all strings, so a wrong order compiles and would put a text into `lastUpdated`. The date is
 * typed in by hand and doesn't follow from an edit: whoever changes a page has to change its date
 * too. Both social texts are required, unlike with `page`. The test for `ROUTE_META` expects
 * exactly five entries with `lastUpdated`, so adding a row here means raising that number.
 */
export const DATED_PAGES = [
  datedPage(
    '/gestionale-ristorante',
    '2026-08-27',
    'Gestionale ristorante | Orvetta — Sala, cucina, magazzino e cassa',
    'Un solo gestionale per comande, cucina, magazzino, conto e chiusura di giornata, dal browser e dal telefono.',
    {
      ogTitle: 'Gestionale ristorante | Orvetta',
      ogDescription: 'Sala, cucina, magazzino e cassa lavorano sugli stessi dati.',
    },
  ),
  datedPage(
    '/cassa-ristorante',
    '2026-08-27',
    'Cassa per ristorante | Orvetta — Senza terminale da comprare',
    'Conti dei tavoli, coperto e riepilogo di giornata sul computer o sul telefono che hai già.',
    {
      ogTitle: 'Cassa per ristorante | Orvetta',
      ogDescription: 'La cassa del ristorante nel browser, senza un terminale da comprare.',
    },
  ),
  datedPage(
    '/scontrino-elettronico-ristorante',
    '2026-09-14',
    'Scontrino elettronico ristorante | Orvetta — Documento commerciale',
    "Che cos'è il documento commerciale e che cosa deve fare un ristorante. L'emissione dal pannello è in arrivo.",
    {
      ogTitle: 'Scontrino elettronico per ristoranti | Orvetta',
      ogDescription: 'Il documento commerciale spiegato a chi gestisce un locale.',
    },
  ),
  datedPage(
    '/senza-registratore-di-cassa',
    '2026-09-14',
    'Scontrino senza registratore di cassa | Orvetta',
    'Quando si può emettere il documento commerciale senza registratore telematico e che cosa serve. In Orvetta è in arrivo.',
    {
      ogTitle: 'Emettere senza registratore di cassa | Orvetta',
      ogDescription: 'Le alternative al registratore telematico, con i loro limiti.',
    },
  ),
  datedPage(
    '/collegamento-pos-registratore-telematico',
    '2026-08-27',
    'Collegamento POS e registratore telematico 2026 | Orvetta',
    "L'obbligo di collegare POS e registratore telematico dal 2026: chi riguarda e che cosa deve fare un locale.",
    {
      ogTitle: 'Collegamento POS e registratore telematico 2026',
      ogDescription: 'Che cosa cambia per ristoranti e bar con il collegamento tra POS e registratore.',
    },
  ),
];

/**
 * These rows pass no options, so title and description also serve as the social texts. The path is
 * the whole key, including '/alternative/': a lookup of 'menu-digitale-gratis' alone would throw
 * in `getPageMeta`.
 */
export const COMPARISON_PAGES = [
  page(
    '/alternative/menu-digitale-gratis',
    'Menu digitale gratis: quando basta e quando no | Orvetta',
    'Che cosa offre un menu digitale gratuito, dove si ferma e quando conviene uno strumento completo.',
  ),
  page(
    '/alternative/ordini-senza-commissione',
    'Ordini diretti senza commissione e integrazioni | Orvetta',
    'Ricevi gli ordini direttamente dai tuoi clienti, senza cedere una percentuale a un intermediario.',
  ),
];
