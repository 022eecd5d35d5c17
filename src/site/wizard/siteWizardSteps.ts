import { CONTACTS_PAGE } from '../contacts/contactsContent';
import { mergeContentJson, type ContentFormat } from '../editor/contentModel';
import type { AiSectionFlag } from '../editor/siteAiModel';
import { MENU_PAGE } from '../menu-page/menuPageContent';
import { ABOUT_PAGE } from '../pages/aboutContent';
import { HOME_PAGE } from '../pages/homeContent';

/** The steps in which the AI writes the whole site, with their titles and instructions. */

export const SITE_AI_WIZARD_STEPS = [
  { key: 'welcome', title: 'Benvenuto', hint: 'Come funziona la sessione guidata.' },
  {
    key: 'home',
    title: 'Home page',
    hint: 'Hero, benvenuto, intro, card valori, qualità, eleganza e chiusura.',
  },
  { key: 'about', title: 'Chi siamo', hint: 'Blocco storia, valori, team e chiusura.' },
  {
    key: 'menu',
    title: 'Pagina Menu del sito (grafica)',
    hint: 'Solo aspetto pagina: chiusura in fondo, stile lista menu, effetto e durata slideshow (senza foto).',
  },
  {
    key: 'contacts',
    title: 'Contatti',
    hint: 'Hero, testo introduttivo e chiusura. La mappa resta quella che configuri nella pagina Contatti.',
  },
  {
    key: 'reservations',
    title: 'Prenotazioni — hero',
    hint: 'Titolo e sottotitolo in cima alla pagina prenotazioni.',
  },
  { key: 'done', title: 'Fatto', hint: 'Riepilogo e anteprima.' },
] as const;

export type SiteWizardStep = (typeof SITE_AI_WIZARD_STEPS)[number]['key'];
export type WritingStep = Exclude<SiteWizardStep, 'welcome' | 'done'>;

/** The instructions that the AI gets before the owner's message. */
export const SITE_AI_WIZARD_PREFIXES: Record<WritingStep, string> = {
  home: 'Obiettivo: bozza completa della home pubblica del ristorante, tutte le sezioni testuali coerenti tra loro.\n\nIndicazioni del ristoratore:\n',
  about:
    'Genera tutte le sezioni testuali della pagina Chi siamo (blocchi A, B, C e chiusura), coerenti con il locale.\n\n',
  menu: 'Genera in modo coerente: testi della chiusura in fondo pagina; colori e dimensioni testo lista menu (campi menu*); effetto slideshow (fade|slide) e durata (ms).\n\n',
  contacts:
    'Genera hero, testo introduttivo (orari, come raggiungerci) e chiusura della pagina Contatti.\n\n',
  reservations: 'Genera titolo, sottotitolo e colore sfondo hero della pagina prenotazioni.\n\n',
};

type Content = Record<string, unknown>;

/** The content of the booking page is only its hero. All other fields are passed through. */
const BOOKING_PAGE: ContentFormat<Content> = {
  pageLabel: 'prenotazioni',
  defaults: {},
  parse: mergeContentJson,
};

const asContent = (format: unknown) => format as ContentFormat<Content>;

interface PageWriter {
  format: ContentFormat<Content>;
  sections: readonly AiSectionFlag[];
  /** The page's name in the summary. */
  label: string;
  /** The content that is replaced on the site as soon as the AI has answered. */
  replaces: string;
  /** The error message for an empty message. */
  ask: string;
}

/** Returns the sections whose texts the AI writes. A slideshow needs photos, which the AI doesn't make. */
export const writtenSections = (step: WritingStep) =>
  PAGE_WRITERS[step].sections.filter(
    (flag) => flag !== 'sectionSlideshow' && flag !== 'sectionMenuAppearance',
  );

/** Shown above the button that replaces the texts. */
export function replacingNote(step: WritingStep, isFirst: boolean): string {
  const appearing =
    isFirst && writtenSections(step).length > 0
      ? " Una sezione nascosta che l'AI riscrive può comparire."
      : '';
  return `Sostituisce subito sul sito ${PAGE_WRITERS[step].replaces}.${appearing} Le immagini restano.`;
}

const ASK = 'Scrivi indicazioni per questa sezione.';

export const PAGE_WRITERS: Record<WritingStep, PageWriter> = {
  home: {
    format: asContent(HOME_PAGE),
    sections: [
      'sectionWelcome',
      'sectionIntro',
      'sectionCards',
      'sectionQuality',
      'sectionElegance',
      'sectionClosing',
    ],
    label: 'Home page',
    replaces: 'i testi della home: hero, benvenuto, introduzione, card, qualità, eleganza e chiusura',
    ask: 'Scrivi come vuoi presentare il locale (tipo cucina, tono, cosa mettere in evidenza).',
  },
  about: {
    format: asContent(ABOUT_PAGE),
    sections: ['sectionA', 'sectionB', 'sectionC', 'sectionClosing'],
    label: 'Chi siamo',
    replaces: 'i testi di «Chi siamo»: hero, storia, valori, team e chiusura',
    ask: ASK,
  },
  menu: {
    format: asContent(MENU_PAGE),
    sections: ['sectionClosing', 'sectionMenuAppearance', 'sectionSlideshow'],
    label: 'Pagina menu',
    replaces: 'i testi della chiusura, i colori della lista e il ritmo delle foto',
    ask: ASK,
  },
  contacts: {
    format: asContent(CONTACTS_PAGE),
    sections: ['sectionIntro', 'sectionClosing'],
    label: 'Contatti',
    replaces: 'i testi di «Contatti»: hero, introduzione e chiusura',
    ask: ASK,
  },
  reservations: {
    format: BOOKING_PAGE,
    sections: [],
    label: 'Prenotazioni — hero',
    replaces: 'titolo, sottotitolo e colore in cima alla pagina prenotazioni',
    ask: ASK,
  },
};
