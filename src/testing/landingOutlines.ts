/** What each landing page must hold, in the order in which it stands there. */
export interface LandingOutline {
  /**
   * Optional in the type, although every outline below sets one.
   */
  eyebrow?: string;
  /**
   * Left out for some pages, such as `/gestionale-ristorante` and the hotel pages by town, so code
   * that reads an outline must expect undefined.
   */
  title?: string;
  /** The label of the first button, where it is not the usual one. */
  button?: string;
  /** Where both buttons lead, if not to the plain registration. */
  to?: string;
  /**
   * "hero", "brief", "open question", "updated", "links", "call", and each section by its anchor and what it holds, such as
   * "kds-cosa: 6 cards". Questions at full width are "5 wide questions".
   */
  blocks: string[];
  /** Where the related links lead. */
  links: string[];
  /** The published records; of the features and questions also how many. */
  data: string[];
}

/**
 * The order matters, because four plain numbers can be swapped without a type error. With the
 * prefix `fatt`, `[6, 3, 4, 5]` becomes "fatt-cosa: 6 cards", "fatt-passi: 3 steps", "fatt-limiti:
 * 4 cards" and "fatt-faq: 5 questions". For wide questions, `feature` gets "wide " with its
 * trailing space, which separates the two words.
 */
type Counts = [cards: number, steps: number, limits: number, questions: number];

/** The four sections that most features have: what it does, how to begin, what it doesn't do, questions. */
const feature = (prefix: string, [cards, steps, limits, questions]: Counts, wide = '') => [
  `${prefix}-cosa: ${cards} cards`,
  `${prefix}-passi: ${steps} steps`,
  `${prefix}-limiti: ${limits} cards`,
  `${prefix}-faq: ${questions} ${wide}questions`,
];

/** Questions at full width, and the last call closes the page. */
const closedByCall = (prefix: string, counts: Counts) => [
  'hero',
  'brief',
  ...feature(prefix, counts, 'wide '),
  'links',
  'call',
];

/** Questions in a narrow column, and the related links close the page. */
const closedByLinks = (prefix: string, counts: Counts) => [
  'hero',
  'brief',
  ...feature(prefix, counts),
  'call',
  'links',
];

/**
 * The keys are the paths of the pages. `closedByCall('comande', [6, 3, 3, 4])` yields eight
 * blocks: hero, brief, the four sections, links and call. The counts in `data` are written by
 * hand, so a new question means changing both the last number of the tuple and `FAQPage`. On
 * `/funzioni`, the number of features is the sum of its six card sections: 6 + 8 + 5 + 5 + 4 + 10
 * = 38.
 */
