/*
 * Reads and changes the events of one venue over HTTP, and packages the reads as query options for
 * TanStack Query. The dashboard request returns both the created and the joined events, so one
 * reader serves both queries. The write functions only send a request; a caller that loses the
 * answer can use the confirmation helpers, which look at the dashboard again, and it can refresh
 * the keys in EVENT_READS after a change.
 */
import { queryOptions } from '@tanstack/react-query';
import { apiClient, postRecord, readList, readRecord } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import { EVENTS_CATALOG_KEY } from '../../customer/events/eventsApi';
import { eventScopeOptionsQuery } from '../../service/tables/tablesApi';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import type {
  EventParticipation,
  EventsDashboard,
  JoinedEvent,
  ParticipationMenuOption,
  VenueEvent,
} from './venueEventsModel';

const EVENTS = '/api/events';

/**
 * Both lists go through asArray, so that isJoined and isLeft can call some and every on
 * joinedEvents without checking it first.
 */
async function readDashboard(): Promise<EventsDashboard> {
  const { createdEvents, joinedEvents } = await readRecord<EventsDashboard>(`${EVENTS}/dashboard`);
  return { createdEvents: asArray(createdEvents), joinedEvents: asArray(joinedEvents) };
}

export const eventsDashboardQuery = queryOptions({
  queryKey: ['events-dashboard'],
  queryFn: readDashboard,
  staleTime: 0,
});

/** Used to find a new event after a lost answer. */
export const createdEventsQuery = queryOptions({
  queryKey: ['events-dashboard', 'created'],
  // Makes the full dashboard request and keeps half of it. The key starts with 'events-dashboard',
  // so invalidating the dashboard's key also covers this query by prefix.
  queryFn: async () => (await readDashboard()).createdEvents,
  staleTime: 0,
});

export const participationMenusQuery = queryOptions({
  queryKey: ['events-menus'],
  queryFn: () => readList<ParticipationMenuOption>(`${EVENTS}/menus-for-participation`),
  staleTime: 0,
});

/** Checks after a lost answer which events the venue has joined. */
export const confirmedByEnrolments = (isSo: (joined: JoinedEvent[]) => boolean) =>
  confirmedBy(eventsDashboardQuery, ({ joinedEvents }) => isSo(joinedEvents));

export const isJoined = (id: number) =>
  confirmedByEnrolments((joined) => joined.some((event) => event.id === id));
/**
 * On an empty list every returns true, so a venue with no joined events counts as having left.
 */
export const isLeft = (id: number) =>
  confirmedByEnrolments((joined) => joined.every((event) => event.id !== id));

/** The queries that show the venue's events, and the events that it has joined. */
export const EVENT_READS = [
  eventsDashboardQuery.queryKey,
  EVENTS_CATALOG_KEY,
  eventScopeOptionsQuery.queryKey,
];

export const createEvent = (event: VenueEvent) =>
  postRecord<{ slug: string; title: string; published: boolean }>(EVENTS, event);

export const deleteEvent = (id: number) => apiClient.delete(`${EVENTS}/${id}`);

export const joinEvent = (id: number, participation: EventParticipation) =>
  apiClient.post(`${EVENTS}/${id}/participations`, participation);

/**
 * A null menu stays in the JSON body as null, whereas undefined would drop the field.
 */
export const linkEventMenu = (id: number, linkedMenuId: number | null) =>
  apiClient.patch(`${EVENTS}/${id}/participations/me`, { linkedMenuId });

export const leaveEvent = (id: number) => apiClient.delete(`${EVENTS}/${id}/participations/me`);
