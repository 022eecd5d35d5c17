/*
 * Defines the content of the about page: a flat set of fields, the sample texts a new page starts
 * with, the reading of stored JSON and a short summary for each section. The three middle blocks
 * share one shape, and both the types and the code build field names from a block's prefix, so a
 * loop or a template key can reach any block. Stored JSON is merged over a base first, and only
 * then are the text layouts repaired. ABOUT_PAGE bundles the defaults and the parser for code that
 * handles pages by kind.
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

/** Story, values and team: three blocks with the same fields, each with a prefix of its own. */
export const ABOUT_BLOCKS = ['sectionA', 'sectionB', 'sectionC'] as const;
export type AboutBlock = (typeof ABOUT_BLOCKS)[number];

/**
 * For 'sectionA' this gives nine keys, from sectionAEnabled to sectionATextLayout.
 * AboutPageContent passes the whole union of blocks, which multiplies them to 27 flat keys.
 */
type BlockFields<Block extends AboutBlock> = Record<
  `${Block}${'Enabled' | 'ImageLeft' | 'ShowImage'}`,
  boolean
> &
  Record<`${Block}${'Title' | 'Text' | 'ImageUrl' | 'BgColor' | 'TextColor'}`, string> &
  Record<`${Block}TextLayout`, 'twoCol' | 'wide'>;

export type AboutPageContent = HeroContent & HeroButtons & BlockFields<AboutBlock> & ClosingContent;

/**
 * TypeScript doesn't keep the exact names of keys computed from a template, hence the cast. It
 * also hides omissions: a field added to BlockFields but not here compiles, and is then undefined
 * in the defaults.
 */
const blockDefaults = <Block extends AboutBlock>(block: Block, title: string) =>
  ({
    [`${block}Enabled`]: false,
    [`${block}Title`]: title,
    [`${block}Text`]: '',
    [`${block}ImageUrl`]: '',
    [`${block}BgColor`]: block === 'sectionC' ? '#f9fafb' : '#ffffff',
    [`${block}TextColor`]: '#1a1a1a',
    // Images alternate sides on a page with all three blocks.
    [`${block}ImageLeft`]: block === 'sectionB',
    [`${block}ShowImage`]: true,
    [`${block}TextLayout`]: 'twoCol',
  }) as BlockFields<Block>;

export const ABOUT_PAGE_DEFAULTS: AboutPageContent = {
  heroTitle: 'Chi siamo',
  heroSubtitle: 'La nostra storia, la nostra passione',
  heroImageUrl: '',
  heroBgColor: '#1a1a1a',
  heroCta1Text: 'Prenota',
  heroCta1Link: 'prenotazioni',
  heroCta2Text: '',
  heroCta2Link: 'menu',
  ...blockDefaults('sectionA', 'La nostra storia'),
  ...blockDefaults('sectionB', 'I nostri valori'),
  ...blockDefaults('sectionC', 'Il nostro team'),
  closingEnabled: true,
  closingImageUrl: '',
  closingOverlay: 'rgba(0,0,0,0.55)',
  closingTitle: 'Vieni a trovarci',
  closingText: "Ti aspettiamo per un'esperienza indimenticabile.",
  closingCta1Text: 'Prenota un tavolo',
  closingCta1Link: 'prenotazioni',
  closingCta2Text: 'Consulta il menu',
  closingCta2Link: 'menu',
};

export function parseAboutPageContent(json: string, base = ABOUT_PAGE_DEFAULTS): AboutPageContent {
  const content = mergeContentJson(json, base);
  for (const block of ABOUT_BLOCKS) {
    // Runs after the merge, so a missing key has already taken the base's layout and a wide base
    // stays wide. A stored value with any other spelling becomes 'twoCol', whatever the base says.
    if (content[`${block}TextLayout`] !== 'wide') content[`${block}TextLayout`] = 'twoCol';
  }
  return content;
}

export const ABOUT_PAGE: PageKind<AboutPageContent> = {
  pageType: 'about',
  pageLabel: 'chi siamo',
  defaults: ABOUT_PAGE_DEFAULTS,
  parse: parseAboutPageContent,
};

export const ABOUT_TEXT_PLACEHOLDERS: Record<AboutBlock, string> = {
  sectionA: 'Raccontate qui la storia del vostro ristorante...',
  sectionB: 'Descrivi i valori che guidano il tuo lavoro...',
  sectionC: 'Presenta il tuo team...',
};

/** Longer texts outgrow the photo next to them. */
export const ABOUT_TEXT_ADVISED_CHARS: Partial<Record<AboutBlock, number>> = {
  sectionA: 1800,
  sectionB: 1200,
};

export const ABOUT_PAGE_SECTIONS = ['hero', ...ABOUT_BLOCKS, 'closing'] as const;
export type AboutSection = (typeof ABOUT_PAGE_SECTIONS)[number];

/**
 * The counts are written by hand, so a new field in a block needs a new number here.
 */
export const ABOUT_PAGE_SECTION_META: Record<AboutSection, SectionMeta> = {
  hero: { title: 'Hero — Sezione principale', fieldCount: 8 },
  sectionA: { title: 'Blocco A — Storia', fieldCount: 9 },
  sectionB: { title: 'Blocco B — Valori', fieldCount: 9 },
  sectionC: { title: 'Blocco C — Team', fieldCount: 9 },
  closing: { title: 'Chiusura (parallax)', fieldCount: 8 },
};

/**
 * The two early returns leave only block names in `section`, which is what lets the compiler
 * accept the template keys in the last line.
 */
export function summarizeAboutSection(section: AboutSection, content: AboutPageContent): string {
  if (section === 'hero') return summarizeHero(content);
  if (section === 'closing') return summarizeClosing(content);
  return summarizeOptional(content[`${section}Enabled`], content[`${section}Title`]);
}
