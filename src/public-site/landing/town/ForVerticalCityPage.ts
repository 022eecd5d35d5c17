/*
 * Creates landing pages that combine one kind of venue with one town. `forVerticalCityPage` picks
 * the copy by venue, the display name by town, and a phrase that fits both, then merges them into
 * one record for `landingPage`. Hotels take a different lead and closing from the other venues,
 * because they are offered management software instead of a digital menu. The shared benefits,
 * questions and registration link come from `verticals`, while the grammatical forms and related
 * links are added here.
 */
import { capitalised } from '../../../core/text/capitalised';
import { landingPage } from '../LandingPage';
import { CITY_DISPLAY_NAMES, type CityKey } from '../../seo/cityKeys';
import { softwareApplication } from '../../seo/structuredData';
import {
  asLink,
  BAR,
  HOTEL_IN_TOWN,
  PIZZERIA,
  registrationOf,
  RISTORANTE,
  SUSHI_IN_TOWN,
  TRATTORIA,
  type RelatedLink,
  type VerticalCopy,
} from './verticals';

/**
 * Adds to the shared copy the Italian word forms that templates cannot derive, since article,
 * gender and plural differ from noun to noun.
 */
interface VerticalCityCopy extends VerticalCopy {
  /**
   * Read only in the closing title for venues other than hotels, where it follows `articolo`, as
   * in "la tua pizzeria".
   */
  labelSingolare: string;
  /**
   * Part of the page address as well as of the texts: `pizzerie` with `roma` gives
   * `/per-pizzerie-roma`. It must stay a single lower-case word that no other entry uses, or two
   * venues would share an address.
   */
  labelPlurale: string;
  /** The plural with its article: "gli hotel". */
  tutti: string;
  /**
   * Has to agree in gender with `labelSingolare`: "il tuo" for `ristorante`, "la tua" for
   * `trattoria`.
   */
  articolo: 'il tuo' | 'la tua';
  /**
   * Joined with commas and closed with a full stop, so any number of links works as long as there
   * is at least one.
   */
  relatedLinks: readonly RelatedLink[];
}

/**
 * These labels begin with a capital because they stand as items in a list; the general pages use
 * lower-case labels inside a sentence.
 */
const BOOKINGS = { to: '/prenotazioni-ristorante', label: 'Prenotazioni online' };
const TABLE_ORDERS = { to: '/ordini-dal-tavolo', label: 'Ordini al tavolo' };
const QR = { to: '/qr-code-ristorante', label: 'QR code personalizzato' };

/**
 * `satisfies` checks each entry but keeps the exact keys, which `VerticalKey` needs; an annotation
 * of `Record<string, …>` would widen that type to any string. The spreads come first so that later
 * properties win. In `ristorante` this lets `featureList` replace the shared six entries with the
 * first four, and `slice` returns a new array, so the general page still has all six.
 */
const VERTICAL_CITY_COPY = {
  hotel: {
    ...HOTEL_IN_TOWN,
    labelSingolare: 'hotel',
    labelPlurale: 'hotel',
    tutti: 'gli hotel',
    articolo: 'il tuo',
    relatedLinks: [
      { to: '/gestionale-hotel', label: 'Gestionale hotel' },
      { to: '/prenotazioni-hotel-online', label: 'Prenotazioni hotel online' },
      { to: '/software-bb', label: 'Software B&B' },
    ],
  },
  'sushi-ayce': {
    ...SUSHI_IN_TOWN,
    labelSingolare: 'sushi bar',
    labelPlurale: 'sushi',
    tutti: 'i locali di sushi',
    articolo: 'il tuo',
    relatedLinks: [{ to: '/per-sushi', label: 'Menu digitale per sushi e AYCE' }, BOOKINGS, TABLE_ORDERS],
  },
  pizzeria: {
    ...PIZZERIA,
    labelSingolare: 'pizzeria',
    labelPlurale: 'pizzerie',
    tutti: 'le pizzerie',
    articolo: 'la tua',
    relatedLinks: [{ to: '/per-pizzerie', label: 'Menu digitale per pizzerie' }, TABLE_ORDERS, QR],
  },
  bar: {
    ...BAR,
    labelSingolare: 'bar',
    labelPlurale: 'bar',
    tutti: 'i bar',
    articolo: 'il tuo',
    relatedLinks: [
      { to: '/per-bar', label: 'Menu digitale per bar' },
      { to: '/sito-web-ristorante', label: 'Sito web per locali' },
      QR,
    ],
  },
  trattoria: {
    ...TRATTORIA,
    labelSingolare: 'trattoria',
    labelPlurale: 'trattorie',
    tutti: 'le trattorie',
    articolo: 'la tua',
    relatedLinks: [{ to: '/per-trattorie', label: 'Menu digitale per trattorie' }, BOOKINGS, TABLE_ORDERS],
  },
  ristorante: {
    ...RISTORANTE,
    featureList: RISTORANTE.featureList.slice(0, 4),
    labelSingolare: 'ristorante',
    labelPlurale: 'ristoranti',
    tutti: 'i ristoranti',
    articolo: 'il tuo',
    relatedLinks: [
      { to: '/per-ristoranti', label: 'Menu digitale per ristoranti' },
      { to: '/sito-web-ristorante', label: 'Sito web per ristoranti' },
      BOOKINGS,
    ],
  },
} satisfies Record<string, VerticalCityCopy>;

