/*
 * Builds the title and meta tags for an event's page and for the pages of the events list. The
 * addresses come from the same path helpers as the links to these pages, so the two can't drift
 * apart.
 */
import type { PageMeta } from '../../core/page/pageMeta';
import { platformUrl } from '../../core/page/platformAddresses';
import { publicEventPath } from '../../customer/events/eventsApi';
import type { PublicEvent } from '../../customer/events/eventsModel';
import { formatEventPlace, UNKNOWN_EVENT_PLACE } from '../../customer/events/eventWording';
import { eventsListPath } from './eventsListPaging';

type PublicEventHead = Pick<
  PublicEvent,
  'slug' | 'title' | 'coverImageUrl' | 'venueName' | 'venueAddress' | 'venueGeo'
>;

export const eventPlace = (event: PublicEventHead) =>
  formatEventPlace(event.venueName, event.venueAddress, event.venueGeo);

/** Returns the title and the meta tags of an event's page. */
export function publicEventMeta(event: PublicEventHead | undefined): PageMeta {
  // Without an event there is no slug to build an address from, so the canonical URL is left out.
  if (!event) return { title: 'Evento | Orvetta', description: 'Dettaglio evento e ristoranti iscritti.' };
  const url = platformUrl(publicEventPath(event.slug));
  // Null becomes undefined, meaning no image. A path such as `/a.jpg` goes through platformUrl,
  // because `og:image` needs an absolute address. Other values are kept as they are.
  const cover = event.coverImageUrl ?? undefined;
  return {
    title: `${event.title} | Eventi Orvetta`,
    description: eventPlace(event) === UNKNOWN_EVENT_PLACE ? event.title : eventPlace(event),
    canonicalUrl: url,
    ogUrl: url,
    ogImage: cover?.startsWith('/') ? platformUrl(cover) : cover,
  };
}

/** Returns the title and the meta tags of a page of the events list. */
export function eventsListMeta(page: number): PageMeta {
  // Page 1 has no query string in its path, so `/eventi` and `/eventi?page=1` declare the same
  // canonical address.
  const url = platformUrl(eventsListPath(page));
  return {
    title: page === 1 ? 'Eventi e fiere | Orvetta' : `Eventi e sagre — pagina ${page} | Orvetta`,
    description:
      'Trova rassegne e eventi gastronomici: luogo, date e ristoranti iscritti. Ristoratori e organizzatori possono registrarsi per pubblicare eventi e gestire iscrizioni.',
    canonicalUrl: url,
    ogUrl: url,
  };
}
