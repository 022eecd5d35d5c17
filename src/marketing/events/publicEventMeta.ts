import type { PageMeta } from '../../core/page/pageMeta';
import { platformUrl } from '../../core/page/platformAddresses';
import { publicEventPath } from '../../customer/events/eventsApi';
import type { PublicEvent } from '../../customer/events/eventsModel';
import { formatEventPlace, UNKNOWN_EVENT_PLACE } from '../../customer/events/eventWording';

type PublicEventHead = Pick<
  PublicEvent,
  'slug' | 'title' | 'coverImageUrl' | 'venueName' | 'venueAddress' | 'venueGeo'
>;

export const placeOf = (event: PublicEventHead) =>
  formatEventPlace(event.venueName, event.venueAddress, event.venueGeo);

/** The head of an event's page. */
export function publicEventMeta(event: PublicEventHead | undefined): PageMeta {
  if (!event) return { title: 'Evento | Orvetta', description: 'Dettaglio evento e ristoranti iscritti.' };
  const url = platformUrl(publicEventPath(event.slug));
  const cover = event.coverImageUrl ?? undefined;
  return {
    title: `${event.title} | Eventi Orvetta`,
    description: placeOf(event) === UNKNOWN_EVENT_PLACE ? event.title : placeOf(event),
    canonicalUrl: url,
    ogUrl: url,
    ogImage: cover?.startsWith('/') ? platformUrl(cover) : cover,
  };
}
