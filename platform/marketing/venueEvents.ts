/*
 * Lets venues create and delete events, take part in those of others and see both on a dashboard.
 * An event belongs to the platform and has one organiser, while a participation links it to a
 * venue, with a label for the venue's position and perhaps a menu. Dining tables can point to an
 * event as well, so leaving or deleting one must also release the tables. Both paths therefore go
 * through withdraw.
 */
import type { EventsDashboard } from '../../src/marketing/events/venueEventsModel';
import {
  between,
  decimal,
  filledText,
  flag,
  integer,
  listOf,
  matching,
  orNull,
  read,
  readAll,
  text,
} from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { menus } from '../menu/menus';
import { diningTables } from '../service/tables';
import { folded } from '../venue/geography';
import { findTown } from '../venue/italy';
import { staff, venueOf } from '../venue/staff';
import {
  byStart,
  events,
  hasEnded,
  participantsOf,
  participationOf,
  participations,
  publishedEvent,
} from './eventRecords';

const EVENTS = '/api/events';
const mayManage = staff('EVENTS');

/**
 * Moments are local times of fixed width without an offset, so comparing them as strings also
 * compares them in time. The check of an event's end relies on this.
 */
const moment = matching(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d$/, 'La data non è valida.');
const eventFields = {
  title: filledText,
  description: orNull(text),
  venueName: orNull(text),
  venueAddress: orNull(text),
  venueLatitude: orNull(between(-90, 90, decimal)),
  venueLongitude: orNull(between(-180, 180, decimal)),
  startsAt: moment,
  startsAtHasTime: flag,
  endsAt: orNull(moment),
  endsAtHasTime: orNull(flag),
  coverImageUrl: orNull(text),
  galleryUrls: orNull(listOf(text)),
  published: flag,
};
/**
 * These fields may be missing from the request. The slug's pattern allows single hyphens between
 * groups of letters and digits, but none at either end.
 */
const optionalFields = {
  venueGeoMunicipalityId: integer,
  slug: matching(
    /^[a-z0-9]+(-[a-z0-9]+)*$/,
    'Lo slug può contenere solo lettere minuscole, numeri e trattini.',
  ),
};

const isTaken = (platform: Platform, slug: string) =>
  events(platform).find((event) => event.slug === slug) !== undefined;

/**
 * Joins the title's runs of letters and digits with hyphens, and numbers the result from 2 if it
 * is taken. "festa del mare" gives "festa-del-mare", then "festa-del-mare-2" and
 * "festa-del-mare-3". A title such as "!!!" has no such runs and gives "evento".
 */
export function freeEventSlug(platform: Platform, title: string): string {
  const base =
    folded(title)
      .match(/[a-z0-9]+/g)
      ?.join('-') ?? 'evento';
  let slug = base;
  for (let number = 2; isTaken(platform, slug); number += 1) slug = `${base}-${number}`;
  return slug;
}

/**
 * The menu is looked up among the venue's own menus, so an id from the request is not stored
 * unchecked. Null means that no menu is linked.
 */
function readLinkedMenu(venue: Venue, body: unknown): number | null {
  const { linkedMenuId } = readAll(body, { linkedMenuId: orNull(integer) });
  return linkedMenuId === null ? null : menus(venue).get(linkedMenuId).id;
}

const ownParticipation = (venue: Venue, eventId: number) =>
  participationOf(venue, eventId) ?? refuse(404, 'Il locale non è iscritto a questo evento.');

/** Ends a venue's participation. The tables that it had set aside for the event become normal ones again. */
function withdraw(venue: Venue, eventId: number): void {
  // A venue that does not take part is refused here, before any table is changed.
  participations(venue).remove(ownParticipation(venue, eventId).id);
  for (const { id } of diningTables(venue).where((table) => table.menuEventId === eventId))
    diningTables(venue).change(id, { menuEventId: null });
}

function removeEvent(platform: Platform, id: number): void {
  // Each participant withdraws while the event still exists. If only the event were removed,
  // participations and tables would keep pointing to an id that is gone.
  for (const { venueId } of participantsOf(platform, id)) withdraw(venueOf(platform, venueId), id);
  events(platform).remove(id);
}

/** Deletes the events of a deleted venue, because nobody else could remove them. */
export function forgetEventsOf(platform: Platform, venueId: number): void {
  // Other venues that joined these events are withdrawn as well, and their tables are released.
  for (const { id } of events(platform).where(({ organiserId }) => organiserId === venueId))
    removeEvent(platform, id);
  // What is left are the venue's participations in events of other organisers, which themselves
  // stay.
  participations(platform).removeWhere((row) => row.venueId === venueId);
}

/**
 * An event that the venue both organises and joins appears in both lists. Past events are not
 * filtered out.
 */
