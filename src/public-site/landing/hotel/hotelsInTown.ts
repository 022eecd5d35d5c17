/*
 * Turns the texts for one town into a complete hotel landing page, so that the town pages share
 * their structure, links and structured data. A caller passes a city key with the local texts; the
 * key forms the addresses and anchors, and its display name goes into the titles and descriptions.
 */
import { landingPage } from '../LandingPage';
import { QUESTIONS, type TextCard } from '../landingRecord';
import { HOTEL_REGISTRATION } from '../town/verticals';
import type { FaqItem } from '../../platformFaqs';
import { CITY_DISPLAY_NAMES, type CityKey } from '../../seo/cityKeys';
import { softwareApplication } from '../../seo/structuredData';

/**
 * Fields that hotelsInTown doesn't take out by name are collected in hero: today title, lead and
 * ctaLabel. A new field that belongs elsewhere must be added to the parameter list too, or it ends
 * up in the hero.
 */
interface HotelsInTown {
  /**
   * Goes into the path, the section anchors and the link to /per-hotel-. With a key 'roma', for
   * example, the path would be /gestionale-hotel-roma, which then needs its entry in ROUTE_META.
   */
  city: CityKey;
  title: string;
  lead: string;
  ctaLabel: string;
  brief: string;
  cards: readonly TextCard[];
  /** The town's tourist tax: a heading and a paragraph. */
  tax: { title: string; sub: string };
  questions: readonly FaqItem[];
  featureList: readonly string[];
}

/** Creates the landing page about hotel management for one town. */
export function hotelsInTown({ city, cards, tax, questions, featureList, brief, ...hero }: HotelsInTown) {
  const town = CITY_DISPLAY_NAMES[city];
  return landingPage({
    path: `/gestionale-hotel-${city}`,
    describes: ['src/hotel', 'src/reservations/hotel'],
    hero: { eyebrow: town, ...hero },
    ctaTo: HOTEL_REGISTRATION,
    brief,
    sections: [
      { id: `hotel-${city}-features`, title: `Perché gli hotel a ${town} scelgono Orvetta`, cards },
      { id: `hotel-${city}-tassa-soggiorno`, ...tax },
      { id: `hotel-${city}-faq`, title: 'Domande frequenti', titleLeft: true, questions },
    ],
    related: `Scopri anche il [gestionale hotel completo](/gestionale-hotel), [Orvetta per hotel a ${town}](/per-hotel-${city}) e il [software B&B](/software-bb).`,
    closing: { title: `Inizia oggi con il gestionale hotel a ${town}` },
    structuredData: {
      graph: [
        softwareApplication({
          name: `Orvetta — Gestionale Hotel ${town}`,
          description: `Gestionale hotel per ${town} con check-in e check-out digitale, housekeeping, tassa di soggiorno e booking engine per prenotazioni dirette.`,
          featureList,
          areaServed: { '@type': 'City', name: town, addressCountry: 'IT' },
        }),
        QUESTIONS,
      ],
    },
  });
}
