/*
 * Holds the shape of the home page's content, its sample texts, and the functions that read,
 * clean, edit and summarize it. Stored JSON passes through parseHomeContent, which merges it over
 * a base and guarantees three complete cards, so that later code can rely on them. Edits return
 * new objects, and the cleaning of texts and colours happens when HOME_PAGE serializes the
 * content. The section list drives the types of the titles and summaries below it.
 */
import {
  HIDDEN_SECTION,
  mergeContentJson,
  summarizeClosing,
  summarizeOptional,
  truncateSummary,
  type ClosingContent,
  type ContentFormat,
  type HeroContent,
  type SectionMeta,
} from '../editor/contentModel';
import { normalizeHexColor, withoutInvisibleEnds } from '../siteColors';

/**
 * A card has no id: its position among the three identifies it, both when defaults are filled in
 * and when withCard replaces it.
 */
export interface HomeCard {
  icon: string;
  title: string;
  text: string;
  imageUrl: string;
}

/**
 * The hero has a single button here, ctaText and ctaLink, where the about page and the pages for
 * rooms, beach and takeaway have two.
 */
export interface HomeContent extends HeroContent, ClosingContent {
  ctaText: string;
  ctaLink: string;
  welcomeEnabled: boolean;
  welcomeTitle: string;
  welcomeText: string;
  welcomeImageUrl: string;
  welcomeBgColor: string;
  welcomeTextColor: string;
  introEnabled: boolean;
  introText: string;
  introSubtitle: string;
  introTextColor: string;
  /** If empty, the site chooses the colour. */
  introSubtitleColor: string;
  cardsEnabled: boolean;
  /** Always three. */
  cards: HomeCard[];
  qualityEnabled: boolean;
  qualityTitle: string;
  qualityText: string;
  qualityImageUrl: string;
  eleganceEnabled: boolean;
  eleganceTitle: string;
  eleganceText: string;
  eleganceImageUrl: string;
}

/**
 * Some of these strings are also matched by value. fitSampleTexts replaces a default only if it
 * equals TABLE_TEXT or one of the kitchen texts, so rewording 'Prenota un tavolo' here but not in
 * TABLE_TEXT would leave a hotel with a button for tables.
 */
export const HOME_CONTENT_DEFAULTS: HomeContent = {
  heroTitle: 'Benvenuti nel nostro ristorante',
  heroSubtitle: 'Cucina autentica, ingredienti freschi, atmosfera unica',
  heroImageUrl: '',
  heroBgColor: '#1a1a1a',
  ctaText: 'Prenota un tavolo',
  ctaLink: 'prenotazioni',
  welcomeEnabled: false,
  welcomeTitle: 'Benvenuti',
  welcomeText: '',
  welcomeImageUrl: '',
  welcomeBgColor: '#ffffff',
  welcomeTextColor: '#1a1a1a',
  introEnabled: false,
  introText: "Vi accoglieremo in un'atmosfera raffinata, dove il gusto e lo stile si fondono armoniosamente.",
  introSubtitle: 'Utilizziamo esclusivamente prodotti di altissima qualità, attentamente selezionati',
  introTextColor: '#4b5563',
  introSubtitleColor: '',
  cardsEnabled: false,
  cards: [
    {
      icon: '🍽️',
      title: 'Cucina autentica',
      text: 'Ricette tradizionali con ingredienti freschi e di stagione.',
      imageUrl: '',
    },
    {
      icon: '🌿',
      title: 'Ingredienti selezionati',
      text: 'Materie prime di qualità da produttori locali.',
      imageUrl: '',
    },
    { icon: '❤️', title: 'Accoglienza', text: 'Un ambiente caldo dove sentirsi a casa.', imageUrl: '' },
  ],
  qualityEnabled: false,
  qualityTitle: "Per garantire un'esperienza gastronomica straordinaria",
  qualityText:
    'Ogni piatto è preparato con cura artigianale e una meticolosa attenzione ai dettagli, garantendo un risultato impeccabile che delizia i sensi.',
  qualityImageUrl: '',
  eleganceEnabled: false,
  eleganceTitle: 'Contraddistinta da raffinatezza, eleganza e atmosfera familiare',
  eleganceText:
    'Il nostro ristorante è un connubio di stile sofisticato e atmosfera accogliente, dove ogni dettaglio è curato con precisione artigianale.',
  eleganceImageUrl: '',
  closingEnabled: true,
  closingImageUrl: '',
  closingOverlay: 'rgba(0,0,0,0.5)',
  closingTitle: 'Vi aspettiamo',
  closingText: "Vi aspettiamo per offrirvi un viaggio culinario dove ogni boccone è un'opera d'arte.",
  closingCta1Text: 'Prenota un tavolo',
  closingCta1Link: 'prenotazioni',
  closingCta2Text: 'Scopri il menu',
  closingCta2Link: 'menu',
};

