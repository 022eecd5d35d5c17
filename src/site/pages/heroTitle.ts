import { HOME_CONTENT_DEFAULTS, type HomeContent } from './homeContent';
import type { BusinessCategory, Restaurant } from '../../venue/restaurant';

/** Suggests a title for a new home page: "Il Faro — Ristorante a Cervia". */

interface Kind {
  category: BusinessCategory;
  noun: string;
  /** Names with one of these words don't need the noun: "Pizzeria Il Faro". */
  words: string;
}

/** If a venue has several categories, the first match in this list names it. */
const VENUE_KINDS: Kind[] = [
  {
    category: 'HOTEL',
    noun: 'Hotel',
    words: 'hotel albergo resort residence ostello locanda relais dimora b&b bed',
  },
  {
    category: 'BALNEAZIONE',
    noun: 'Stabilimento balneare',
    words: 'bagno bagni stabilimento lido beach spiaggia chiosco',
  },
  {
    category: 'RISTORAZIONE',
    noun: 'Ristorante',
    words:
      'ristorante ristoro trattoria osteria hosteria pizzeria locanda taverna agriturismo bistrot bistro braceria steakhouse enoteca birreria pub rosticceria paninoteca gastronomia pasticceria gelateria caffè caffe bar',
  },
];

const tidy = (text: unknown) => (typeof text === 'string' ? text.trim().replace(/\s+/g, ' ') : '');

export function suggestHeroTitle(
  name: unknown,
  city: unknown,
  categories: readonly unknown[],
): string | undefined {
  const venue = tidy(name);
  if (!venue) return undefined;
  const place = tidy(city) && ` a ${tidy(city)}`;
  const kind = VENUE_KINDS.find(({ category }) => categories.includes(category)) ?? VENUE_KINDS.at(-1);
  const known = kind?.words.split(' ') ?? [];
  const saysItself = venue
    .toLowerCase()
    .split(/[^\p{L}&]+/u)
    .some((word) => known.includes(word));
  return saysItself ? venue + place : `${venue} — ${kind?.noun}${place}`;
}

/** Replaces the sample title with one that names the venue. Any other title stays. */
export function withSuggestedHeroTitle(content: HomeContent, venue: Restaurant): HomeContent {
  if (content.heroTitle !== HOME_CONTENT_DEFAULTS.heroTitle) return content;
  const { name, geoMunicipality, city, businessCategories } = venue;
  const title = suggestHeroTitle(name, geoMunicipality?.denominazione ?? city, businessCategories ?? []);
  return { ...content, heroTitle: title ?? content.heroTitle };
}
