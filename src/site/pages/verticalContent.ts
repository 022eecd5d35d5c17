/*
 * Describes the content of the pages for rooms, beach and takeaway, which share one type, one
 * parser and one list of sections. Each variant's sample texts are laid over common base defaults,
 * and verticalPage joins them with the parser into an entry of VERTICAL_PAGE_VARIANTS. The title,
 * field count and summary of a section are looked up by its name.
 */
import {
  mergeContentJson,
  summarizeClosing,
  summarizeHero,
  summarizeOptional,
  type ClosingContent,
  type HeroButtons,
  type HeroContent,
  type PageKind,
  type SectionMeta,
} from '../editor/contentModel';

/** The pages for rooms, beach and takeaway. They only differ in their sample texts. */

export type VerticalVariant = 'rooms' | 'beach' | 'takeaway';

/**
 * The info block has a text but no title, which is why its summary is made from the text.
 */
export interface VerticalPageContent extends HeroContent, HeroButtons, ClosingContent {
  introEnabled: boolean;
  introTitle: string;
  introText: string;
  infoEnabled: boolean;
  infoText: string;
}

/**
 * Not a page by itself: the empty hero, introduction and closing texts are filled by each variant
 * below. Colours, the overlay and most button links are set once here.
 */
const VERTICAL_PAGE_BASE_DEFAULTS: VerticalPageContent = {
  heroTitle: '',
  heroSubtitle: '',
  heroImageUrl: '',
  heroBgColor: '#1a1a1a',
  heroCta1Text: 'Prenota',
  heroCta1Link: 'prenotazioni',
  heroCta2Text: '',
  heroCta2Link: 'menu',
  introEnabled: true,
  introTitle: '',
  introText: '',
  infoEnabled: false,
  infoText: '',
  closingEnabled: true,
  closingImageUrl: '',
  closingOverlay: 'rgba(0,0,0,0.55)',
  closingTitle: '',
  closingText: '',
  closingCta1Text: 'Prenota ora',
  closingCta1Link: 'prenotazioni',
  closingCta2Text: 'Contattaci',
  closingCta2Link: 'contatti',
};

/**
 * Keeps the info block off and empty, as in the base. These are also the defaults for an unknown
 * variant.
 */
const ROOMS_PAGE_DEFAULTS: VerticalPageContent = {
  ...VERTICAL_PAGE_BASE_DEFAULTS,
  heroTitle: 'Le nostre camere',
  heroSubtitle: 'Comfort e ospitalità per il tuo soggiorno',
  introTitle: 'Le nostre camere',
  introText: 'Ogni camera è pensata per farti sentire a casa.',
  closingTitle: 'Prenota il tuo soggiorno',
  closingText: 'Contattaci per verificare la disponibilità e prenotare la tua camera.',
};

const BEACH_PAGE_DEFAULTS: VerticalPageContent = {
  ...VERTICAL_PAGE_BASE_DEFAULTS,
  heroTitle: 'Balneazione',
  heroSubtitle: 'Ombrelloni, lettini e servizio spiaggia',
  introTitle: 'Il nostro stabilimento',
  introText: 'Rilassati in spiaggia con tutti i comfort.',
  infoEnabled: true,
  infoText:
    'Ombrelloni, lettini e servizio spiaggia. Per disponibilità e prenotazioni contattaci oppure passa in cassa allo stabilimento.',
  closingTitle: 'Prenota il tuo ombrellone',
  closingText: 'Contattaci per informazioni su disponibilità e abbonamenti stagionali.',
};

/**
 * The second hero button gets a text here and inherits its link, 'menu'. The first closing button
 * is emptied, text and link, so only the inherited 'Contattaci' has a label there.
 */
const TAKEAWAY_PAGE_DEFAULTS: VerticalPageContent = {
  ...VERTICAL_PAGE_BASE_DEFAULTS,
  heroTitle: 'Asporto',
  heroSubtitle: 'Ordina dal menu del giorno e ritira quando ti è comodo',
  heroCta1Text: 'Ordina da asporto',
  heroCta1Link: 'ordina-asporto',
  heroCta2Text: 'Consulta il menu',
  introTitle: 'Come funziona',
  introText:
    'Scegli dal menu di oggi, indica l’ora di ritiro e passa a prendere il tuo ordine: lo prepariamo per quell’orario.',
  infoEnabled: true,
  infoText:
    'Il menu d’asporto cambia ogni giorno: quello che vedi è quello che c’è oggi. Ritiro in sede negli orari indicati.',
  closingTitle: 'Ordina da asporto',
  closingText: 'Guarda cosa c’è oggi e scegli l’ora di ritiro.',
  closingCta1Text: '',
  closingCta1Link: '',
};

/**
 * 'rooms' has no entry in the lookup and gets its defaults through the fallback, like any unknown
 * name. The spread returns a new object each time, so a caller that changes a field doesn't alter
 * the shared constants.
 */
export const verticalPageDefaults = (variant: string): VerticalPageContent => ({
  ...({ beach: BEACH_PAGE_DEFAULTS, takeaway: TAKEAWAY_PAGE_DEFAULTS }[variant] ?? ROOMS_PAGE_DEFAULTS),
});

/**
 * The merge function itself with its type fixed, not a wrapper. Unlike the parsers of the home and
 * about pages, it adds no repair of single fields and names no default base.
 */
export const parseVerticalPageContent = mergeContentJson<VerticalPageContent>;

/**
 * `title` is separate from the heroTitle in the defaults. Both hold the same words for now, so
 * renaming a page means changing both.
 */
const verticalPage = (pageType: VerticalVariant, title: string, pageLabel: string) => ({
  pageType,
  title,
  pageLabel,
  defaults: verticalPageDefaults(pageType),
  parse: parseVerticalPageContent,
});

/**
 * The Record makes the compiler demand an entry for each variant. `title` is added to what
 * PageKind requires.
 */
export const VERTICAL_PAGE_VARIANTS: Record<
  VerticalVariant,
  PageKind<VerticalPageContent> & { title: string }
> = {
  rooms: verticalPage('rooms', 'Le nostre camere', 'camere'),
  beach: verticalPage('beach', 'Balneazione', 'balneazione'),
  takeaway: verticalPage('takeaway', 'Asporto', 'asporto'),
};

export const VERTICAL_PAGE_SECTIONS = ['hero', 'intro', 'info', 'closing'] as const;
export type VerticalSection = (typeof VERTICAL_PAGE_SECTIONS)[number];

/**
 * The 3 and 2 for the introduction and the info block include their on/off switch.
 */
export const VERTICAL_PAGE_SECTION_META: Record<VerticalSection, SectionMeta> = {
  hero: { title: 'Hero — Sezione principale', fieldCount: 8 },
  intro: { title: 'Introduzione', fieldCount: 3 },
  info: { title: 'Informazioni e servizi', fieldCount: 2 },
  closing: { title: 'Chiusura (parallax)', fieldCount: 8 },
};

/**
 * Builds all four summaries and then picks one, so the whole content is needed for any section.
 */
export const summarizeVerticalSection = (section: VerticalSection, content: VerticalPageContent): string =>
  ({
    hero: summarizeHero(content),
    intro: summarizeOptional(content.introEnabled, content.introTitle),
    info: summarizeOptional(content.infoEnabled, content.infoText),
    closing: summarizeClosing(content),
  })[section];
