/*
 * Lets staff list, add, answer and delete their venue's table reservations. Table, event and
 * payment details are looked up for each answer and not read from the stored row. Status changes
 * follow a fixed set of steps: an arrival also ties the table's unpaid orders to the reservation,
 * while a confirmation or cancellation is mailed to guests who left an address.
 */
import { longItalianDate } from '../../src/reservations/booking/bookingDays';
import { isAwaited, isDayOver } from '../../src/reservations/reservationsModel';
import { isUnpaid } from '../../src/service/orders/ordersModel';
import {
  RESERVATION_STATUSES,
  type Reservation,
  type ReservationStatus,
} from '../../src/reservations/records/reservationRecords';
import { receiptOf } from '../cassa/fiscal';
import { upToDate } from '../cassa/paymentClock';
import { HOUR, instantOf, MINUTE } from '../kit/clock';
import {
  between,
  calendarDay,
  emailAddress,
  filledText,
  flag,
  integer,
  oneOf,
  read,
  readAll,
  text,
  timeOfDay,
} from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { eventTitle } from '../marketing/eventRecords';
import { openOrdersAt, orders } from '../service/orders';
import { diningTables } from '../service/tables';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { advanceOf, paymentOfAdvance } from './advances';
import { freeTable, tablesFor } from './availability';
import { reservationConfig } from './reservationConfig';
import { reservations, type StoredReservation } from './reservations';

/** Table reservations, as staff see, add and answer them. */

type Row = Stored<StoredReservation>;

/**
 * The statuses that may follow each status. NO_SHOW and CANCELLED are final, an arrival can only
 * be cancelled, and nothing leads back to PENDING.
 */
const NEXT: Record<ReservationStatus, ReservationStatus[]> = {
  PENDING: ['CONFIRMED', 'ARRIVED', 'NO_SHOW', 'CANCELLED'],
  CONFIRMED: ['ARRIVED', 'NO_SHOW', 'CANCELLED'],
  ARRIVED: ['CANCELLED'],
  NO_SHOW: [],
  CANCELLED: [],
};

/**
 * Null both for a reservation without a table and for one whose table can't be found any more.
 */
const tableNumberOf = (venue: Venue, { tableId }: Row) =>
  diningTables(venue).find(({ id }) => id === tableId)?.tableNumber ?? null;

function describeReservation(venue: Venue, row: Row): Reservation {
  // Takes out the fields that exist only in the stored row, so that the rest can be spread into
  // the answer.
  const { createdAt: _createdAt, customerUserId: _customer, seated: _seated, ...reservation } = row;
  // Without an advance that has been paid or is being paid, there is no payment here, and the
  // fields below fall back to null or 0.
  const payment = paymentOfAdvance(venue, advanceOf(venue, 'RESERVATION', row.id));
  return {
    ...reservation,
    tableNumber: tableNumberOf(venue, row),
    menuEventTitle: eventTitle(venue, row.menuEventId),
    paymentRequestId: payment?.id ?? null,
    paymentStatus: payment?.status ?? null,
    paymentMethod: payment?.paymentMethod ?? null,
    amountPaidCents: payment?.totalCents ?? 0,
    tipAmountCents: payment?.tipAmountCents ?? 0,
    discountCents: payment?.discountCents ?? 0,
    receiptStatus: (payment && receiptOf(venue, payment.id)?.status) ?? null,
  };
}

/**
 * Joined text that sorts by day first and by time within a day.
 */
const momentOf = (row: Row) => row.reservationDate + row.reservationTime;

/** Lists the reservations from today on, earliest first, and then the past ones, latest first. */
function listReservations(venue: Venue, today: string): Row[] {
  const all = reservations(venue)
    .all()
    .toSorted((left, right) => momentOf(left).localeCompare(momentOf(right)));
  const past = all.filter(({ reservationDate }) => reservationDate < today);
  // The list is sorted, so the past rows come first and their number marks where today begins.
  // With rows on the 8th, 9th, 10th and 11th and today the 10th, the result is 10th, 11th, 9th,
  // 8th.
  return [...all.slice(past.length), ...past.toReversed()];
}

export const describeWhen = ({ guestsCount, reservationDate, reservationTime }: Row) =>
  `per ${guestsCount}, ${longItalianDate(reservationDate)} alle ${reservationTime}`;

function tellGuest(platform: Platform, venue: Venue, row: Row, outcome: string): void {
  if (!row.guestEmail) return;
  platform.mail.send({
    to: row.guestEmail,
    subject: `${restaurants(platform).get(venue.id).name}: prenotazione ${outcome}`,
    text: `La tua prenotazione ${describeWhen(row)} è ${outcome}.`,
  });
}

