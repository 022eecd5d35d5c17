/*
 * Assembles a town's page from two sources: the list of towns gives the ID and the name, and the
 * venue search is then read page by page with that ID. What differs between the kinds of venue is
 * in one table, whose keys are also the first part of the page's address. The result is null for a
 * town that isn't listed or has too few usable venues, and the page component shows that as not
 * found.
 */
import { queryOptions } from '@tanstack/react-query';
import { readList } from '../../core/http/apiClient';

/** The venues of one kind in a town. Towns with only a few venues don't get a page. */

export const COMUNE_DIRECTORY_SEGMENTS = {
  ristoranti: {
    directoryPath: '/cerca-ristoranti',
    directoryTitle: 'Ristoranti con menu digitale',
    search: '/api/public/restaurants/search',
    filter: { soloRistorazione: true },
    listLabel: 'Ristoranti pubblicati',
    title: 'Ristoranti a ',
  },
  hotel: {
    directoryPath: '/cerca-hotel',
    directoryTitle: 'Hotel e B&B con prenotazione online',
    search: '/api/public/hotels/search',
    filter: {},
    listLabel: 'Strutture pubblicate',
    title: 'Hotel a ',
  },
  lidi: {
    directoryPath: '/cerca-lidi',
    directoryTitle: 'Stabilimenti balneari con prenotazione online',
    search: '/api/public/beaches/search',
    filter: {},
    listLabel: 'Stabilimenti pubblicati',
    title: 'Stabilimenti balneari a ',
  },
};
export type ComuneSegment = keyof typeof COMUNE_DIRECTORY_SEGMENTS;

/**
 * Sent as the size of a page, and also used to recognize the last one. If the server sent smaller
 * pages than asked for, reading would stop after the first.
 */
const PAGE_SIZE = 20;
/**
 * Limits a town to 25 × 20 = 500 venues read, however many there are.
 */
const MOST_PAGES = 25;
const MIN_LOCALI_PER_PAGINA = 3;

export interface ComuneCard {
  slug: string;
  name: string;
  city: string | null;
  /**
   * Empty if the card was assembled in the browser, like the details. The card leaves out empty
   * texts.
   */
  description: string;
  details: string;
}

/** The content of a town's page, whether server-rendered or assembled in the browser. */
export interface ComuneDirectoryData {
  type: 'comune';
  segment: ComuneSegment;
  slug: string;
  copy: { title: string; h1: string; description: string; intro: string[] };
  dirH1: string;
  cards: ComuneCard[];
}

/** Returns the titles and descriptions of a town's page. */
export function comuneCopy(segment: ComuneSegment, town: string): ComuneDirectoryData['copy'] {
  const h1 = COMUNE_DIRECTORY_SEGMENTS[segment].title + town;
  return { title: `${h1} | Orvetta`, h1, description: h1, intro: [] };
}

interface Municipality {
  slug: string;
  municipalityId: number;
  nome: string;
}

/**
 * Entries may be null or lack fields, so they are checked before they become cards.
 */
type Place = Partial<Pick<ComuneCard, 'slug' | 'name' | 'city'>> | null;

async function readPlaces(segment: ComuneSegment, municipalityId: number): Promise<Place[]> {
  const { search, filter } = COMUNE_DIRECTORY_SEGMENTS[segment];
  const places: Place[] = [];
  for (let page = 0; page < MOST_PAGES; page += 1) {
    const params = { municipalityId, ...filter, page, size: PAGE_SIZE };
    const found = await readList<Place>(search, { params });
    places.push(...found);
    // A short page is the last one. With exactly 20 venues, the first page is full, so a second,
    // empty one is read as well.
    if (found.length < PAGE_SIZE) break;
  }
  return places;
}

/** Resolves with null if the town has no page. */
export async function loadComuneDirectory(
  segment: ComuneSegment,
  slug: string,
): Promise<ComuneDirectoryData | null> {
  const params = { verticale: segment };
  const towns = await readList<Municipality>('/api/public/comuni-con-pagina', { params });
  const town = towns.find((candidate) => candidate?.slug === slug);
  if (!town) return null;

  const places = await readPlaces(segment, town.municipalityId);
  // Drops venues without a slug, because their card would have no website to link to. An empty
  // name is replaced by the slug.
  const cards = places.flatMap((place) =>
    place?.slug
      ? {
          slug: place.slug,
          name: place.name || place.slug,
          city: place.city ?? null,
          description: '',
          details: '',
        }
      : [],
  );
  // Counts the cards, not the venues found: three venues of which one has no slug give two cards,
  // and so no page.
  if (cards.length < MIN_LOCALI_PER_PAGINA) return null;

  return {
    type: 'comune',
    segment,
    slug,
    copy: comuneCopy(segment, town.nome),
    dirH1: COMUNE_DIRECTORY_SEGMENTS[segment].directoryTitle,
    cards,
  };
}

export const comuneDirectoryQuery = (segment: ComuneSegment, slug: string) =>
  queryOptions({
    queryKey: ['comune-directory', segment, slug],
    queryFn: () => loadComuneDirectory(segment, slug),
  });
