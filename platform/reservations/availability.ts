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

/** When a table is free, based on opening hours, tables, other bookings, and how long a table stays taken. */

/** For venues that have never entered their opening hours. */
const USUAL_SERVICES = [
  { startTime: '12:00', endTime: '14:30' },
  { startTime: '19:00', endTime: '22:30' },
];
/** How long before their arrival guests must book. */
const NOTICE = 30 * MINUTE;

/** Turns an Italian date and time into a number that can only be compared with others of its kind. */
const reading = (day: string, time: string) => Date.parse(`${day}T${time}Z`);

export interface Party {
  guests: number;
  eventId?: number | null;
}

/** Leaves out tables in rooms that are switched off. */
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

/** Returns the tables for a party, smallest first. Until an event is over, its tables are for its guests only. */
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

/** Returns the times at which the party can come. `beside` is an additional time outside the opening hours. */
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

/** False without a restaurant: the bar of a beach club may have tables to order at, but nobody can book them. */
export function takesTableBookings(venue: Venue): boolean {
  if (!hasRestaurantVertical(restaurants(venue).get(venue.id).businessCategories)) return false;
  const { mode, bookingCtaHref } = reservationConfig(venue).get();
  const hasTables = bookableTables(venue).some(({ capacity }) => capacity !== null);
  return mode === 'BOOKING_PAGE' && !isExternalSiteHref(bookingCtaHref) && hasTables;
}
