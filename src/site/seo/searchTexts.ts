/*
 * Holds the form of the search settings and the rules for filling, drafting and previewing it.
 * `searchFormOf` turns a stored venue into a form without gaps, and `readSearchTexts` turns an AI
 * answer into a partial update of it. `resolveSharePreview` combines the form with the venue to
 * find what a shared link would show. The functions are pure, so they can run on each render.
 */
import { isText, parseRecord, trimmedText } from '../../core/text/json';
import { parseAddress } from '../../core/text/webAddress';
import { DEFAULT_OG_IMAGE_URL, PLATFORM_BASE_URL } from '../../core/page/platformAddresses';
import type { Restaurant, SearchSettings } from '../../venue/restaurant';

/** The texts about the venue's site in search engines and shared links. */

export const SEO_TITLE_MAX = 60;
export const SEO_DESCRIPTION_MAX = 160;
/**
 * `readSearchTexts` doesn't apply the two sharing limits, as a draft has no sharing texts.
 */
export const OG_TITLE_MAX = 120;
export const OG_DESCRIPTION_MAX = 300;

export interface SearchTexts {
  seoTitle: string;
  seoDescription: string;
  seoKeywords: string;
}

export interface SearchForm extends SearchTexts {
  ogImageUrl: string;
  ogTitle: string;
  ogDescription: string;
  searchable: boolean;
  searchEngineNoindex: boolean;
}

/** The two switches are only sent if the user has changed them. */
export type SeoSettingsUpdate = Omit<SearchForm, 'searchable' | 'searchEngineNoindex'> & {
  /**
   * Named `searchable` in the form and in the venue's record. `saveSearchSettings` translates it
   * back after the request.
   */
  isSearchable?: boolean;
  searchEngineNoindex?: boolean;
};

/**
 * Replaces null and undefined, so that inputs get a string and switches a boolean.
 * `useSearchSettings` also compares its switches with this result, so a switch that was never
 * stored counts as off.
 */
export const searchFormOf = (venue: SearchSettings & Pick<Restaurant, 'searchable'>): SearchForm => ({
  seoTitle: venue.seoTitle ?? '',
  seoDescription: venue.seoDescription ?? '',
  seoKeywords: venue.seoKeywords ?? '',
  ogImageUrl: venue.ogImageUrl ?? '',
  ogTitle: venue.ogTitle ?? '',
  ogDescription: venue.ogDescription ?? '',
  searchable: venue.searchable ?? false,
  searchEngineNoindex: venue.searchEngineNoindex ?? false,
});

/** Returns the texts in an AI draft, cut to their limits, and undefined if the draft is invalid. */
export function readSearchTexts(json: string): Partial<SearchTexts> | undefined {
  const draft = parseRecord(json);
  if (!draft) return undefined;
  const { seoTitle, seoDescription, seoKeywords } = draft;
  // A text that fails `isText` spreads `false`, which adds no key. That matters because callers
  // spread the result over existing texts, where a key holding undefined would erase one. A record
  // without usable texts gives an empty object, not undefined.
  return {
    ...(isText(seoTitle) && { seoTitle: seoTitle.slice(0, SEO_TITLE_MAX) }),
    ...(isText(seoDescription) && { seoDescription: seoDescription.slice(0, SEO_DESCRIPTION_MAX) }),
    ...(isText(seoKeywords) && { seoKeywords }),
  };
}

// ── Shared links ────────────────────────────────────────────────────────────────────────────────────

type ShareImageSource = 'og' | 'cover' | 'logo' | 'platform';

export interface SharePreview {
  imageUrl: string;
  source: ShareImageSource;
  title: string;
  description: string;
}

/**
 * Blank texts count as missing, and the result is trimmed. Returns an empty string if nothing is
 * filled.
 */
const firstFilled = (...texts: unknown[]) => texts.map(trimmedText).find(Boolean) ?? '';

export function resolveSharePreview(
  form: SearchForm,
  venue: Pick<Restaurant, 'name' | 'description' | 'logoUrl' | 'homeContent'>,
): SharePreview {
  // The order is the priority. `parseRecord` is followed by `?.` because home content that can't
  // be parsed must just mean that there is no cover.
  const images: [ShareImageSource, string][] = [
    ['og', trimmedText(form.ogImageUrl)],
    ['cover', trimmedText(parseRecord(venue.homeContent)?.heroImageUrl)],
    ['logo', trimmedText(venue.logoUrl)],
  ];
  // Takes the first pair with an address, so `source` always matches the image shown. With no
  // cover and "/logo.png" as the logo, it is "logo".
  const [source, imageUrl] = images.find(([, url]) => url) ?? ['platform', DEFAULT_OG_IMAGE_URL];
  return {
    source,
    imageUrl,
    title: firstFilled(form.ogTitle, form.seoTitle, venue.name),
    description: firstFilled(form.ogDescription, form.seoDescription, venue.description),
  };
}

/**
 * The `Record` type makes the compiler demand a note for each new image source.
 */
export const shareImageSourceNote: Record<ShareImageSource, string> = {
  og: "Stai usando l'immagine che hai caricato qui.",
  cover: 'Nessuna immagine scelta: stiamo usando la copertina della home del tuo sito.',
  logo: 'Nessuna immagine scelta e nessuna copertina: stiamo usando il logo del locale, che essendo quadrato viene ritagliato ai lati.',
  platform:
    "Nessuna immagine tua disponibile: parte l'immagine generica di Orvetta, che non dice nulla del tuo locale.",
};

/** Returns "orvetta.example", which messengers show above a link's title. */
export function shareHostLabel(address: string): string {
  const written = address || PLATFORM_BASE_URL;
  const host = parseAddress(written)?.hostname ?? written.replace(/^\w+:\/\//, '').split('/', 1)[0];
  return host?.replace(/^www\./, '') || written;
}

/**
 * The limit doesn't count the ellipsis, so a cut text can be one character longer. "ab cd" with
 * limit 3 is cut to "ab ", then trimmed to "ab…".
 */
export function truncateWithEllipsis(text: string, limit: number): string {
  const trimmed = text.trim();
  return trimmed.length <= limit ? trimmed : `${trimmed.slice(0, limit).trimEnd()}…`;
}
