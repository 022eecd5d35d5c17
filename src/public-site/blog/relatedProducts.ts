/*
 * Picks the block of product links that suits an article, by searching its words for Italian terms
 * about beaches and hotels. The kind that `blogRelatedProductKind` returns is a key of
 * `BLOG_RELATED_PRODUCTS`, so a new kind needs an entry there as well as a pattern. An article
 * that matches neither pattern counts as one about restaurants.
 */
import type { PlatformBlogArticle } from './platformBlog';

/** The product pages that an article links to, by kind of venue. */
export const BLOG_RELATED_PRODUCTS = {
  ristorante: {
    titolo: 'Menu digitale e gestionale per il tuo ristorante',
    testo:
      'Menu con QR code, prenotazioni dal tuo sito, comande prese in sala e monitor di cucina: tutto nello stesso pannello.',
    links: [
      { label: 'Menu digitale', to: '/menu-digitale' },
      { label: 'Gestionale ristorante', to: '/gestionale-ristorante' },
      { label: 'Prenotazioni ristorante', to: '/prenotazioni-ristorante' },
    ],
  },
  hotel: {
    titolo: 'Gestionale e prenotazioni dirette per hotel e B&B',
    testo:
      'Il booking engine sta sulla pagina del tuo hotel, senza commissioni. Check-in digitale, housekeeping e tassa di soggiorno sono nello stesso gestionale.',
    links: [
      { label: 'Gestionale hotel', to: '/gestionale-hotel' },
      { label: 'Prenotazioni hotel online', to: '/prenotazioni-hotel-online' },
      { label: 'Software B&B', to: '/software-bb' },
    ],
  },
  lido: {
    titolo: 'Gestionale per stabilimenti balneari',
    testo:
      'La mappa degli ombrelloni, la prenotazione del posto e gli ordini dal lettino con il QR code, in un solo gestionale.',
    links: [
      { label: 'Gestionale stabilimento balneare', to: '/gestionale-stabilimento-balneare' },
      { label: 'Prenotazione ombrelloni', to: '/prenotazione-ombrelloni' },
      { label: 'Ordini dall’ombrellone', to: '/menu-ombrellone' },
    ],
  },
} as const;

/**
 * The word boundaries keep "solido" from matching "lido". Singular and plural endings are both
 * listed.
 */
const BEACH_TOPIC_PATTERN = /\b(lid[oi]|stabiliment[oi]|balnear[ei]|ombrellon[ei]|spiaggi[ae]|lettin[oi])\b/i;
const HOTEL_TOPIC_PATTERN =
  /\b(hotel|b-?&?-?b|bnb|affittacamer[ae]|struttur[ae] ricettiv[ae]|albergh[io]|alberghier[oa]|check-in|soggiorno|housekeeping|booking engine|channel manager|camer[ae])\b/i;

type Topics = Pick<PlatformBlogArticle, 'slug' | 'title' | 'tags' | 'articleSection'>;

/** Guesses what kind of venue the article is for. Slug and title come before tags and section, beach before hotel. */
export function blogRelatedProductKind({ slug, title, tags, articleSection }: Partial<Topics>) {
  // Hyphens in the slug become spaces, so that "booking-engine" matches the pattern's "booking
  // engine". A list of tags becomes text joined by commas, which also separate words.
  const texts = [
    `${slug?.replaceAll('-', ' ') ?? ''} ${title ?? ''}`,
    `${tags?.toString() ?? ''} ${articleSection ?? ''}`,
  ];
  // Finishes both patterns on one text before it looks at the next. An article titled "Colazione
  // in hotel" with the tag "spiaggia" therefore gives "hotel", although the beach pattern is
  // tested first.
  for (const text of texts) {
    if (BEACH_TOPIC_PATTERN.test(text)) return 'lido';
    if (HOTEL_TOPIC_PATTERN.test(text)) return 'hotel';
  }
  return 'ristorante';
}
