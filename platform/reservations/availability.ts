import { lastEventDay } from '../../src/customer/events/eventsModel';
import { isClosed } from '../../src/reservations/reservationsModel';
import { isExternalSiteHref } from '../../src/site/siteLinks';
import { hasRestaurantVertical } from '../../src/venue/businessVerticals';
import { inItaly, MINUTE } from '../kit/clock';
import type { Venue } from '../kit/store';
import { events } from '../marketing/eventRecords';
import { diningRooms, diningTables } from '../service/tables';
import { shiftsOn } from '../venue/openingHours';
import { restaurants } from '../venue/venues';
import { reservationConfig } from './reservationConfig';
import { reservations } from './reservations';

/** When a party finds a table: from the venue's hours, its tables, how long one stays taken, and who has booked. */

/** For a venue that has declared no hours at all. */
const USUAL_SERVICES = [
  { startTime: '12:00', endTime: '14:30' },
  { startTime: '19:00', endTime: '22:30' },
];
/** Nobody books for sooner. */
const NOTICE = 30 * MINUTE;

/** A reading of the venue's clock as a number, only to be compared with others. */
const reading = (day: string, time: string) => Date.parse(`${day}T${time}Z`);

export interface Party {
  guests: number;
  eventId?: number | null;
}

/** None of a room that is switched off. */
function bookableTables(venue: Venue) {
  const closed = new Set(
    diningRooms(venue)
      .where(({ active }) => !active)
      .map(({ id }) => id),
  );
  return diningTables(venue).where(
    ({ active, reservationsEnabled, roomId }) => active && reservationsEnabled && !closed.has(roomId ?? 0),
  );
}

/**
 * The smallest first. Tables that are set aside for an event are the only ones for its guests, and everybody's again from
 * the day after it.
 */
export function tablesFor(venue: Venue, { guests, eventId }: Party, day: string) {
  const bookable = bookableTables(venue);
  const setAside = new Set(
    events(venue)
      .where((event) => day <= lastEventDay(event))
      .map(({ id }) => id),
  );
  const ofEvent = bookable.filter(({ menuEventId }) => eventId && menuEventId === eventId);
  return (
    ofEvent.length > 0 ? ofEvent : bookable.filter(({ menuEventId }) => !setAside.has(menuEventId ?? 0))
  )
    .filter(({ capacity }) => (capacity ?? 0) >= guests)
    .toSorted((left, right) => (left.capacity ?? 0) - (right.capacity ?? 0));
}

export function freeTable(venue: Venue, party: Party, day: string, time: string) {
  const stay = reservationConfig(venue).get().reservationOccupancyMinutes * MINUTE;
  const wanted = reading(day, time);
  const overlapping = reservations(venue).where(
    (other) =>
      !isClosed(other) && Math.abs(reading(other.reservationDate, other.reservationTime) - wanted) < stay,
  );
  return tablesFor(venue, party, day).find(({ id }) => !overlapping.some(({ tableId }) => tableId === id));
}

/** `beside`: a time at which the venue receives guests outside its hours. */
export function freeTimes(venue: Venue, now: Date, party: Party, day: string, beside?: string): string[] {
  const step = reservationConfig(venue).get().slotDurationMinutes * MINUTE;
  const present = inItaly(now);
  const soonest = reading(present.day, present.time) + NOTICE;
  const times = beside && reading(day, beside) >= soonest ? [beside] : [];
  for (const { startTime, endTime } of shiftsOn(venue, day) ?? USUAL_SERVICES) {
    const closing = reading(day, endTime > startTime ? endTime : '24:00');
    for (let at = reading(day, startTime); at < closing; at += step)
      if (at >= soonest) times.push(new Date(at).toISOString().slice(11, 16));
  }
  return [...new Set(times)].toSorted().filter((time) => freeTable(venue, party, day, time));
}

/** A beach club's bar may have tables to order at, but nobody books them. */
export function takesTableBookings(venue: Venue): boolean {
  if (!hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories)) return false;
  const { mode, bookingCtaHref } = reservationConfig(venue).get();
  const hasTables = bookableTables(venue).some(({ capacity }) => capacity !== null);
  return mode === 'BOOKING_PAGE' && !isExternalSiteHref(bookingCtaHref) && hasTables;
}
