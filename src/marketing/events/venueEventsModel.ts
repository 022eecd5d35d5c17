/*
 * Describes a venue's events and converts them between the form, the server and the screen. The
 * form edits an EventDraft made of plain strings, and eventOfDraft turns it into the VenueEvent
 * that is sent, with trimmed texts and nulls for what was left empty. Dates travel as local
 * date-time strings without a time zone, plus a flag that tells whether a time was really entered.
 * The remaining functions build the Italian texts for dates, summaries and errors.
 */
import { errorBody, errorStatus } from '../../core/http/errors';
import type { HttpError } from '../../core/http/send';
import { formatShortDateIt, formatTimeIt } from '../../core/text/dates';
import { isFilledText } from '../../core/text/json';
import { asArray, pluralize } from '../../core/text/values';
import type { EventDates } from '../../customer/events/eventsModel';

/** An event, as the venue that organises it enters it. */
export interface VenueEvent extends EventDates {
  title: string;
  description: string | null;
  venueName: string | null;
  venueAddress: string | null;
  /**
   * Left out of the request when no municipality is chosen, unlike the nullable fields around it,
   * which are sent as null.
   */
  venueGeoMunicipalityId?: number;
  venueLatitude: number | null;
  venueLongitude: number | null;
  coverImageUrl: string | null;
  galleryUrls: string[] | null;
  published: boolean;
  /** If left out, the server creates it from the title. */
  slug?: string;
}

export interface EventParticipation {
  venuePositionLabel: string;
  /** The only menu that guests see when they book through the event's link. */
  linkedMenuId: number | null;
}

interface ListedEvent extends Pick<EventDates, 'startsAt' | 'startsAtHasTime'> {
  id: number;
  slug: string;
  title: string;
}

export type CreatedEvent = ListedEvent & { published: boolean; participantCount: number };
export type JoinedEvent = ListedEvent &
  EventParticipation & { venueName?: string | null; linkedMenuName?: string | null };

export interface EventsDashboard {
  createdEvents: CreatedEvent[];
  joinedEvents: JoinedEvent[];
}

export interface ParticipationMenuOption {
  id: number;
  name: string;
}

/**
 * The casts widen null and the empty array, because EventDraft takes its types from this object.
 * Without them the draft could not hold a municipality, a pin or any pictures.
 */
export const EMPTY_EVENT_DRAFT = {
  slug: '',
  title: '',
  description: '',
  venueName: '',
  venueAddress: '',
  municipalityId: null as number | null,
  pin: null as { lat: number; lng: number } | null,
  startDate: '',
  startTime: '',
  endDate: '',
  endTime: '',
  cover: '',
  gallery: [] as string[],
  published: true,
};

export type EventDraft = typeof EMPTY_EVENT_DRAFT;

/**
 * "18:30" has five characters and gets ":00", an empty time becomes "00:00:00", and a longer one
 * such as "23:59:59" stays as it is. The results share one fixed-width form, so endsBeforeStart
 * can compare them as plain strings. With a start on 2026-09-16 at 18:30 and an end on the same
 * day without a time, it compares 23:59:59 with 18:30:00 and accepts the dates.
 */
const localDateTime = (date: string, time: string) =>
  `${date}T${time.length === 5 ? `${time}:00` : time || '00:00:00'}`;

/** An end date without a time includes the whole day. */
export const endsBeforeStart = ({ startDate, startTime, endDate, endTime }: EventDraft) =>
  endDate !== '' && localDateTime(endDate, endTime || '23:59:59') < localDateTime(startDate, startTime);

/**
 * Expects a start date, since startsAt is built from it without a check. An end time counts only
 * together with an end date. An end date without a time is sent as midnight with endsAtHasTime
 * false, so readers must look at the flag before they show or compare the time.
 */
export function eventOfDraft(draft: EventDraft): VenueEvent {
  const { startDate, startTime, endDate, endTime, pin, gallery } = draft;
  return {
    title: draft.title.trim(),
    description: draft.description.trim() || null,
    venueName: draft.venueName.trim() || null,
    venueAddress: draft.venueAddress.trim() || null,
    venueGeoMunicipalityId: draft.municipalityId ?? undefined,
    venueLatitude: pin?.lat ?? null,
    venueLongitude: pin?.lng ?? null,
    startsAt: localDateTime(startDate, startTime),
    startsAtHasTime: startTime !== '',
    endsAt: endDate ? localDateTime(endDate, endTime) : null,
    endsAtHasTime: endDate ? endTime !== '' : null,
    coverImageUrl: draft.cover.trim() || null,
    galleryUrls: gallery.length > 0 ? gallery : null,
    published: draft.published,
    slug: draft.slug.trim() || undefined,
  };
}

/** Shown if a venue wants to join an event without saying where it will be. */
export const POSITION_MISSING =
  "Indica la posizione del tuo locale nell'evento (stand, padiglione, area obbligatoria).";

/** "5 mar 2026, 20:30" */
export const formatAdminEventDate = (startsAt: string, withTime: boolean | null | undefined) =>
  formatShortDateIt(startsAt) + (withTime ? `, ${formatTimeIt(startsAt)}` : '');

/** "3 eventi attivi · Sagra, Fiera…" */
export function summarizeEvents(events: readonly ListedEvent[], one: string, many: string): string {
  // Names at most two events, and the ellipsis appears from the third on, while the count covers
  // the whole list.
  const titles = events.slice(0, 2).map(({ title }) => title);
  return `${pluralize(events.length, one, many)} · ${titles.join(', ')}${events.length > 2 ? '…' : ''}`;
}

const STATUS_TEXTS: Record<number, string> = {
  503: 'Il servizio non è raggiungibile in questo momento. Riprova fra qualche minuto; se continua, scrivici.',
  413: 'Richiesta troppo grande. Riduci gli allegati o le immagini.',
};

/**
 * Without a status there is no response to read, so the fallback is returned before the cast
 * below, which relies on a response being there.
 */
export function eventsAdminErrorText(error: unknown, fallback = 'Operazione non riuscita. Riprova.'): string {
  const status = errorStatus(error);
  if (status === undefined) return fallback;
  const { data, statusText } = (error as Required<HttpError>).response;
  // Spreading into a new object gives an empty one when there is no body, so the lookups below
  // need no checks.
  const body: Record<string, unknown> = { ...errorBody(error) };
  const listed = asArray<string | { message?: unknown } | null>(body.errors)
    .map((entry) => (typeof entry === 'string' ? entry : entry?.message))
    .filter(isFilledText);
  // Ignore HTML: a proxy's error page isn't a message for users.
  const plain = isFilledText(data) && !data.trimStart().startsWith('<') ? data : undefined;
  // The first filled text wins, so an explanation from the server goes before the fixed text for
  // its status. With a blank message and the detail "Data errata", the detail is shown. An empty
  // errors list joins to an empty string and is skipped like a missing field.
  const told = [plain, body.message, body.detail, body.error, listed.join('. ')].find(isFilledText);
  return (
    told ?? STATUS_TEXTS[status] ?? (isFilledText(statusText) ? `Errore ${status} (${statusText})` : fallback)
  );
}
