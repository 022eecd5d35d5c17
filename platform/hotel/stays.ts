/*
 * Serves the routes with which reception books stays and moves them on. A step on an existing stay
 * first passes stayIn, which refuses it if the status doesn't fit, since the functions that carry
 * out the steps don't check this themselves. A new booking passes the checks of createStay before
 * anything is stored. Requests that change the same stay therefore meet its current status, not
 * the one on the sender's screen.
 */
import { BILLING_UNITS } from '../../src/hotel/hotelModel';
import { exemptCount, type HotelStaysBoard } from '../../src/hotel/stays/staysModel';
import { confirmCheckouts } from '../cassa/checkouts';
import { atLeast, integer, listOf, matching, oneOf, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { staff } from '../venue/staff';
import { requeue } from './channelLink';
import { hotelRooms, nameUpTo, roomTypes } from './house';
import { cancel, checkIn, checkOut, confirm, postTouristTax } from './stayLife';
import { deskPriceCents } from './stayPrices';
import {
  addStay,
  dayOf,
  describeStay,
  guestIn,
  hotelStays,
  isRoomTaken,
  nightsOf,
  touristTaxConfig,
  type Stay,
  type StayStatus,
} from './stayRecords';

const LONGEST_STAY = 365;

/**
 * Checks the form only. Seconds are accepted if they are zero, and are cut off below.
 */
const dateTime = matching(/^\d{4}-\d\d-\d\dT\d\d:\d\d(:00)?$/, 'La data non è valida.');

export function readStayPeriod(checkin: unknown, checkout: unknown) {
  // Both times are cut to minutes and so have the same length, which lets them be compared as
  // texts.
  const period = {
    checkinAt: dateTime(checkin, 'check-in').slice(0, 16),
    checkoutAt: dateTime(checkout, 'check-out').slice(0, 16),
  };
  // Equal times are refused too, but a few hours within one day are fine.
  if (period.checkoutAt <= period.checkinAt) refuse(400, 'Il check-out deve essere successivo al check-in.');
  // Month 13 fits the pattern but gives NaN nights. NaN is not <= 365, so such a date is refused
  // here.
  return nightsOf(period) <= LONGEST_STAY ? period : refuse(400, 'Un soggiorno dura al massimo un anno.');
}

function createStay(platform: Platform, venue: Venue, body: unknown): Stay {
  // The two times are only read as texts here. readStayPeriod checks them.
  const sent = readAll(body, {
    roomId: integer,
    guestName: nameUpTo(255),
    billingUnit: oneOf(...BILLING_UNITS),
    checkinAt: text,
    checkoutAt: text,
    adults: atLeast(1, integer),
    children: atLeast(0, integer),
  });
  const period = readStayPeriod(sent.checkinAt, sent.checkoutAt);
  const { roomNumber, roomTypeId, status } = hotelRooms(venue).get(sent.roomId);
  // A room without a type can't be booked, because both the capacity and the price come from the
  // type.
  const type =
    roomTypes(venue).find(({ id }) => id === roomTypeId) ??
    refuse(400, `La camera ${roomNumber} non ha una tipologia.`);
  if (status === 'OUT_OF_ORDER') refuse(409, `La camera ${roomNumber} è fuori servizio.`);
  // Only adults count towards the capacity, so children never cause a refusal.
  if (sent.adults > type.capacity)
    refuse(400, `La camera ${roomNumber} non ha posto per ${sent.adults} adulti.`);
  // Nothing is awaited between this check and addStay, so no other request in this process can
  // take the room in between. An await here would open that gap.
  if (isRoomTaken(venue, sent.roomId, period))
    refuse(409, `La camera ${roomNumber} è già prenotata in queste date.`);
  // The period comes after the sent fields, to replace the times as typed with the shortened ones.
  return addStay(platform, venue, {
    ...sent,
    ...read(body, { guestEmail: text, guestPhone: text, notes: text }),
    ...period,
    status: 'RESERVED',
    origin: 'DESK',
    totalAmountCents: deskPriceCents(venue, type, sent.billingUnit, period, sent.adults),
  });
}

function boardOf(venue: Venue, today: string): HotelStaysBoard {
  // Selects by status first, then by the days of arrival and departure. Without a condition on the
  // days, the status alone decides.
  const list = (statuses: StayStatus[], belongs: (from: string, to: string) => boolean = () => true) =>
    hotelStays(venue)
      .where(
        (stay) => statuses.includes(stay.status) && belongs(dayOf(stay.checkinAt), dayOf(stay.checkoutAt)),
      )
      .map((stay) => describeStay(venue, stay));
  // The lists overlap: a guest who arrived today and has checked in is both among the arrivals and
  // in the house.
  return {
    arrivals: list(['RESERVED', 'CHECKED_IN'], (from) => from === today),
    inHouse: list(['CHECKED_IN']),
    // A guest whose departure is overdue stays on the board.
    departures: list(['RESERVED', 'CHECKED_IN'], (_, to) => to <= today),
    reservedInHouse: list(['RESERVED'], (from, to) => from <= today && today <= to),
    pendingConfirmation: list(['PENDING_CONFIRMATION']),
  };
}

/**
 * Guards against a screen that is out of date. If two people check out the same guest, the second
 * one finds CHECKED_OUT and gets a 409.
 */
function stayIn(venue: Venue, id: number, statuses: StayStatus[]): Stay {
  const stay = hotelStays(venue).get(id);
  return statuses.includes(stay.status) ? stay : refuse(409, 'Il soggiorno è cambiato nel frattempo.');
}

/**
 * Allows one checked-in stay per room. The previous guest blocks it until the check-out, even
 * after the booked departure.
 */
function enter(platform: Platform, venue: Venue, stay: Stay): Stay {
  const inside = guestIn(venue, stay.roomId);
  if (inside) refuse(409, `In camera c'è ancora ${inside.guestName}: registra prima il suo check-out.`);
  return checkIn(platform, venue, stay);
}

function declareExemptions(platform: Platform, venue: Venue, stay: Stay, body: unknown): void {
  const entry = (row: unknown) => readAll(row, { esenzioneId: integer, persone: atLeast(1, integer) });
  const declared = listOf(entry)(body, 'esenzioni');
  const { esenzioni } = touristTaxConfig(venue).get();
  // Also refuses everything but an empty list if no exemptions are configured. An empty list takes
  // back what was declared before.
  if (declared.some(({ esenzioneId }) => esenzioni.every(({ id }) => id !== esenzioneId)))
    refuse(400, 'Una delle esenzioni non esiste più.');
  // Without this limit, 3 exempt out of 2 adults would leave -1 paying guests and a negative tax.
  if (exemptCount(declared) > stay.adults)
    refuse(400, 'Gli esenti non possono essere più degli adulti del soggiorno.');
  const changed = hotelStays(venue).change(stay.id, { tassaSoggiornoEsenti: declared });
  // Before check-in there is no tax line to correct. The check-in writes it later from the
  // exemptions saved here.
  if (changed.status === 'CHECKED_IN') postTouristTax(platform, venue, changed);
}

export function stayRoutes(server: Server): void {
  const path = '/api/hotel/stays';
  const reception = staff('HOTEL_STAYS');
  // The statuses before arrival. A booking that was never confirmed can thus be checked in
  // directly.
  const awaited: StayStatus[] = ['RESERVED', 'PENDING_CONFIRMATION'];

  server.get(`${path}/board`, reception, ({ platform, venue }) => {
    confirmCheckouts(platform);
    return boardOf(venue, platform.clock.today());
  });

  // Without a status in the query, all stays are returned, closed ones included.
  server.get(path, staff('HOTEL_STAYS', 'HOTEL_CHARGES'), ({ venue, query }) =>
    hotelStays(venue)
      .where(({ status }) => !query.status || status === query.status)
      .map((stay) => describeStay(venue, stay)),
  );

  server.post(path, reception, ({ platform, venue, body }) =>
    describeStay(venue, createStay(platform, venue, body)),
  );

  server.post(`${path}/mark-viewed-all`, reception, ({ venue }) => {
    // Unpaid bookings are left out, so that they still count as new once they are paid.
    const unseen = hotelStays(venue).where(({ viewed, status }) => !viewed && status !== 'AWAITING_PAYMENT');
    for (const { id } of unseen) hotelStays(venue).change(id, { viewed: true });
  });

  server.post(`${path}/:id/confirm`, reception, ({ platform, venue, id }) => {
    confirm(platform, venue, stayIn(venue, id, ['PENDING_CONFIRMATION']));
  });

  server.post(`${path}/:id/checkin`, reception, ({ platform, venue, id }) => {
    enter(platform, venue, stayIn(venue, id, awaited));
  });

  // If the check-in was forgotten, the guest has stayed all the same, and gets a bill.
  server.post(`${path}/:id/checkout`, reception, ({ platform, venue, id }) => {
    const stay = stayIn(venue, id, ['CHECKED_IN', 'RESERVED']);
    // A forgotten check-in is made up for first, which writes the bill. It is refused if another
    // guest is still in the room. The check-out then works with the stay that the check-in
    // returned.
    checkOut(platform, venue, stay.status === 'CHECKED_IN' ? stay : enter(platform, venue, stay));
  });

  server.post(`${path}/:id/no-show`, reception, ({ platform, venue, id }) => {
    // NO_SHOW isn't an open status, so the room can be booked again for these dates.
    hotelStays(venue).change(stayIn(venue, id, awaited).id, { status: 'NO_SHOW' });
    requeue(platform, venue);
  });

  server.delete(`${path}/:id`, reception, ({ platform, venue, id }) => {
    // A guest who has checked in can't be cancelled, only checked out.
    cancel(platform, venue, stayIn(venue, id, awaited));
  });

  // Exemptions can be declared until the check-out. After that the tax of the stay no longer
  // changes here.
  server.put(`${path}/:id/esenzioni`, reception, ({ platform, venue, id, body }) =>
    declareExemptions(platform, venue, stayIn(venue, id, [...awaited, 'CHECKED_IN']), body),
  );
}
