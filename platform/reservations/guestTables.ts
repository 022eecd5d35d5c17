/*
 * Serves guests who book a table: which days and times are open, what they can order in advance,
 * and the booking itself. `timesOn` is the one rule for times; the calendar, the list of hours and
 * `book` all ask it, so a time that isn't offered can't be booked. In the same way `menuFor`
 * decides both the menu shown and the dishes accepted. A booking is stored as pending, then a
 * prepayment is asked for and the link is mailed.
 */
import { lastEventDay } from '../../src/customer/events/eventsModel';
import type { VenueEvent } from '../../src/marketing/events/venueEventsModel';
import { isoDatePart, monthDays } from '../../src/reservations/booking/bookingDays';
import { payingGuest } from '../cassa/paymentClock';
import { signedInCustomer } from '../customer/customers';
import {
  atLeast,
  between,
  calendarDay,
  emailAddress,
  filledText,
  integer,
  listOf,
  oneOf,
  orNull,
  read,
  readAll,
  text,
  timeOfDay,
} from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { hasEnded, participationOf, publishedEvent } from '../marketing/eventRecords';
import { withoutRequiredChoice } from '../menu/dishModifiers';
import { availableDishes } from '../menu/dishes';
import { menus } from '../menu/menus';
import { guestMenuOf } from '../ordering/guestMenu';
import { guest, type GuestRequest } from '../ordering/guests';
import { freeTable, freeTimes, takesTableBookings, type Party } from './availability';
import { describeForGuest, sendConfirmationLink } from './confirmationLinks';
import { reservations } from './reservations';
import { askTablePrepay, tableCheckouts } from './tablePrepay';

/** Table bookings by guests: the available days and times, the menu, and the booking itself. */

type GuestCall = Request & GuestRequest;

function checkEvent({ platform, venue }: GuestCall, eventId: number) {
  const event = publishedEvent(platform, ({ id }) => id === eventId);
  if (!participationOf(venue, eventId)) refuse(409, "Questo locale non partecipa all'evento.");
  return hasEnded(platform, event) ? refuse(409, 'Questo evento è terminato.') : event;
}

function timesOn(request: GuestCall, party: Party, day: string): string[] {
  const { platform, venue } = request;
  if (!takesTableBookings(venue)) refuse(409, 'Questo locale non accetta prenotazioni di tavoli online.');
  const event = party.eventId ? checkEvent(request, party.eventId) : undefined;
  // Days are ISO text, so comparing them as strings follows the calendar.
  const isOutside = event && (day < isoDatePart(event.startsAt) || day > lastEventDay(event));
  if (isOutside) return [];
  // The venue's own event may start while the kitchen is closed.
  const isOwnStart =
    event?.organiserId === venue.id && event.startsAtHasTime && isoDatePart(event.startsAt) === day;
  // From "2099-01-03T20:15:00" this takes "20:15". `freeTimes` still drops it if the notice is too
  // short or no table is free.
  const start = isOwnStart ? event.startsAt.slice(11, 16) : undefined;
  const times = freeTimes(venue, platform.clock.now(), party, day, start);
  // For an event from 20:00 to 21:30, 19:30 falls out, 20:00 stays and 21:30 falls out again.
  return event ? times.filter((time) => isDuring(event, `${day}T${time}:00`)) : times;
}

/** True if the event is on at that time: guests shouldn't book noon for one that starts at eight in the evening. */
const isDuring = ({ startsAt, endsAt, endsAtHasTime }: VenueEvent, moment: string) =>
  moment >= startsAt && !(endsAt && endsAtHasTime && moment >= endsAt);

/**
 * A missing or unreadable `evento` gives NaN, which becomes null: an ordinary booking.
 */
const partyOf = ({ query }: GuestCall): Party => ({
  guests: atLeast(1, integer)(Number(query.guests), 'guests'),
  eventId: Number(query.evento) || null,
});

/** Returns undefined if all active menus have schedules: while none applies, guests order from the whole price list. */
function dishesOnMenus(venue: Venue) {
  const active = menus(venue).where((menu) => menu.active);
  // One active menu without a schedule is enough to limit guests to the dishes of all active
  // menus, scheduled ones included. A dish on two menus appears twice, which doesn't matter for a
  // lookup.
  return active.some(({ schedules }) => schedules.length === 0)
    ? active.flatMap(({ dishIds }) => dishIds)
    : undefined;
}