/**
 * Derived from the table, so a new entry there becomes a valid argument without a second list to
 * maintain.
 */
export type VerticalKey = keyof typeof VERTICAL_CITY_COPY;

/** Describes the town's restaurants and similar venues. Completes the page's lead. */
const TOWN_TABLES: Record<CityKey, string> = {
  roma: 'fra clienti di quartiere e turisti di passaggio',
  milano: "dalla pausa pranzo all'aperitivo",
  napoli: 'dove la sala si riempie in dieci minuti',
  firenze: "dove metà della sala legge in un'altra lingua",
  venezia: 'dove chi entra oggi domani è altrove',
  rimini: 'con una stagione intera in tre mesi',
};
/**
 * The hotel counterpart of the phrases above, about stays instead of meals. Each one follows a
 * comma and precedes a full stop in the lead, so it starts in lower case and has no final
 * punctuation. `Record<CityKey, string>` makes a town without a phrase a compile error.
 */
const TOWN_ROOMS: Record<CityKey, string> = {
  roma: 'con arrivi a ogni ora del giorno',
  milano: 'dove ci si ferma una notte o due',
  napoli: 'fra il centro e chi parte per le isole',
  firenze: "piena tutto l'anno",
  venezia: 'dove ogni ospite arriva con la sua valigia e il suo orario',
  rimini: "dove l'estate vale l'anno",
};

/** Creates the page for one kind of venue in one town. */
export function forVerticalCityPage(vertical: VerticalKey, city: CityKey) {
  // The annotation turns the union of literal entries into the common interface, so the code below
  // treats every venue alike.
  const copy: VerticalCityCopy = VERTICAL_CITY_COPY[vertical];
  const { labelSingolare, labelPlurale, tutti, articolo, featureList, relatedLinks } = copy;
  // Chooses both the lead and the closing title, and with the lead which of the two town phrases
  // is used.
  const isHotel = vertical === 'hotel';
  const town = CITY_DISPLAY_NAMES[city];
  // Serves as both the hero title and the name in the structured data, which keeps the two
  // identical.
  const name = `Orvetta per ${capitalised(labelPlurale)} a ${town}`;

  return landingPage({
    path: `/per-${labelPlurale}-${city}`,
    describes: copy.describes,
    hero: {
      eyebrow: `Per ${labelPlurale} a ${town}`,
      title: name,
      lead: isHotel
        ? `Il gestionale pensato per ${tutti} di ${town}, ${TOWN_ROOMS[city]}. Check-in digitale, housekeeping, tassa di soggiorno e booking engine in un solo sistema.`
        : `Il menu digitale con QR code pensato per ${tutti} di ${town}, ${TOWN_TABLES[city]}. Ordini semplici, prezzi sempre aggiornati e statistiche in tempo reale.`,
    },
    ctaTo: registrationOf(copy),
    sections: [
      { id: `${vertical}-${city}-benefits`, title: 'Perché sceglierci', cards: copy.benefits },
      { id: `${vertical}-${city}-faq`, title: 'Domande frequenti', titleLeft: true, questions: copy.faq },
    ],
    related: `${relatedLinks.map(asLink).join(', ')}.`,
    closing: {
      title: isHotel
        ? `Inizia oggi con il gestionale per il tuo hotel a ${town}`
        : `Inizia oggi con il menu digitale per ${articolo} ${labelSingolare} a ${town}`,
    },
    structuredData: {
      graph: [
        softwareApplication({
          name,
          description: `Menu digitale per ${labelPlurale} a ${town}: ${featureList.join(', ').toLowerCase()}.`,
          featureList,
          areaServed: { '@type': 'City', name: town, addressCountry: 'IT' },
        }),
      ],
    },
  });
}
