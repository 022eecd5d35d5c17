import {
  EMAIL_ASSISTENZA,
  GIORNI_ASSISTENZA,
  ORARI_ASSISTENZA,
  TELEFONO_ASSISTENZA_INTERNAZIONALE,
} from '../../core/page/contattaci';
import { PLATFORM_BASE_URL, platformUrl } from '../../core/page/platformAddresses';
import { COMPANY } from '../company';
import { getPageMeta } from '../seo/routeMeta';

const SCHEMA = 'https://schema.org';
const ORGANIZATION = `${PLATFORM_BASE_URL}/#organization`;
/**
 * Used only as a reference in `isPartOf`; the graph returned here holds no node with this id.
 */
const WEBSITE = `${PLATFORM_BASE_URL}/#website`;

/** Returns structured data about the company, with the contacts and opening hours of its support. */
export function contattiJsonLd() {
  const page = platformUrl('/contatti');
  const { title, description } = getPageMeta('/contatti');
  // Spread into both the organization and its contact point, so the two cannot show different
  // numbers or addresses.
  const reach = { telephone: TELEFONO_ASSISTENZA_INTERNAZIONALE, email: EMAIL_ASSISTENZA };
  // Each opening slot becomes one specification that repeats the full list of days, so two slots a
  // day give two entries. Hours that differ by day do not fit this shape.
  const organization = {
    '@type': 'Organization',
    '@id': ORGANIZATION,
    name: COMPANY.name,
    legalName: COMPANY.name,
    url: PLATFORM_BASE_URL,
    logo: { '@type': 'ImageObject', url: platformUrl('/logo-square.png') },
    ...reach,
    description:
      'La piattaforma per ristoranti, bar, hotel e stabilimenti balneari: menu digitale, ordini, cassa, prenotazioni e sito web.',
    foundingLocation: { '@type': 'Country', name: COMPANY.country },
    contactPoint: {
      '@type': 'ContactPoint',
      contactType: 'customer support',
      ...reach,
      url: page,
      areaServed: 'IT',
      availableLanguage: 'Italian',
      hoursAvailable: ORARI_ASSISTENZA.map(({ apre, chiude }) => ({
        '@type': 'OpeningHoursSpecification',
        dayOfWeek: GIORNI_ASSISTENZA.map((day) => `${SCHEMA}/${day}`),
        opens: apre,
        closes: chiude,
      })),
    },
  };
  const contactPage = {
    '@type': 'ContactPage',
    '@id': page,
    url: page,
    name: title,
    description,
    isPartOf: { '@id': WEBSITE },
    about: { '@id': ORGANIZATION },
    inLanguage: 'it-IT',
  };
  return { '@context': SCHEMA, '@graph': [organization, contactPage] };
}