/** Returns the dishes that can be ordered in advance. For an event, only those on the menu linked to it. */
function menuFor({ venue, restaurant }: GuestCall, eventId: number | null | undefined) {
  // Null, 0 and NaN all mean no event here; then no menu is linked and the active ones decide.
  const linkedId = eventId && participationOf(venue, eventId)?.linkedMenuId;
  const linked = menus(venue).find(({ id }) => id === linkedId);
  const onMenus = linked?.dishIds ?? dishesOnMenus(venue);
  // If `onMenus` is undefined all these dishes stay, but an empty menu leaves none.
  const offered = withoutRequiredChoice(venue, availableDishes(venue))
    .map(({ id }) => id)
    .filter((id) => onMenus?.includes(id) ?? true);
  return guestMenuOf(venue, restaurant.menuDefaultLocale, offered);
}

const lineItem = (sent: unknown) => readAll(sent, { dishId: integer, quantity: between(1, 99, integer) });

function book(request: GuestCall) {
  const { platform, venue, body } = request;
  const wish = readAll(body, {
    guestName: filledText,
    guestPhone: filledText,
    guestEmail: emailAddress,
    reservationDate: calendarDay,
    reservationTime: timeOfDay,
    guestsCount: atLeast(1, integer),
    menuChoiceTiming: oneOf('PRE_ORDER', 'AT_RESTAURANT'),
  });
  const { selectedLineItems, ...extras } = read(body, {
    notes: orNull(text),
    menuEventId: orNull(integer),
    selectedLineItems: orNull(listOf(lineItem)),
  });
  const party = { guests: wish.guestsCount, eventId: extras.menuEventId };
  // Asked again at booking: the time may have gone since the guest saw it, and the body could name
  // one that was never offered.
  if (!timesOn(request, party, wish.reservationDate).includes(wish.reservationTime))
    refuse(409, "Quell'orario non è più disponibile: torna indietro e scegline un altro.");

  const offered = menuFor(request, party.eventId).flatMap(({ dishes }) => dishes);
  const selectedDishes = selectedLineItems?.map(({ dishId, quantity }) => {
    // Name and price come from the menu; the guest sends only the ID and the quantity. The copy
    // keeps them as they were when booked.
    const { id, name, price } =
      offered.find((dish) => dish.id === dishId) ?? refuse(409, 'Una delle voci scelte non è più nel menu.');
    return { id, name, price, quantity };
  });
  // The check above found a table for this party and no booking has been stored since, so
  // `freeTable` finds one here too.
  const row = reservations(venue).add({
    ...wish,
    ...extras,
    selectedDishes,
    status: 'PENDING',
    tableId: freeTable(venue, party, wish.reservationDate, wish.reservationTime)?.id,
    customerUserId: signedInCustomer(request)?.id,
    createdAt: platform.clock.now().toISOString(),
  });
  // Comes before the reply, because `describeForGuest` reads the prepayment back by the
  // reservation's ID.
  askTablePrepay(venue, row);
  sendConfirmationLink(platform, venue, row, wish.guestEmail);
  return { id: row.id, ...describeForGuest(venue, row) };
}

export function guestTableRoutes(server: Server): void {
  const BASE = '/api/public/restaurants/:slug';
  // Works out the times of each day in the month and keeps the days that have some.
  server.get(`${BASE}/availability`, guest, (request) =>
    monthDays(request.query.month ?? '').filter((day) => timesOn(request, partyOf(request), day).length > 0),
  );
  server.get(`${BASE}/available-slots`, guest, (request) =>
    timesOn(request, partyOf(request), calendarDay(request.query.date, 'date')),
  );
  server.get(`${BASE}/menu-categories`, guest, (request) => menuFor(request, Number(request.query.evento)));
  server.post(`${BASE}/reservations`, payingGuest, book);
  server.post(`${BASE}/reservations/:id/prepay-checkout`, payingGuest, tableCheckouts.open);
  server.post(`${BASE}/verify-reservation-payment`, payingGuest, tableCheckouts.verify);
}