function dashboardOf(platform: Platform, venue: Venue): EventsDashboard {
  const all = events(platform).all().toSorted(byStart);
  return {
    createdEvents: all
      .filter(({ organiserId }) => organiserId === venue.id)
      .map(({ id, slug, title, published, startsAt, startsAtHasTime }) => ({
        id,
        slug,
        title,
        published,
        startsAt,
        startsAtHasTime,
        participantCount: participantsOf(platform, id).length,
      })),
    joinedEvents: all.flatMap(({ id, slug, title, venueName, startsAt, startsAtHasTime }) => {
      const participation = participationOf(venue, id);
      if (!participation) return [];
      // The name is looked up afresh each time. If the linked menu no longer exists, both id and
      // name become null, so the dashboard does not show a link to nothing.
      const menu = menus(venue).find((one) => one.id === participation.linkedMenuId);
      return {
        id,
        slug,
        title,
        venueName,
        startsAt,
        startsAtHasTime,
        venuePositionLabel: participation.venuePositionLabel,
        linkedMenuId: menu?.id ?? null,
        linkedMenuName: menu?.name ?? null,
      };
    }),
  };
}

export function venueEventRoutes(server: Server): void {
  server.get(`${EVENTS}/dashboard`, mayManage, ({ platform, venue }) => dashboardOf(platform, venue));

  // Leave out empty menus, such as the one that the guided set-up creates: guests would have nothing to choose from.
  server.get(`${EVENTS}/menus-for-participation`, mayManage, ({ venue }) =>
    menus(venue)
      .where(({ dishIds }) => dishIds.length > 0)
      .map(({ id, name }) => ({ id, name })),
  );

  // Offers only events that the venue takes part in and that have not ended. Being the organiser
  // is not enough.
  server.get('/api/tables/event-scope-options', staff(), ({ platform, venue }) =>
    events(platform)
      .where((event) => participationOf(venue, event.id) !== undefined && !hasEnded(platform, event))
      .map(({ id, title }) => ({ id, title })),
  );

  server.post(EVENTS, mayManage, ({ platform, venue, body }) => {
    const fields = { ...readAll(body, eventFields), ...read(body, optionalFields) };
    // An end without a time lasts until the end of its day. With a start at 2099-12-31T20:00:00
    // and an end on the same date stored as midnight, the end counts as 23:59:59 and is accepted.
    // An event without an end skips the comparison.
    const lastMoment = fields.endsAtHasTime
      ? fields.endsAt
      : fields.endsAt && `${fields.endsAt.slice(0, 10)}T23:59:59`;
    if (lastMoment && lastMoment < fields.startsAt)
      refuse(400, "La fine dell'evento viene prima del suo inizio.");
    if (fields.venueGeoMunicipalityId && !findTown(fields.venueGeoMunicipalityId))
      refuse(400, 'Questo comune non esiste.');
    // A slug that the user chose is refused if taken, whereas one derived from the title gets a
    // number instead.
    if (fields.slug && isTaken(platform, fields.slug))
      refuse(409, 'Questo slug è già usato da un altro evento.');
    const slug = fields.slug ?? freeEventSlug(platform, fields.title);
    const { id } = events(platform).add({
      ...fields,
      slug,
      organiserId: venue.id,
      attending: [],
      liking: [],
    });
    // The slug comes last so that the answer contains the final one, even if the request had none.
    return { id, ...fields, slug };
  });

  server.delete(`${EVENTS}/:id`, mayManage, ({ platform, venue, id }) => {
    // Participants may leave an event, but deleting it would end everyone's participation, so that
    // is left to the organiser.
    if (events(platform).get(id).organiserId !== venue.id)
      refuse(403, "Solo chi ha creato l'evento può eliminarlo.");
    removeEvent(platform, id);
  });

  server.post(`${EVENTS}/:id/participations`, mayManage, ({ platform, venue, id, body }) => {
    // The result is not used: the call is there for its check that the event is a published one.
    publishedEvent(platform, (event) => event.id === id);
    if (participationOf(venue, id)) refuse(409, 'Il locale è già iscritto a questo evento.');
    const { venuePositionLabel } = readAll(body, { venuePositionLabel: filledText });
    participations(platform).add({
      eventId: id,
      venueId: venue.id,
      venuePositionLabel,
      linkedMenuId: readLinkedMenu(venue, body),
    });
  });

  server.patch(`${EVENTS}/:id/participations/me`, mayManage, ({ platform, venue, id, body }) => {
    // Only the linked menu changes here. The position label stays as it was given on joining.
    participations(platform).change(ownParticipation(venue, id).id, {
      linkedMenuId: readLinkedMenu(venue, body),
    });
  });

  server.delete(`${EVENTS}/:id/participations/me`, mayManage, ({ venue, id }) => withdraw(venue, id));
}
