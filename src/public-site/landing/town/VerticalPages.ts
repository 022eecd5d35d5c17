/*
 * Creates the general landing pages, one for each kind of venue, without a town. The local `page`
 * function turns a short description into the full record that `landingPage` takes, adding the
 * sections, registration link and structured data that these pages have in common. Benefits,
 * questions and features come from the shared copy in `verticals`; the headline texts and links
 * are given here. The pages are built when the module loads, so `page` and the link constants have
 * to be defined before the first export that uses them.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS } from '../landingRecord';
import { softwareApplication } from '../../seo/structuredData';
import {
  asLink,
  BAR,
  HOTEL,
  PIZZERIA,
  registrationOf,
  RISTORANTE,
  SUSHI,
  TRATTORIA,
  type RelatedLink,
  type VerticalCopy,
} from './verticals';

/**
 * Holds what differs between the general pages; whatever is the same for all of them is written
 * once in `page`.
 */
interface VerticalPage {
  path: string;
  /**
   * Supplies the benefits, questions, features, described sources and the venue type for
   * registration.
   */
  copy: VerticalCopy;
  eyebrow: string;
  /**
   * Also becomes the name in the structured data unless `software.name` is given.
   */
  title: string;
  lead: string;
  /** The start of all anchors on the page. */
  anchor: string;
  /**
   * Falls back to "Perché sceglierci" when left out. The fallback uses `??`, so an empty string
   * would be kept as the title.
   */
  benefitsTitle?: string;
  /** Three links. `connector` is the word before the last one. */
  related: [RelatedLink, RelatedLink, connector: string, RelatedLink];
  closing: string;
  /**
   * `description` is required because it has no fallback, whereas a missing `name` is filled from
   * `title`.
   */
  software: { name?: string; description: string };
}

/**
 * Fields used under their own name are destructured, and the rest stay in `texts`. The related
 * sentence has a fixed frame, "Scopri anche il … , … e …", so the first label must suit the
 * article "il", and the connector supplies the article for the last one. For bars it ends with "e
 * il [sito web per locali](/sito-web-ristorante)." In the structured data, `name: title` stands
 * before the spread so that `software` can override it, and `featureList` stands after it so that
 * the shared copy decides.
 */
const page = ({ path, copy, anchor, title, related, software, ...texts }: VerticalPage) =>
  landingPage({
    path,
    describes: copy.describes,
    hero: { eyebrow: texts.eyebrow, title, lead: texts.lead },
    ctaTo: registrationOf(copy),
    sections: [
      {
        id: `${anchor}-benefits`,
        title: texts.benefitsTitle ?? 'Perché sceglierci',
        cards: copy.benefits,
      },
      { id: `${anchor}-faq`, title: 'Domande frequenti', titleLeft: true, questions: copy.faq },
    ],
    related: `Scopri anche il ${asLink(related[0])}, ${asLink(related[1])} e ${related[2]} ${asLink(related[3])}.`,
    closing: { title: texts.closing },
    structuredData: {
      graph: [softwareApplication({ name: title, ...software, featureList: copy.featureList }), QUESTIONS],
    },
  });

/**
 * Lower-case labels, since they land in the middle of a sentence. Used first in `related`, this
 * one reads "il menu digitale per ristoranti".
 */
const MENU = { to: '/menu-digitale', label: 'menu digitale per ristoranti' };
const QR = { to: '/qr-code-ristorante', label: 'QR code personalizzato' };
const TABLE_ORDERS = { to: '/ordini-dal-tavolo', label: 'ordini al tavolo' };
const BOOKINGS = { to: '/prenotazioni-ristorante', label: 'prenotazioni online' };

/**
 * `anchor` gives the section ids `bar-benefits` and `bar-faq`, and the registration link becomes
 * `/admin/register?tipo=bar`.
 */
export const ForBarPage = page({
  path: '/per-bar',
  copy: BAR,
  eyebrow: 'Per bar',
  title: 'Orvetta per Bar',
  lead: 'Il menu digitale con QR code, gli ordini al banco senza confusione e le statistiche sui prodotti che vendi di più.',
  anchor: 'bar',
  related: [MENU, QR, 'il', { to: '/sito-web-ristorante', label: 'sito web per locali' }],
  closing: 'Inizia oggi con il menu digitale per il tuo bar',
  software: {
    description:
      'Menu digitale per bar con QR code, ordini al banco, menu per eventi e analisi delle vendite.',
  },
});

/**
 * The only page here with its own `software.name`: its title is a sentence about the product,
 * which would otherwise become the application's name. It uses the longer `HOTEL` copy, not the
 * one for towns.
 */