const SERVICE_PAGES: Record<string, LandingOutline> = {
  '/funzioni': {
    eyebrow: 'Tutte le funzioni',
    title: 'Tutto quello che Orvetta fa, in una pagina',
    blocks: [
      'hero',
      'brief',
      'funzioni-menu: 6 cards',
      'funzioni-sala: 8 cards',
      'funzioni-cucina: 5 cards',
      'funzioni-clienti: 5 cards',
      'funzioni-sito: 4 cards',
      'funzioni-verticali: 10 cards',
      'funzioni-fuori',
      'funzioni-faq: 4 wide questions',
      'links',
      'call',
    ],
    links: [
      '/menu-digitale',
      '/magazzino-ristorante',
      '/food-cost-ristorante',
      '/comande-digitali',
      '/gestionale-hotel',
      '/mappa-sito',
    ],
    data: ['SoftwareApplication: 38', 'FAQPage: 4'],
  },
  '/comande-digitali': {
    eyebrow: 'Comande',
    title: 'Comande digitali senza comprare un palmare',
    blocks: closedByCall('comande', [6, 3, 3, 4]),
    links: [
      '/monitor-cucina-kds',
      '/magazzino-ristorante',
      '/ordini-dal-tavolo',
      '/gestionale-ristorante',
      '/funzioni',
    ],
    data: ['SoftwareApplication: 6', 'FAQPage: 4'],
  },
  '/asporto-online': {
    eyebrow: 'Asporto',
    title: 'Ordini d’asporto sul sito del tuo locale, in arrivo',
    blocks: closedByCall('asporto', [6, 3, 4, 5]),
    links: ['/monitor-cucina-kds', '/magazzino-ristorante', '/sito-web-ristorante', '/funzioni'],
    data: ['SoftwareApplication: 6', 'FAQPage: 5'],
  },
  '/conto-alla-romana': {
    eyebrow: 'Conto diviso',
    title: 'Conto alla romana: si divide da solo, anche quando non torna',
    button: 'Prova il conto diviso',
    blocks: closedByLinks('romana', [6, 3, 4, 5]),
    links: ['/ordini-dal-tavolo', '/cassa-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/gestionale-all-you-can-eat': {
    eyebrow: 'All you can eat',
    title: 'Il gestionale all you can eat che tiene il conto dei giri',
    blocks: closedByCall('ayce', [6, 3, 3, 4]),
    links: [
      '/monitor-cucina-kds',
      '/comande-digitali',
      '/magazzino-ristorante',
      '/ordini-dal-tavolo',
      '/funzioni',
    ],
    data: ['SoftwareApplication: 6', 'FAQPage: 4'],
  },
  '/food-cost-ristorante': {
    eyebrow: 'Food cost',
    title: 'Food cost calcolato sugli ingredienti veri, non a memoria',
    button: 'Prova il calcolo del food cost',
    blocks: closedByCall('foodcost', [6, 3, 4, 5]),
    links: ['/magazzino-ristorante', '/comande-digitali', '/gestionale-ristorante', '/funzioni'],
    data: ['SoftwareApplication: 6', 'FAQPage: 5'],
  },
  '/totem-ordinazioni': {
    eyebrow: 'Totem',
    title: 'Il totem di ordinazione che è un tablet, non un mobile',
    button: 'Prova il totem',
    blocks: closedByCall('totem', [6, 3, 3, 4]),
    links: ['/monitor-cucina-kds', '/magazzino-ristorante', '/ordini-dal-tavolo', '/funzioni'],
    data: ['SoftwareApplication: 6', 'FAQPage: 4'],
  },
  '/crm-ristorante': {
    eyebrow: 'CRM',
    title: 'CRM per ristoranti: parlare ai clienti che hai già',
    button: 'Apri la rubrica del tuo locale',
    blocks: closedByLinks('crm', [6, 3, 4, 5]),
    links: ['/prenotazioni-ristorante', '/programma-fedelta-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/eventi-ristorante': {
    eyebrow: 'Eventi',
    title: 'Eventi del locale: una pagina che resta, non un post che scorre',
    button: 'Pubblica la tua prima serata',
    blocks: closedByLinks('eventi', [6, 3, 4, 5]),
    links: ['/sito-web-ristorante', '/prenotazioni-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
};

/**
 * These pages mostly spell out their blocks, because paragraphs, table rows and the "updated" line
 * don't fit the four usual sections. `/fatturazione-elettronica-ristorante` has those sections,
 * but an open question stands between the brief and the first of them, so it spreads `feature`
 * instead of calling `closedByLinks`. A section of questions doesn't imply a published record:
 * `/cassa-ristorante` has five questions and no `FAQPage`. The unit stays plural even for one, as
 * in "1 paragraphs", except for "1 open question".
 */
const TAX_PAGES: Record<string, LandingOutline> = {
  '/cassa-ristorante': {
    eyebrow: 'Cassa ristorante',
    title: 'La cassa del ristorante sul tablet che hai già',
    button: 'Attiva la cassa',
    blocks: [
      'hero',
      'brief',
      'updated',
      'cr-flusso: 4 steps',
      'cr-modalita: 4 cards',
      'cr-pannello: 4 cards',
      'cr-costi: 2 paragraphs, 5 rows',
      'cr-faq: 5 wide questions',
      'links',
      'call',
    ],
    links: [
      '/scontrino-elettronico-ristorante',
      '/senza-registratore-di-cassa',
      '/collegamento-pos-registratore-telematico',
      '/gestionale-ristorante',
    ],
    data: ['SoftwareApplication: 7'],
  },
  '/collegamento-pos-registratore-telematico': {
    eyebrow: 'Adempimento 2026',
    title: 'Collegamento POS e registratore telematico: che cosa dice la norma',
    button: 'Come funziona il documento commerciale',
    to: '/scontrino-elettronico-ristorante',
    blocks: [
      'hero',
      'brief',
      'updated',
      'cprt-cosa: 2 paragraphs',
      'cprt-sanzioni: 2 paragraphs, 3 rows',
      'cprt-solo-tu: 3 paragraphs, 4 steps',
      'cprt-domanda: 1 open question',
      'cprt-cosa-fare: 1 paragraphs',
      'cprt-noi: 3 paragraphs',
      'cprt-faq: 6 wide questions',
      'cprt-avvertenza: 1 paragraphs',
      'links',
      'call',
    ],
    links: [
      '/senza-registratore-di-cassa',
      '/scontrino-elettronico-ristorante',
      '/cassa-ristorante',
      '/gestionale-ristorante',
    ],
    data: ['Article'],
  },
  '/fatturazione-elettronica-ristorante': {
    eyebrow: 'Fatturazione elettronica',
    title: 'Fattura elettronica al ristorante, chiesta al banco e trasmessa da lì',
    button: 'Guarda il resto della piattaforma',
    blocks: ['hero', 'brief', 'open question', ...feature('fatt', [6, 3, 4, 5]), 'call', 'links'],
    links: ['/cassa-ristorante', '/scontrino-elettronico-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/scontrino-elettronico-ristorante': {
    eyebrow: 'Scontrino elettronico',
    title: 'Lo scontrino elettronico del ristorante, spiegato per intero',
    button: 'Guarda il resto della piattaforma',
    blocks: [
      'hero',
      'brief',
      'open question',
      'updated',
      'se-cosa-esce: 2 paragraphs',
      'se-flusso: 4 steps',
      'se-chi-fa-cosa: 1 paragraphs, 6 rows',
      'se-attivazione: 2 paragraphs',
      'se-faq: 6 wide questions',
      'se-avvertenza: 1 paragraphs',
      'links',
      'call',
    ],
    links: [
      '/cassa-ristorante',
      '/senza-registratore-di-cassa',
      '/collegamento-pos-registratore-telematico',
      '/gestionale-ristorante',
    ],
    data: ['SoftwareApplication: 5'],
  },
  '/senza-registratore-di-cassa': {
    eyebrow: 'Senza registratore di cassa',
    title: 'Emettere il documento commerciale senza comprare un registratore di cassa',
    button: 'Prova senza comprare niente',
    blocks: [
      'hero',
      'brief',
      'updated',
      'srdc-perche: 1 paragraphs',
      'srdc-tabella: 2 paragraphs, 8 rows',
      'srdc-nascoste: 4 cards',
      'srdc-quando-no: 1 paragraphs, 1 open question',
      'srdc-faq: 5 wide questions',
      'srdc-avvertenza: 1 paragraphs',
      'links',
      'call',
    ],
    links: [
      '/scontrino-elettronico-ristorante',
      '/cassa-ristorante',
      '/collegamento-pos-registratore-telematico',
      '/gestionale-ristorante',
    ],
    data: ['SoftwareApplication'],
  },
};

/**
 * The first ten outlines give no title, the last five do. An empty `data` states that the page has
 * no published record, as for `/qr-code-ristorante`, which has no section of questions either. The
 * number of features need not equal the number of cards: `/magazzino-ristorante` has 6 cards and 7
 * features. Keep the two apart when changing one of them.
 */
const RESTAURANT_PAGES: Record<string, LandingOutline> = {
  '/gestionale-ristorante': {
    eyebrow: 'Gestionale ristorante',
    button: 'Prova il gestionale',
    blocks: [
      'hero',
      'brief',
      'updated',
      'gr-cosa-e: 2 paragraphs',
      'gr-aree: 6 cards',
      'gr-confronto: 1 paragraphs, 5 rows',
      'gr-cosa-non-fa: 2 paragraphs',
      'gr-faq: 6 wide questions',
      'links',
      'call',
    ],
    links: [
      '/menu-digitale',
      '/prenotazioni-ristorante',
      '/comande-digitali',
      '/monitor-cucina-kds',
      '/magazzino-ristorante',
      '/food-cost-ristorante',
      '/cassa-ristorante',
      '/scontrino-elettronico-ristorante',
      '/senza-registratore-di-cassa',
      '/collegamento-pos-registratore-telematico',
    ],
    data: ['SoftwareApplication: 6'],
  },
  '/gestione-personale-ristorante': {
    eyebrow: 'Ruoli e permessi',
    button: 'Crea gli accessi del tuo staff',
    blocks: closedByLinks('staff', [6, 3, 4, 5]),
    links: ['/app-per-il-personale', '/comande-digitali', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/gestione-sale-e-tavoli': {
    eyebrow: 'Sale e tavoli',
    button: 'Organizza le tue sale',
    blocks: closedByLinks('sale', [6, 3, 4, 5]),
    links: ['/ordini-dal-tavolo', '/prenotazioni-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/importazione-menu-da-foto': {
    eyebrow: 'Importazione AI',
    blocks: [
      'hero',
      'brief',
      'seo-import-how: 4 steps',
      'seo-import-benefits: 4 cards',
      'seo-import-faq: 4 wide questions',
      'links',
      'call',
    ],
    links: ['/qr-code-ristorante', '/menu-digitale'],
    data: ['HowTo', 'FAQPage: 4'],
  },
  '/magazzino-ristorante': {
    eyebrow: 'Magazzino',
    button: 'Attiva il tuo magazzino',
    blocks: closedByCall('magazzino', [6, 3, 4, 5]),
    links: ['/food-cost-ristorante', '/comande-digitali', '/gestionale-ristorante', '/funzioni'],
    data: ['SoftwareApplication: 7', 'FAQPage: 5'],
  },
  '/menu-da-stampare': {
    eyebrow: 'Print Studio',
    button: 'Genera il tuo menu da stampare',
    blocks: closedByLinks('stampa', [6, 3, 4, 5]),
    links: ['/menu-digitale', '/qr-code-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/monitor-cucina-kds': {
    eyebrow: 'Monitor di cucina',
    button: 'Apri il tuo monitor di cucina',
    blocks: closedByCall('kds', [6, 3, 3, 5]),
    links: [
      '/comande-digitali',
      '/ordini-dal-tavolo',
      '/totem-ordinazioni',
      '/asporto-online',
      '/gestionale-ristorante',
      '/funzioni',
    ],
    data: ['SoftwareApplication: 6', 'FAQPage: 5'],
  },
  '/ordini-dal-tavolo': {
    eyebrow: 'Ordini al tavolo',
    blocks: ['hero', 'brief', 'seo-orders-how: 3 steps', 'seo-orders-benefits: 4 cards', 'links', 'call'],
    links: ['/qr-code-ristorante', '/menu-digitale'],
    data: [],
  },
  '/prenotazioni-ristorante': {
    eyebrow: 'Prenotazioni',
    button: 'Attiva le prenotazioni',
    blocks: [
      'hero',
      'brief',
      'seo-booking-how: 4 steps',
      'seo-booking-features: 4 cards',
      'seo-booking-faq: 3 wide questions',
      'links',
      'call',
    ],
    links: ['/sito-web-ristorante', '/menu-digitale', '/gestionale-ristorante', '/comande-digitali'],
    data: ['SoftwareApplication: 5', 'FAQPage: 3'],
  },
  '/programma-fedelta-ristorante': {
    eyebrow: 'Fidelizzazione',
    button: 'Attiva la raccolta punti',
    blocks: closedByLinks('fedelta', [6, 3, 4, 4]),
    links: ['/crm-ristorante', '/recensioni-google-ristorante', '/funzioni'],
    data: ['FAQPage: 4'],
  },
  '/qr-code-ristorante': {
    eyebrow: 'QR code',
    title: 'QR code ristorante: genera e stampa in un click',
    blocks: ['hero', 'brief', 'seo-qr-how: 4 cards', 'seo-qr-steps: 3 steps', 'links', 'call'],
    links: ['/menu-digitale', '/ordini-dal-tavolo', '/importazione-menu-da-foto'],
    data: [],
  },
  '/sito-web-ristorante': {
    eyebrow: 'Sito web',
    title: 'Sito web ristorante: online in pochi minuti con Orvetta',
    blocks: ['hero', 'brief', 'seo-site-includes: 6 cards', 'seo-site-steps: 3 steps', 'links', 'call'],
    links: ['/prenotazioni-ristorante', '/importazione-menu-da-foto', '/menu-digitale'],
    data: [],
  },
  '/recensioni-google-ristorante': {
    eyebrow: 'Recensioni',
    title: 'Recensioni Google: chiederle sul posto, mentre il cliente è ancora seduto',
    button: 'Attiva la richiesta di recensione',
    blocks: closedByLinks('rec', [6, 3, 4, 5]),
    links: ['/cassa-ristorante', '/ordini-dal-tavolo', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/spese-e-documenti': {
    eyebrow: 'Spese e archivio',
    title: 'Spese e documenti: le uscite accanto agli incassi, gli originali al loro posto',
    button: 'Metti in ordine le spese',
    blocks: closedByLinks('spese', [6, 3, 4, 4]),
    links: ['/statistiche-ristorante', '/food-cost-ristorante', '/funzioni'],
    data: ['FAQPage: 4'],
  },
  '/statistiche-ristorante': {
    eyebrow: 'Statistiche',
    title: 'Statistiche del ristorante: cosa rende, cosa gira a vuoto',
    button: 'Guarda i tuoi numeri',
    blocks: closedByLinks('stat', [6, 3, 4, 4]),
    links: ['/food-cost-ristorante', '/comande-digitali', '/funzioni'],
    data: ['FAQPage: 4'],
  },
};

/**
 * The registration with the type of business in its address. `vertical` builds the same address
 * when its `tipo` is `hotel`, so a change here has to be made there as well.
 */
const HOTEL = '/admin/register?tipo=hotel';

/**
 * `city` goes into anchors and links, `name` into the visible texts. For `('firenze', 'Firenze',
 * 2)`, the questions become "hotel-firenze-faq: 2 wide questions", the second link
 * `/per-hotel-firenze`, and the data "SoftwareApplication: 5" and "FAQPage: 2". Only `roma` has 6
 * features. The section on the tourist tax carries no count. The path is not built here, so the
 * key in `HOTEL_PAGES` has to name the same town.
 */
const hotelsInTown = (city: string, name: string, questions: number): LandingOutline => ({
  eyebrow: name,
  button: `Prova il gestionale a ${name}`,
  to: HOTEL,
  blocks: [
    'hero',
    'brief',
    `hotel-${city}-features: 6 cards`,
    `hotel-${city}-tassa-soggiorno`,
    `hotel-${city}-faq: ${questions} wide questions`,
    'links',
    'call',
  ],
  links: ['/gestionale-hotel', `/per-hotel-${city}`, '/software-bb'],
  data: [`SoftwareApplication: ${city === 'roma' ? 6 : 5}`, `FAQPage: ${questions}`],
});

/**
 * The pages built with `closedByLinks` cover a single task, such as the room bill, and set no
 * `to`, so their buttons lead to the plain registration. All others here send the visitor to
 * `HOTEL`. An outline by town needs a `/per-hotel-` page for its second link, which `HOTEL_TOWNS`
 * provides for Firenze, Milano and Roma.
 */
const HOTEL_PAGES: Record<string, LandingOutline> = {
  '/software-gestionale-hotel': {
    eyebrow: 'Software Gestionale Hotel',
    title: 'Software gestionale hotel cloud: zero installazioni, tutto il controllo',
    button: 'Prova il software gestionale hotel',
    to: HOTEL,
    blocks: [
      'hero',
      'brief',
      'software-hotel-features: 6 cards',
      'software-hotel-limiti: 2 cards',
      'software-hotel-faq: 1 wide questions',
      'links',
      'call',
    ],
    links: ['/gestionale-hotel', '/prenotazioni-hotel-online', '/software-bb'],
    data: ['SoftwareApplication: 6', 'FAQPage: 1'],
  },
  '/software-bb': {
    eyebrow: 'Software B&B',
    title: 'Software B&B: gestisci il tuo bed & breakfast senza complicazioni',
    button: 'Prova il software B&B',
    to: HOTEL,
    blocks: ['hero', 'brief', 'bb-features: 6 cards', 'bb-faq: 5 wide questions', 'links', 'call'],
    links: [
      '/gestionale-hotel',
      '/prenotazioni-hotel-online',
      '/check-in-hotel-digitale',
      '/tassa-di-soggiorno',
    ],
    data: ['SoftwareApplication: 6', 'FAQPage: 5'],
  },
  '/gestionale-hotel': {
    eyebrow: 'Gestionale Hotel',
    title: 'Gestionale hotel tutto-in-uno per hotel e B&B italiani',
    button: 'Prova il gestionale hotel',
    to: HOTEL,
    blocks: [
      'hero',
      'brief',
      'hotel-features: 6 cards',
      'hotel-how: 4 cards',
      'hotel-limiti: 3 cards',
      'hotel-faq: 3 wide questions',
      'links',
      'call',
    ],
    links: [
      '/prenotazioni-hotel-online',
      '/software-bb',
      '/check-in-hotel-digitale',
      '/housekeeping-hotel',
      '/conto-camera',
      '/tassa-di-soggiorno',
    ],
    data: ['SoftwareApplication: 6', 'FAQPage: 3'],
  },
  '/gestionale-hotel-firenze': hotelsInTown('firenze', 'Firenze', 2),
  '/gestionale-hotel-milano': hotelsInTown('milano', 'Milano', 3),
  '/gestionale-hotel-roma': hotelsInTown('roma', 'Roma', 3),
  '/check-in-hotel-digitale': {
    eyebrow: 'Check-in Hotel Digitale',
    title: 'Check-in hotel digitale: arrivals board, conto camera e ricevuta PDF',
    button: 'Attiva il check-in digitale',
    to: HOTEL,
    blocks: [
      'hero',
      'brief',
      'checkin-how: 4 steps',
      'checkin-benefits: 6 cards',
      'checkin-faq: 4 wide questions',
      'links',
      'call',
    ],
    links: ['/gestionale-hotel', '/prenotazioni-hotel-online', '/software-bb'],
    data: ['SoftwareApplication: 6', 'FAQPage: 4'],
  },
  '/conto-camera': {
    eyebrow: 'Conto camera',
    title: 'Conto camera: gli addebiti arrivano mentre succedono',
    button: 'Prova il conto camera',
    blocks: closedByLinks('conto', [6, 3, 4, 5]),
    links: ['/tassa-di-soggiorno', '/housekeeping-hotel', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/tassa-di-soggiorno': {
    eyebrow: 'Tassa di soggiorno',
    title: 'Tassa di soggiorno: calcolata per notte, con tetti ed esenzioni',
    button: 'Configura la tua imposta',
    blocks: closedByLinks('tds', [6, 3, 4, 5]),
    links: ['/conto-camera', '/gestionale-hotel', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/prenotazioni-hotel-online': {
    eyebrow: 'Prenotazioni Hotel Online',
    button: 'Attiva il booking engine',
    to: HOTEL,
    blocks: [
      'hero',
      'brief',
      'prenotazioni-hotel-how: 4 steps',
      'prenotazioni-hotel-benefits: 5 cards',
      'prenotazioni-hotel-limiti: 3 cards',
      'prenotazioni-hotel-faq: 3 wide questions',
      'links',
      'call',
    ],
    links: ['/gestionale-hotel', '/check-in-hotel-digitale', '/software-bb'],
    data: ['SoftwareApplication: 5', 'FAQPage: 3'],
  },
  '/housekeeping-hotel': {
    eyebrow: 'Housekeeping',
    button: 'Prova la board delle camere',
    blocks: closedByLinks('hk', [6, 3, 4, 7]),
    links: ['/conto-camera', '/check-in-hotel-digitale', '/funzioni'],
    data: ['FAQPage: 7'],
  },
};

/**
 * The first page ends with the call, the other two with the links, and only the first publishes a
 * `SoftwareApplication`. Its tuple `[5, 3, 4, 2]` means 5 cards, 3 steps, 4 limits and 2 wide
 * questions, which agrees with the 5 features and 2 questions in its data.
 */
const BEACH_PAGES: Record<string, LandingOutline> = {
  '/gestionale-stabilimento-balneare': {
    eyebrow: 'Balneazione',
    button: 'Attiva il modulo spiaggia',
    blocks: closedByCall('lido', [5, 3, 4, 2]),
    links: ['/prenotazione-ombrelloni', '/menu-ombrellone', '/cerca-lidi'],
    data: ['SoftwareApplication: 5', 'FAQPage: 2'],
  },
  '/prenotazione-ombrelloni': {
    eyebrow: 'Prenotazione spiaggia',
    button: 'Disegna la tua spiaggia',
    blocks: closedByLinks('prenomb', [5, 3, 5, 5]),
    links: ['/menu-ombrellone', '/gestionale-stabilimento-balneare', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/menu-ombrellone': {
    eyebrow: 'Ordini dal lettino',
    button: 'Attiva il menu dall’ombrellone',
    blocks: closedByLinks('omb', [6, 3, 4, 7]),
    links: ['/prenotazione-ombrelloni', '/gestionale-stabilimento-balneare', '/funzioni'],
    data: ['FAQPage: 7'],
  },
};

/**
 * The two pages under `/alternative/` use anchors without a prefix, such as `tabella` and `faq`.
 * They can share them because an anchor only has to be unique within its own page.
 * `/cancellazione-account` is for people who already have an account, so its buttons lead there
 * and not to the registration. Some texts have a curly apostrophe and others a straight one. These
 * are different characters in a string comparison, so keep each as it is.
 */
const MENU_AND_APP_PAGES: Record<string, LandingOutline> = {
  '/allergeni-ingredienti-menu': {
    eyebrow: 'Allergeni & ingredienti',
    title: 'Gestione allergeni e ingredienti per il menu del ristorante',
    blocks: [
      'hero',
      'brief',
      'seo-allergens-features: 4 cards',
      'seo-allergens-symbols: 14 allergens',
      'seo-allergens-ai',
      'seo-allergens-faq: 4 wide questions',
      'links',
      'call',
    ],
    links: ['/importazione-menu-da-foto', '/menu-digitale'],
    data: ['SoftwareApplication: 6', 'FAQPage: 4'],
  },
  '/alternative/menu-digitale-gratis': {
    eyebrow: 'Confronto',
    title: 'Menu digitale gratis: quando basta davvero e quando smette di bastare',
    button: 'Prova il menu che si gestisce',
    blocks: [
      'hero',
      'brief',
      'dove-si-ferma: 3 paragraphs',
      'tabella: 6 rows',
      'quando-basta: 1 paragraphs',
      'faq: 4 questions',
      'links',
      'call',
    ],
    links: ['/menu-digitale', '/alternative/ordini-senza-commissione', '/faq'],
    data: ['BreadcrumbList'],
  },
  '/alternative/ordini-senza-commissione': {
    eyebrow: 'Ordini diretti',
    title: "Il tuo canale d'ordine prima, le piattaforme di consegna dopo: non devi scegliere",
    button: "Attiva il tuo canale d'ordine",
    blocks: [
      'hero',
      'brief',
      'ordine-delle-cose: 3 paragraphs',
      'tabella: 7 rows',
      'cosa-non-facciamo: 3 paragraphs',
      'nel-frattempo: 3 steps',
      'faq: 6 questions',
      'links',
      'call',
    ],
    links: ['/ordini-dal-tavolo', '/prenotazioni-ristorante', '/alternative/menu-digitale-gratis', '/faq'],
    data: ['BreadcrumbList'],
  },
  '/app-per-il-personale': {
    eyebrow: 'App del personale',
    title: 'L’app per chi lavora in sala, in cucina e in magazzino',
    button: 'Scarica l’app dal pannello',
    blocks: closedByLinks('app', [6, 3, 4, 5]),
    links: ['/gestione-personale-ristorante', '/monitor-cucina-kds', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/cancellazione-account': {
    eyebrow: 'Il tuo account',
    title: 'Come cancellare il tuo account Orvetta',
    button: 'Vai al tuo account',
    to: '/cliente/account',
    blocks: [
      'hero',
      'brief',
      'cancellazione-percorso: 1 paragraphs, 3 steps',
      'cancellazione-cosa-resta: 6 cards',
      'cancellazione-faq: 7 questions',
      'call',
      'links',
    ],
    links: ['/privacy', '/terms', '/cookie-policy'],
    data: ['FAQPage: 7'],
  },
  '/menu-multilingua': {
    eyebrow: 'Menu multilingua',
    button: 'Traduci il tuo menu',
    blocks: closedByLinks('lingue', [6, 3, 4, 5]),
    links: ['/menu-digitale', '/sito-web-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
};

/**
 * Returns a pair of path and outline, ready for `Object.fromEntries`. For `('roma', 'Roma')`, the
 * path is `/menu-digitale-roma`, the section "seo-local-roma: 6 cards" and the eyebrow "Roma".
 * These pages have no brief after the hero, and no published records.
 */
const menuInTown = (city: string, name: string): [string, LandingOutline] => [
  `/menu-digitale-${city}`,
  {
    eyebrow: name,
    title: `Menu digitale ${city}: crea il tuo locale digitale`,
    blocks: ['hero', `seo-local-${city}: 6 cards`, 'links', 'call'],
    links: ['/menu-digitale'],
    data: [],
  },
];

/**
 * The input of `vertical`, for the pages addressed to one type of business. Fields that `vertical`
 * doesn't take out by name are copied into the outline unchanged.
 */
interface Vertical {
  path: string;
  /**
   * The value of `tipo` in the registration address. It can differ from the word in the path:
   * `/per-pizzerie` registers a `pizzeria`.
   */
  tipo: string;
  eyebrow: string;
  title: string;
  /** What the anchors begin with. */
  anchor: string;
  cards: number;
  /**
   * Only sets the count in the section of questions. A `FAQPage` record has to be listed in `data`
   * separately.
   */
  questions: number;
  links: string[];
  data: string[];
}

/**
 * Takes out the fields that only serve to build something, so that `row` holds just `eyebrow`,
 * `title`, `links` and `data`. A field added to `Vertical` would pass through `row` into the
 * outline, and the compiler doesn't report surplus fields that come from a spread. With the anchor
 * `bar`, 3 cards and 3 questions, the blocks are hero, "bar-benefits: 3 cards", "bar-faq: 3 wide
 * questions", links and call.
 */
const vertical = ({ path, tipo, anchor, cards, questions, ...row }: Vertical): [string, LandingOutline] => [
  path,
  {
    ...row,
    to: `/admin/register?tipo=${tipo}`,
    blocks: [
      'hero',
      `${anchor}-benefits: ${cards} cards`,
      `${anchor}-faq: ${questions} wide questions`,
      'links',
      'call',
    ],
  },
];

/**
 * The columns are the plural for the path, the `tipo`, the eyebrow, the title, then cards,
 * questions and features, and last the links. The three numbers are easy to mix up: `3, 2, 3` for
 * pizzerias means 3 cards, 2 questions and 3 features. `as const` makes each row a tuple. Without
 * it, the columns would lose their own types when `verticalPages` takes a row apart.
 */
const VERTICALS = [
  [
    'bar',
    'bar',
    'Per bar',
    'Orvetta per Bar',
    3,
    3,
    4,
    ['/menu-digitale', '/qr-code-ristorante', '/sito-web-ristorante'],
  ],
  [
    'hotel',
    'hotel',
    'Per hotel e B&B',
    'Il gestionale pensato per il tuo hotel o B&B',
    5,
    5,
    5,
    ['/gestionale-hotel', '/prenotazioni-hotel-online', '/software-bb'],
  ],
  [
    'pizzerie',
    'pizzeria',
    'Per pizzerie',
    'Orvetta per Pizzerie',
    3,
    2,
    3,
    ['/menu-digitale', '/qr-code-ristorante', '/ordini-dal-tavolo'],
  ],
  [
    'ristoranti',
    'ristorante',
    'Per ristoranti',
    'Orvetta per Ristoranti',
    3,
    3,
    6,
    ['/menu-digitale', '/sito-web-ristorante', '/prenotazioni-ristorante'],
  ],
  [
    'sushi',
    'sushi',
    'Per sushi e AYCE',
    'Orvetta per Sushi e AYCE',
    3,
    3,
    5,
    ['/menu-digitale', '/ordini-dal-tavolo', '/per-ristoranti'],
  ],
  [
    'trattorie',
    'trattoria',
    'Per trattorie',
    'Orvetta per Trattorie',
    3,
    3,
    4,
    ['/menu-digitale', '/prenotazioni-ristorante', '/ordini-dal-tavolo'],
  ],
] as const;

/**
 * The anchors begin with the `tipo`, not with the plural: `/per-pizzerie` holds
 * "pizzeria-benefits: 3 cards" and "pizzeria-faq: 2 wide questions". The links are copied because
 * the rows are read-only and an outline wants a plain array.
 */
const verticalPages = VERTICALS.map(([plural, tipo, eyebrow, title, cards, questions, features, links]) =>
  vertical({
    path: `/per-${plural}`,
    tipo,
    eyebrow,
    title,
    anchor: tipo,
    cards,
    questions,
    links: [...links],
    data: [`SoftwareApplication: ${features}`, `FAQPage: ${questions}`],
  }),
);

/**
 * The key goes into paths and anchors, the value is the name that visitors read. A town added here
 * yields seven outlines: one for the digital menu and one for each of the six rows of `IN_TOWN`,
 * since `HOTEL_TOWNS` includes these towns.
 */
const MENU_TOWNS = { roma: 'Roma', milano: 'Milano', napoli: 'Napoli' };
/**
 * Hotels have pages in six towns, the other businesses in three. A town added only here yields a
 * single `/per-hotel-` outline. The `/gestionale-hotel-` pages are listed by hand in
 * `HOTEL_PAGES`.
 */
const HOTEL_TOWNS = { ...MENU_TOWNS, firenze: 'Firenze', venezia: 'Venezia', rimini: 'Rimini' };

/**
 * The columns are the plural, the `tipo`, the start of the anchors, then questions and features,
 * and last the links. Unlike in `VERTICALS`, there is no column for cards, so the first number
 * counts questions. The third column differs from the second only for sushi, whose anchors begin
 * with `sushi-ayce`.
 */
const IN_TOWN = [
  ['bar', 'bar', 'bar', 3, 4, ['/per-bar', '/sito-web-ristorante', '/qr-code-ristorante']],
  ['hotel', 'hotel', 'hotel', 1, 6, ['/gestionale-hotel', '/prenotazioni-hotel-online', '/software-bb']],
  ['pizzerie', 'pizzeria', 'pizzeria', 2, 3, ['/per-pizzerie', '/ordini-dal-tavolo', '/qr-code-ristorante']],
  [
    'ristoranti',
    'ristorante',
    'ristorante',
    3,
    4,
    ['/per-ristoranti', '/sito-web-ristorante', '/prenotazioni-ristorante'],
  ],
  ['sushi', 'sushi', 'sushi-ayce', 3, 4, ['/per-sushi', '/prenotazioni-ristorante', '/ordini-dal-tavolo']],
  [
    'trattorie',
    'trattoria',
    'trattoria',
    3,
    4,
    ['/per-trattorie', '/prenotazioni-ristorante', '/ordini-dal-tavolo'],
  ],
] as const;

/**
 * Combines each business with its towns: five businesses in 3 towns and hotels in 6 make 21
 * outlines. `flatMap` removes only the level of the businesses, so the pairs of path and outline
 * stay whole. For sushi in Roma, the path is `/per-sushi-roma`, the title "Orvetta per Sushi a
 * Roma" and the first section "sushi-ayce-roma-benefits: 3 cards". The pages have questions, but
 * `data` lists no `FAQPage` for them, unlike in `verticalPages`.
 */
const verticalTownPages = IN_TOWN.flatMap(([plural, tipo, key, questions, features, links]) =>
  Object.entries(plural === 'hotel' ? HOTEL_TOWNS : MENU_TOWNS).map(([city, name]) =>
    vertical({
      path: `/per-${plural}-${city}`,
      tipo,
      eyebrow: `Per ${plural} a ${name}`,
      title: `Orvetta per ${plural.charAt(0).toUpperCase()}${plural.slice(1)} a ${name}`,
      anchor: `${key}-${city}`,
      cards: 3,
      questions,
      links: [...links],
      data: [`SoftwareApplication: ${features}`],
    }),
  ),
);

/**
 * Looks up an outline by the path of its page. The generated part adds 3 + 6 + 21 = 30 outlines to
 * those written by hand. A path must occur in only one of the groups, because a later spread
 * silently replaces an earlier entry, and the generated pages come last. A path that isn't listed
 * gives undefined at run time. Links may lead to such paths, for example `/menu-digitale` or
 * `/privacy`.
 */
export const LANDING_OUTLINES: Record<string, LandingOutline> = {
  ...SERVICE_PAGES,
  ...TAX_PAGES,
  ...RESTAURANT_PAGES,
  ...HOTEL_PAGES,
  ...BEACH_PAGES,
  ...MENU_AND_APP_PAGES,
  ...Object.fromEntries([
    ...Object.entries(MENU_TOWNS).map(([city, name]) => menuInTown(city, name)),
    ...verticalPages,
    ...verticalTownPages,
  ]),
};