/** Adds a reservation. It gets no table if the party is too large for any single one: staff will push some together. */
function takeReservation(platform: Platform, venue: Venue, body: unknown): Row {
  const wish = readAll(body, {
    guestName: filledText,
    reservationDate: calendarDay,
    reservationTime: timeOfDay,
    guestsCount: between(1, 99, integer),
  });
  const { notifyGuest, ...contacts } = read(body, {
    guestPhone: text,
    guestEmail: emailAddress,
    notes: text,
    notifyGuest: flag,
  });
  const party = { guests: wish.guestsCount };
  const table = freeTable(venue, party, wish.reservationDate, wish.reservationTime);
  // Tells the two reasons for having no table apart. If suitable tables exist but are taken, the
  // booking is refused. If `tablesFor` finds none at all, it is accepted with a null `tableId`.
  if (!table && tablesFor(venue, party, wish.reservationDate).length > 0)
    refuse(409, "A quell'ora non c'è un tavolo libero per così tante persone.");
  const createdAt = platform.clock.now().toISOString();
  const row = reservations(venue).add({
    ...wish,
    ...contacts,
    status: 'CONFIRMED',
    tableId: table?.id ?? null,
    createdAt,
  });
  if (notifyGuest) tellGuest(platform, venue, row, 'confermata');
  return row;
}

/** A party may have ordered this long before the booked time, or before staff mark an earlier arrival. */
const EARLIEST_ARRIVAL = 30 * MINUTE;

/** Assigns the table's orders to this party from now on, so that its deposit is deducted from the bill. */
function seat(platform: Platform, venue: Venue, row: Row): void {
  const tableNumber = tableNumberOf(venue, row);
  // Without a table there are no orders to assign, so the reservation is just marked as arrived.
  if (tableNumber === null) return;
  // A wedding party orders dinner hours after its arrival.
  const stay = Math.max(3 * HOUR, reservationConfig(venue).get().reservationOccupancyMinutes * MINUTE);
  const now = platform.clock.now().getTime();
  // With an occupancy of 120 minutes, the party keeps the table for three hours; with 240 minutes,
  // for four.
  const until = new Date(now + stay).toISOString();
  // Stored before the orders are examined, and kept even if the previous guests' orders end this
  // method early. That is how later orders at the table can still be matched to this party.
  reservations(venue).change(row.id, { seated: { tableNumber, until } });
  const unpaid = openOrdersAt(venue, tableNumber).filter(isUnpaid);
  const booked = instantOf(`${row.reservationDate}T${row.reservationTime}`).getTime();
  // Counts back from the booked time or from now, whichever is earlier. For a booking at 20:00, an
  // arrival marked at 19:00 covers orders since 18:30, and one marked at 20:15 covers orders since
  // 19:30. A single older unpaid order means that no order is assigned.
  const earliest = Math.min(booked, now) - EARLIEST_ARRIVAL;
  // The previous guests still have the table.
  if (unpaid.some(({ createdAt }) => Date.parse(createdAt) < earliest)) return;
  // An order that already belongs to a reservation keeps it, so its deposit isn't swapped for this
  // one.
  for (const { id, reservationId } of unpaid)
    if (!reservationId) orders(venue).change(id, { reservationId: row.id });
}

function changeStatus(platform: Platform, venue: Venue, row: Row, status: ReservationStatus): void {
  // Sending the same status twice changes nothing and mails the guest only once.
  if (row.status === status) return;
  // Compares with the stored status, so a step chosen on an outdated screen is refused if it no
  // longer fits.
  if (!NEXT[row.status].includes(status)) refuse(409, 'Questa prenotazione è cambiata nel frattempo.');
  if (status === 'CONFIRMED' && isDayOver(row, platform.clock.now().getTime()))
    refuse(409, 'Il giorno di questa prenotazione è già passato.');
  reservations(venue).change(row.id, { status });
  // `reservationSeatedAt` wants both the status ARRIVED, stored just above, and the `seated` entry
  // that this call adds.
  if (status === 'ARRIVED') seat(platform, venue, row);
  if (status === 'CONFIRMED') tellGuest(platform, venue, row, 'confermata');
  if (status === 'CANCELLED') tellGuest(platform, venue, row, 'annullata');
}

export function staffReservationRoutes(server: Server): void {
  const PATH = '/api/reservations';
  const host = upToDate(staff('RESERVATIONS'));

  server.get(PATH, host, ({ platform, venue }) =>
    listReservations(venue, platform.clock.today()).map((row) => describeReservation(venue, row)),
  );
  server.post(PATH, host, ({ platform, venue, body }) =>
    describeReservation(venue, takeReservation(platform, venue, body)),
  );
  server.put(`${PATH}/:id/status`, host, ({ platform, venue, id, body }) => {
    const { status } = readAll(body, { status: oneOf(...RESERVATION_STATUSES) });
    changeStatus(platform, venue, reservations(venue).get(id), status);
  });
  server.delete(`${PATH}/:id`, host, ({ platform, venue, id }) => {
    // Read before the removal, because the mail needs the guest's address and the booked time.
    const row = reservations(venue).get(id);
    // Otherwise, the guest would come without having a table.
    if (isAwaited(row) && !isDayOver(row, platform.clock.now().getTime()))
      tellGuest(platform, venue, row, 'annullata');
    reservations(venue).remove(id);
  });
}
