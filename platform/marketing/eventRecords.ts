/*
 * Holds the shared tables of events and of the venues that take part in them, with the lookups
 * that other event code builds on. A participation links an event's ID to a venue's ID, so the
 * questions about one venue have to filter by both.
 */
import { isEventOver } from '../../src/customer/events/eventsModel';
import type { EventParticipation, VenueEvent } from '../../src/marketing/events/venueEventsModel';
import { instantOf } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { platformTable, type Stored, type Venue } from '../kit/store';

/** Events belong to the whole platform, because venues can take part in those of others. */

export interface StoredEvent extends VenueEvent {
  id: number;
  slug: string;
  organiserId: number;
  /** The IDs of customers. */
  attending: number[];
  liking: number[];
}

export const events = platformTable<StoredEvent>('events');
export const participations = platformTable<
  EventParticipation & { id: number; eventId: number; venueId: number }
>('eventParticipations');

/**
 * An end with a time is first converted to a UTC instant, so that it can be compared with the
 * clock. An end without a time, or a missing one, is passed on unchanged.
 */
export function hasEnded(platform: Platform, event: Stored<StoredEvent>): boolean {
  const endsAt = event.endsAt && event.endsAtHasTime ? instantOf(event.endsAt).toISOString() : event.endsAt;
  return isEventOver({ ...event, endsAt }, platform.clock.now());
}

/**
 * An unpublished event gives the same 404 as one that doesn't exist.
 */
export const publishedEvent = (platform: Platform, test: (event: Stored<StoredEvent>) => boolean) =>
  events(platform).find((event) => event.published && test(event)) ?? refuse(404, 'Evento non trovato.');

export const participationOf = (venue: Venue, eventId: number) =>
  participations(venue).find((row) => row.eventId === eventId && row.venueId === venue.id);

export const participantsOf = (platform: Platform, eventId: number) =>
  participations(platform).where((row) => row.eventId === eventId);

/**
 * Gives null both for a missing ID and for an event that is no longer there.
 */
export const eventTitle = (venue: Venue, eventId: number | null | undefined) =>
  events(venue).find(({ id }) => id === eventId)?.title ?? null;

/**
 * Comparing as text works because the dates are ISO strings of the same form. An event without a
 * time is stored at midnight and so comes first on its day.
 */
export const byStart = (one: { startsAt: string }, other: { startsAt: string }) =>
  one.startsAt.localeCompare(other.startsAt);
