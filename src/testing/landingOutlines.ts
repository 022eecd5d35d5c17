/** What each landing page must hold, in the order in which it stands there. */
export interface LandingOutline {
  eyebrow?: string;
  title?: string;
  /** The label of the first button, where it is not the usual one. */
  button?: string;
  /** Where both buttons lead, if not to the plain registration. */
  to?: string;
  /**
   * "hero", "brief", "updated", "links", "call", and each section by its anchor and what it holds, such as
   * "kds-cosa: 6 cards". Questions at full width are "5 wide questions".
   */
  blocks: string[];
  /** Where the related links lead. */
  links: string[];
  /** The published records; of the features and questions also how many. */
  data: string[];
}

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

const RESTAURANT_PAGES: Record<string, LandingOutline> = {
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
  '/conto-alla-romana': {
    eyebrow: 'Conto diviso',
    title: 'Conto alla romana: si divide da solo, anche quando non torna',
    button: 'Prova il conto diviso',
    blocks: closedByLinks('romana', [6, 3, 4, 5]),
    links: ['/ordini-dal-tavolo', '/cassa-ristorante', '/funzioni'],
    data: ['FAQPage: 5'],
  },
  '/magazzino-ristorante': {
    eyebrow: 'Magazzino',
    button: 'Attiva il tuo magazzino',
    blocks: closedByCall('magazzino', [6, 3, 4, 5]),
    links: ['/food-cost-ristorante', '/comande-digitali', '/gestionale-ristorante', '/funzioni'],
    data: ['SoftwareApplication: 7', 'FAQPage: 5'],
  },
};

const VENUE_KIND_PAGES: Record<string, LandingOutline> = {};

export const LANDING_OUTLINES = { ...RESTAURANT_PAGES, ...VENUE_KIND_PAGES };
