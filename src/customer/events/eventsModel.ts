import { serverNow } from '../../core/http/serverClock';
import { localIsoDate, todayInRome } from '../../core/text/dates';
import { addDays } from '../../core/text/period';
import { asArray, pluralize } from '../../core/text/values';
import type { GeoMunicipality } from '../../ui/geography/geographyApi';
import type { VenueBookingLink } from '../place/clientePlace';

/** Start and end are local times without a time zone. The flags say whether the time of day counts. */
export interface EventDates {
  startsAt: string;
  startsAtHasTime?: boolean | null;
  endsAt?: string | null;
  endsAtHasTime?: boolean | null;
}

/** A venue that takes part in an event. */
export interface PublicEventParticipant {
  restaurantName: string;
  restaurantSlug: string;
  logoUrl?: string | null;
  venuePositionLabel: string;
  booking?: VenueBookingLink | null;
}

export interface PublicEvent extends EventDates {
  id: number;
  slug: string;
  title: string;
  description?: string | null;
  coverImageUrl?: string | null;
  galleryUrls: string[];
  /** Whether the event is over, if the server says so. */
  ended?: boolean | null;
  venueName?: string | null;
  venueAddress?: string | null;
  venueGeo?: GeoMunicipality | null;
  venueLatitude?: number | null;
  venueLongitude?: number | null;
  participantCount: number;
  participants: PublicEventParticipant[];
  customerAttendeeCount: number;
  customerLikeCount: number;
}

export interface PublicEventPage {
  items: PublicEvent[];
  /** Starts at 0. */
  page: number;
  totalPages: number;
  totalElements: number;
}

export const normalizeAttendeeCount = (count: unknown) => {
  const number = Number(count);
  return Number.isFinite(number) ? Math.max(0, Math.trunc(number)) : 0;
};
export const normalizeLikeCount = normalizeAttendeeCount;

/** Returns an empty text for 0, as does `likeCountText`. */
export const attendeeCountText = (count: number) =>
  count > 0 ? pluralize(count, 'persona partecipa', 'persone partecipano') : '';
export const likeCountText = (count: number) =>
  count > 0 ? `Piace a ${pluralize(count, 'persona', 'persone')}` : '';

export const tidyEvent = (event: PublicEvent): PublicEvent => ({
  ...event,
  title: event.title ?? '',
  galleryUrls: asArray<string>(event.galleryUrls),
  participantCount: normalizeAttendeeCount(event.participantCount),
  participants: asArray<PublicEventParticipant>(event.participants).map((venue) => ({
    ...venue,
    restaurantName: venue.restaurantName ?? '',
    restaurantSlug: venue.restaurantSlug ?? '',
    venuePositionLabel: venue.venuePositionLabel ?? '',
  })),
  customerAttendeeCount: normalizeAttendeeCount(event.customerAttendeeCount),
  customerLikeCount: normalizeLikeCount(event.customerLikeCount),
});

export const tidyEventPage = (answer: PublicEventPage): PublicEventPage => ({
  items: asArray<PublicEvent>(answer.items).map(tidyEvent),
  page: normalizeAttendeeCount(answer.page),
  totalPages: normalizeAttendeeCount(answer.totalPages),
  totalElements: normalizeAttendeeCount(answer.totalElements),
});

export const EVENT_ENDED_MESSAGE =
  'Questo evento è terminato: non è più possibile effettuare prenotazioni collegate.';

const NIGHT_ENDS_AT = 5;

/** Returns the last day of an event, such as "2026-12-31". A party until two in the morning lasts one day. */
export function lastEventDay({ startsAt, endsAt, endsAtHasTime }: EventDates): string {
  const first = (startsAt ?? '').slice(0, 10);
  const end = new Date(endsAt ?? '');
  if (Number.isNaN(end.getTime())) return first;
  const endsAtNight = endsAtHasTime !== false && end.getHours() < NIGHT_ENDS_AT;
  const last = addDays(localIsoDate(end), endsAtNight ? -1 : 0);
  return last > first ? last : first;
}

/** An event without an end lasts for the whole day on which it starts. */
export function isEventEnded(
  startsAt: string | null | undefined,
  endsAt: string | null | undefined,
  now = serverNow(),
): boolean {
  if (endsAt) return now > new Date(endsAt);
  const day = startsAt?.slice(0, 10);
  return Boolean(day && todayInRome(now) > day);
}

/** Uses the server's answer, if there is one. An end without a time is stored as midnight, and means that whole day. */
export function isEventOver(event: EventDates & Pick<PublicEvent, 'ended'>, now = serverNow()): boolean {
  const { startsAt, endsAt, endsAtHasTime, ended } = event;
  return (
    ended ??
    (endsAt && endsAtHasTime === false
      ? isEventEnded(endsAt, null, now)
      : isEventEnded(startsAt, endsAt, now))
  );
}
