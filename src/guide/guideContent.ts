/*
 * Joins the article lists of the separate modules into one guide, arranges them in groups and
 * resolves both for one reader. Groups name articles only by ID, and `guideAreas` later joins the
 * two. Conditional texts are marked when the module loads and stay marked in both constants until
 * `guideFor` runs, so display code should take its texts from there. For example, the payments
 * group begins with "In arrivo: la procedura guidata" before payments open and with "La procedura
 * guidata" afterwards. `guideFor` copies each object, so the shared constants stay unchanged for
 * the next reader. It doesn't resolve titles, so marks there would remain visible.
 */
import { bookingArticles } from './articles/booking';
import { catalogueArticles } from './articles/catalogue';
import { growthArticles } from './articles/growth';
import { hotelAndBeachArticles } from './articles/hotelAndBeach';
import { menuArticles } from './articles/menu';
import { overviewArticles } from './articles/overview';
import { paymentModeArticles } from './articles/paymentModes';
import { paymentArticles } from './articles/payments';
import { serviceArticles } from './articles/service';
import { settingsArticles } from './articles/settingsArticles';
import { sitePageArticles } from './articles/sitePages';
import { sitePlaceArticles } from './articles/sitePlaces';
import { visibilityArticles } from './articles/visibility';
import type { GuideArticle, GuideGroup } from './guideModel';
import { beforePayments, beforeRanking, textFor, withPayments, type GuideReader } from './conditionalTexts';

/** The guide's content. It is part of the app, in a bundle of its own, so it works without the server. */

export const GUIDE_GROUPS: readonly GuideGroup[] = [
  {
    id: 'gruppo-panoramica',
    title: 'Panoramica',
    subtitle: 'Cosa vedi quando entri: i numeri, i collegamenti rapidi e lo stato del locale.',
    articleIds: ['dashboard', 'statistiche'],
  },
  {
    id: 'gruppo-profilo',
    title: 'Profilo e ristorante',
    subtitle: 'Chi è il tuo locale, come lavora e come lo trovano su Google.',
    articleIds: ['profilo', 'impostazioni', 'seo'],
  },
  {
    id: 'gruppo-menu',
    title: 'Crea il tuo menu',
    subtitle:
      "In quest'ordine: la struttura, i piatti con le loro opzioni, la composizione dei menù; poi l'importazione veloce e le ricette interne.",
    variant: 'categories',
    articleIds: ['categorie', 'listino', 'opzioni-piatti', 'aliquote-iva', 'menu', 'migrazione', 'ricette'],
  },
  {
    id: 'gruppo-sito',
    title: 'Crea il tuo sito',
    subtitle:
      "Prima l'aspetto, poi le pagine: Home, Chi siamo, Menu, Prenotazioni, Contatti, e per hotel e lidi Camere e Balneazione. Infine le lingue del menu.",
    variant: 'created',
    articleIds: [
      'sito-tema',
      'sito-home-page',
      'sito-about-page',
      'sito-menu-page',
      'sito-reservations-page',
      'sito-contacts-page',
      'sito-rooms-page',
      'sito-beach-page',
      'sito-lingue',
    ],
  },
  {
    id: 'gruppo-locale',
    title: 'Struttura del locale',
    subtitle: "Chi ci lavora, dove siedono gli ospiti, cosa c'è in dispensa.",
    articleIds: ['tavoli', 'team', 'magazzino', 'spese'],
  },
  {
    id: 'gruppo-servizio',
    title: 'Servizio in sala e cassa',
    subtitle: `Il lavoro di ogni giorno: prenotare, ordinare, incassare, chiedere una recensione.${beforePayments(" L'incasso online è in arrivo.")}`,
    variant: 'created',
    articleIds: ['prenotazioni', 'ordini', 'cassa', 'recensioni'],
  },
  {
    id: 'gruppo-pagamenti',
    title: 'Pagamenti, scontrino e fattura',
    subtitle: `${beforePayments('In arrivo: la')}${withPayments('La')} procedura guidata, il pagamento al tavolo, Stripe, scontrino e fattura. Qui trovi anche il conto diviso, l'all you can eat e il kiosk.`,
    variant: 'categories',
    articleIds: [
      'pagamenti-wizard',
      'pagamento-tavolo',
      'stripe',
      'scontrino',
      'scontrino-incarico',
      'fattura',
      'romana',
      'pagamento-ayce',
      'kiosk',
    ],
  },
  {
    id: 'gruppo-hotel',
    title: 'Gestione hotel',
    subtitle:
      'Camere e tipologie, la giornata dei soggiorni dal check-in al check-out, le pulizie e la pagina fiscale.',
    variant: 'created',
    articleIds: ['hotel-camere', 'hotel-soggiorni', 'hotel-pulizie', 'hotel-fiscale'],
  },
  {
    id: 'gruppo-lido',
    title: 'Gestione lido',
    subtitle: `Gli ombrelloni, la disposizione della spiaggia, le prenotazioni${withPayments(' e la caparra.')}${beforePayments('. La caparra è in arrivo.')}`,
    variant: 'created',
    articleIds: ['lido-ombrelloni', 'lido-prenotazioni'],
  },
  {
    id: 'gruppo-marketing',
    title: 'Marketing ed eventi',
    subtitle: 'Farti vedere, farti scegliere e far tornare chi è già stato da te.',
    articleIds: ['eventi', 'crm', 'loyalty', 'forum'],
  },
  {
    id: 'gruppo-strumenti',
    title: 'Strumenti avanzati',
    subtitle: 'Intelligenza artificiale, documenti e grafica da stampare: per quando le basi ci sono.',
    variant: 'categories',
    articleIds: ['ai', 'csv', 'print-studio'],
  },
  {
    id: 'gruppo-account',
    title: 'Account e sicurezza',
    subtitle: `La configurazione iniziale, la classifica con il suo credito${beforeRanking(' (in arrivo)')}, gli accessi e la privacy.`,
    articleIds: ['onboarding', 'classifica', 'registrazione', 'sicurezza'],
  },
];

/**
 * The order here doesn't decide the order within a group, which follows `articleIds`. It does
 * matter to a search by anchor, where `findArticle` returns the first match. A new article needs
 * its ID in a group as well, otherwise `guideAreas` leaves it out without an error. IDs must be
 * unique: with two equal ones, the map in `guideAreas` would keep only the later article. They
 * also take precedence over the server's, since `mergeGuideArticles` skips an added article whose
 * ID is already used here.
 */
export const GUIDE_ARTICLES: readonly GuideArticle[] = [
  ...overviewArticles,
  ...catalogueArticles,
  ...menuArticles,
  ...serviceArticles,
  ...paymentArticles,
  ...paymentModeArticles,
  ...bookingArticles,
  ...sitePageArticles,
  ...sitePlaceArticles,
  ...settingsArticles,
  ...visibilityArticles,
  ...growthArticles,
  ...hotelAndBeachArticles,
];

/** Returns the groups and articles with the texts that apply to this reader. */
export const guideFor = (reader: GuideReader) => ({
  groups: GUIDE_GROUPS.map((group) => ({ ...group, subtitle: textFor(reader, group.subtitle) })),
  articles: GUIDE_ARTICLES.map((article) => ({
    ...article,
    subtitle: textFor(reader, article.subtitle),
    contentHtml: textFor(reader, article.contentHtml),
  })),
});