export function parseHomeContent(json: string, base = HOME_CONTENT_DEFAULTS): HomeContent {
  const merged = mergeContentJson(json, base);
  // A list of the wrong length is not repaired card by card: with two stored cards, all three come
  // from the base, and the two are dropped. The other merged fields are kept.
  if (!Array.isArray(merged.cards) || merged.cards.length !== 3) return { ...merged, cards: base.cards };
  const cards = merged.cards.map((card: Partial<HomeCard> | null, index) => {
    const before = base.cards[index];
    // An empty icon falls back to the base, but an empty title, text or image address is kept,
    // because the owner may have cleared it. For the first card, {"icon":"","text":""} gives the
    // default icon and title with an empty text. Only these four fields are copied, so unknown
    // keys inside a card are lost, unlike those at the top level.
    return {
      icon: card?.icon || before?.icon || '🍽️',
      title: card?.title ?? before?.title ?? '',
      text: card?.text ?? before?.text ?? '',
      imageUrl: card?.imageUrl ?? before?.imageUrl ?? '',
    };
  });
  return { ...merged, cards };
}

/** Removes invisible characters at the ends of pasted texts, and writes the colours as "#rrggbb". */
export const homeContentSanitize = (content: HomeContent): HomeContent => ({
  ...content,
  heroTitle: withoutInvisibleEnds(content.heroTitle),
  heroSubtitle: withoutInvisibleEnds(content.heroSubtitle),
  welcomeTitle: withoutInvisibleEnds(content.welcomeTitle),
  welcomeText: withoutInvisibleEnds(content.welcomeText),
  introText: withoutInvisibleEnds(content.introText),
  introSubtitle: withoutInvisibleEnds(content.introSubtitle),
  heroBgColor: normalizeHexColor(content.heroBgColor, '#1a1a1a'),
  welcomeBgColor: normalizeHexColor(content.welcomeBgColor, '#ffffff'),
  welcomeTextColor: normalizeHexColor(content.welcomeTextColor, '#1a1a1a'),
  introTextColor: normalizeHexColor(content.introTextColor, '#4b5563'),
  introSubtitleColor: normalizeHexColor(content.introSubtitleColor, ''),
});

export const HOME_PAGE: ContentFormat<HomeContent> = {
  pageLabel: 'home',
  defaults: HOME_CONTENT_DEFAULTS,
  parse: parseHomeContent,
  // The parser doesn't call homeContentSanitize, so a colour typed in another notation stays as
  // typed until it is serialized. The closing overlay is not normalized even then, because
  // "#rrggbb" would lose its transparency.
  serialize: (content) => JSON.stringify(homeContentSanitize(content)),
};

/**
 * `with` copies the array, so the content passed in stays unchanged and can still be compared with
 * the result. An index of 3 throws a RangeError, as there are only three cards.
 */
export const withCard = (content: HomeContent, index: number, card: HomeCard): HomeContent => ({
  ...content,
  cards: content.cards.with(index, card),
});

/**
 * HomeSection is derived from this list, so a name added here makes the compiler ask for its title
 * and field count in HOME_SECTION_META.
 */
export const HOME_SECTIONS = ['hero', 'welcome', 'intro', 'cards', 'quality', 'elegance', 'closing'] as const;
export type HomeSection = (typeof HOME_SECTIONS)[number];

export const HOME_SECTION_META: Record<HomeSection, SectionMeta> = {
  hero: { title: 'Hero — Sezione principale', fieldCount: 6 },
  welcome: { title: 'Benvenuti', fieldCount: 7 },
  intro: { title: 'Introduzione', fieldCount: 4 },
  cards: { title: '3 Card — Valori', fieldCount: 9 },
  quality: { title: 'Qualità', fieldCount: 4 },
  elegance: { title: 'Eleganza & Atmosfera', fieldCount: 4 },
  closing: { title: 'Chiusura', fieldCount: 8 },
};

/**
 * The summaries of all sections are built before one is picked, so `cards` must be an array even
 * when the hero is asked for.
 */
export function summarizeHomeSection(section: HomeSection, content: HomeContent): string {
  // Empty titles are removed before the first two are taken: '', 'Vini', 'Birre' gives 'Vini ·
  // Birre'. If none is left, the summary is '3 card valori'.
  const cardTitles = content.cards.map(({ title }) => title).filter(Boolean);
  return {
    hero: truncateSummary(content.heroTitle) || 'Titolo, immagine e pulsante CTA',
    welcome: summarizeOptional(content.welcomeEnabled, content.welcomeTitle),
    intro: summarizeOptional(
      content.introEnabled,
      truncateSummary(content.introText) || content.introSubtitle,
    ),
    cards: content.cardsEnabled ? cardTitles.slice(0, 2).join(' · ') || '3 card valori' : HIDDEN_SECTION,
    quality: summarizeOptional(content.qualityEnabled, content.qualityTitle),
    elegance: summarizeOptional(content.eleganceEnabled, content.eleganceTitle),
    closing: summarizeClosing(content),
  }[section];
}