export const ForHotelPage = page({
  path: '/per-hotel',
  copy: HOTEL,
  eyebrow: 'Per hotel e B&B',
  title: 'Il gestionale pensato per il tuo hotel o B&B',
  lead: 'Check-in digitale, housekeeping su una board kanban, conto camera e un booking engine senza commissioni OTA. Tutto in una piattaforma.',
  anchor: 'hotel',
  benefitsTitle: 'Tutto quello che ti serve, senza tool separati',
  related: [
    { to: '/gestionale-hotel', label: 'gestionale hotel' },
    { to: '/prenotazioni-hotel-online', label: 'prenotazioni hotel online' },
    'il',
    { to: '/software-bb', label: 'software per B&B' },
  ],
  closing: 'Inizia oggi con il gestionale per il tuo hotel',
  software: {
    name: 'Orvetta — Gestionale Hotel',
    description:
      'Gestionale per hotel e B&B con check-in digitale, housekeeping, conto camera e booking engine.',
  },
});

/**
 * The connector is "gli" because the last label, "ordini al tavolo", is a masculine plural that
 * starts with a vowel.
 */
export const ForPizzeriaPage = page({
  path: '/per-pizzerie',
  copy: PIZZERIA,
  eyebrow: 'Per pizzerie',
  title: 'Orvetta per Pizzerie',
  lead: 'Si ordina dal tavolo con il QR, i prezzi si aggiornano in tempo reale e nessuno aspetta il cameriere per la pizza dopo.',
  anchor: 'pizzeria',
  related: [MENU, QR, 'gli', TABLE_ORDERS],
  closing: 'Inizia oggi con il menu digitale per la tua pizzeria',
  software: {
    description: 'Menu digitale per pizzerie con ordini al tavolo, prezzi in tempo reale e statistiche.',
  },
});

/**
 * Passes the complete `RISTORANTE` feature list of six entries to the structured data, while the
 * town pages for restaurants take the first four.
 */
export const ForRistorantePage = page({
  path: '/per-ristoranti',
  copy: RISTORANTE,
  eyebrow: 'Per ristoranti',
  title: 'Orvetta per Ristoranti',
  lead: "Un'esperienza digitale curata, con menu interattivo, ordini al tavolo e analisi avanzate, per far crescere il fatturato.",
  anchor: 'ristorante',
  related: [
    { to: '/menu-digitale', label: 'menu digitale con QR code' },
    { to: '/sito-web-ristorante', label: 'sito web per ristoranti' },
    'le',
    BOOKINGS,
  ],
  closing: 'Inizia oggi con la piattaforma completa per il tuo ristorante',
  software: {
    description: 'La piattaforma per ristoranti con menu interattivo, prenotazioni e analisi delle vendite.',
  },
});

/**
 * The figure of 133 languages in the lead also appears in a benefit and a feature of `SUSHI`, so
 * the three must be updated together.
 */
export const ForSushiPage = page({
  path: '/per-sushi',
  copy: SUSHI,
  eyebrow: 'Per sushi e AYCE',
  title: 'Orvetta per Sushi e AYCE',
  lead: "Governi i giri dell'all you can eat, segui i consumi di ogni tavolo e traduci il menu in 133 lingue con l'AI.",
  anchor: 'sushi',
  related: [
    MENU,
    { to: '/ordini-dal-tavolo', label: 'ordini al tavolo con QR' },
    'il',
    { to: '/per-ristoranti', label: 'menu per ristoranti generici' },
  ],
  closing: 'Inizia oggi con il menu digitale per il tuo sushi',
  software: {
    description: "Menu digitale per sushi e all you can eat con limiti d'ordine e consumi per tavolo.",
  },
});

/**
 * Its `BOOKINGS` link sits in the second position, which has no article, so the plural label needs
 * no connector there.
 */
export const ForTratteriaPage = page({
  path: '/per-trattorie',
  copy: TRATTORIA,
  eyebrow: 'Per trattorie',
  title: 'Orvetta per Trattorie',
  lead: 'La tradizione va online con un menu digitale elegante e le prenotazioni dal sito. E il telefono squilla meno durante il servizio.',
  anchor: 'trattoria',
  related: [{ to: '/menu-digitale', label: 'menu digitale completo' }, BOOKINGS, 'gli', TABLE_ORDERS],
  closing: 'Inizia oggi con il menu digitale per la tua trattoria',
  software: {
    description: 'Menu digitale per trattorie con prenotazioni online e gestione dei tavoli.',
  },
});
