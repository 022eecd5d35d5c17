/*
 * Gathers a customer's tables, umbrellas, rooms and takeaway orders from all venues into one list,
 * and lets the customer cancel some of them. `bookedAt` turns a venue's records into a common
 * shape, and `bookingsOf` adds what depends on the clock: whether a booking is upcoming, its label
 * and whether it can be cancelled. Both endpoints build the list anew for each request, so a
 * cancellation is checked against the same rules that the list shows.
 */
import {
  beachReservationLastDay,
  lastsSeveralDays,
} from '../../src/beach/reservations/beachReservationsModel';
import { formatEuroCents } from '../../src/core/text/money';
import { pluralize } from '../../src/core/text/values';
import type { CustomerBooking } from '../../src/customer/bookings/bookingsApi';
import type { BookingKind } from '../../src/reservations/booking/advancePayment';
import { longItalianDate } from '../../src/reservations/booking/bookingDays';
import { beachReservations, umbrellaLabels } from '../beach/beach';
import { confirmCheckouts } from '../cassa/checkouts';
import { totalOf } from '../cassa/payments';
import { cancel as cancelStay } from '../hotel/stayLife';
import { dayOf, hotelStays, nightsOf } from '../hotel/stayRecords';
import { inItaly, instantOf } from '../kit/clock';
import { oneOf, readAll } from '../kit/fields';
import { sameEmail } from '../kit/passwordCheck';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { eventTitle } from '../marketing/eventRecords';
import { advanceOf, paymentOfAdvance } from '../reservations/advances';
import { reservations } from '../reservations/reservations';
import { prepayOf } from '../reservations/tablePrepay';
import { orders } from '../service/orders';
import { shiftsOn } from '../venue/openingHours';
import { venueOf } from '../venue/staff';
import { restaurants } from '../venue/venues';
import { customer, hasProvenEmail, type CustomerAccount } from './customers';

/** A customer's booking at any venue, made while signed in, or with their email address. */

interface Booked extends Pick<CustomerBooking, 'kind' | 'id' | 'headline'> {
  detailLines: string[];
  /** Steps that the guest still has to take. Only shown while the booking is upcoming. */
  pendingLines?: string[];
  /**
   * The record's own status, except that a pending table with a mandatory deposit gets
   * `PENDING_PAYMENT`. `STATUSES` translates it later.
   */
  status: string;
  /** An Italian date and time, or an instant. */
  from: string;
  /** The Italian date and time at which a booking of several days ends. */
  until?: string;
  /** Undefined if only the venue can cancel, for example because it would have to refund a payment. */
  cancel?: () => void;
}

type IsThisCustomer = (customerId: number | null | undefined, email: string | null | undefined) => boolean;

function bookedAt(platform: Platform, venue: Venue, isThisCustomer: IsThisCustomer): Booked[] {
  // Advances have their own names for the kinds: `RESERVATION` and `HOTEL` here are `TABLE` and
  // `ROOM` in the customer's list.
  const paymentAhead = (kind: BookingKind, id: number) => {
    const payment = paymentOfAdvance(venue, advanceOf(venue, kind, id));
    // An advance that was started but not paid counts as none, so it neither shows as paid nor
    // stops the guest from cancelling.
    return payment?.status === 'PAID' ? payment : undefined;
  };
  const paidLine = (kind: BookingKind, id: number) => {
    const payment = paymentAhead(kind, id);
    return payment
      ? [`Pagati online ${formatEuroCents(totalOf(venue, payment) + payment.tipAmountCents)}`]
      : [];
  };
  const isUnpaid = (reservationId: number) => prepayOf(venue, reservationId)?.mandatory === true;
  // A pending table waits for one of two things: a mandatory deposit, or a click on the emailed
  // link.
  const pendingLines = (reservationId: number) => {
    const prepay = prepayOf(venue, reservationId);
    return prepay?.mandatory
      ? [
          `Caparra da versare: ${formatEuroCents(prepay.amountDueCents)}`,
          "Il link per pagarla è nell'email di conferma.",
        ]
      : ["Per confermarla apri il link nell'email che ti abbiamo mandato."];
  };
  const tables = reservations(venue)
    .where((row) => isThisCustomer(row.customerUserId, row.guestEmail))
    .map((row): Booked => ({
      kind: 'TABLE',
      id: row.id,
      status: row.status === 'PENDING' && isUnpaid(row.id) ? 'PENDING_PAYMENT' : row.status,
      headline: `Tavolo per ${row.guestsCount}`,
      detailLines: [
        ...(row.menuEventId
          ? [`Evento: ${eventTitle(venue, row.menuEventId) ?? 'non più in programma'}`]
          : []),
        ...(row.selectedDishes ?? []).map(({ quantity, name }) => `${quantity ?? 1}× ${name}`),
        ...paidLine('RESERVATION', row.id),
      ],
      pendingLines: row.status === 'PENDING' ? pendingLines(row.id) : [],
      from: `${row.reservationDate}T${row.reservationTime}`,
      cancel: paymentAhead('RESERVATION', row.id)
        ? undefined
        : () => reservations(venue).change(row.id, { status: 'CANCELLED' }),
    }));
  // The booking starts with the first shift of its day, or at 09:00 if there is none, and ends at
  // 20:00 on its last day.
  const umbrellas = beachReservations(venue)
    .where((row) => isThisCustomer(row.customerUserId, row.guestEmail))
    .map((row): Booked => ({
      kind: 'BEACH',
      id: row.id,
      status: row.status,
      headline: `Ombrellone ${umbrellaLabels(venue, row.umbrellaId).umbrellaNumber}`,
      detailLines: [
        ...(lastsSeveralDays(row) ? [`Fino a ${longItalianDate(beachReservationLastDay(row))}`] : []),
        pluralize(row.lettiniRequested, 'lettino', 'lettini'),
        ...paidLine('BEACH', row.id),
      ],
      from: `${row.reservationDate}T${shiftsOn(venue, row.reservationDate)?.[0]?.startTime ?? '09:00'}`,
      until: `${beachReservationLastDay(row)}T20:00`,
      cancel: paymentAhead('BEACH', row.id)
        ? undefined
        : () => beachReservations(venue).change(row.id, { status: 'CANCELLED' }),
    }));
  // Stays are cancelled through the hotel's own function instead of a plain change of status.
  // `slice(11, 16)` cuts out the hours and minutes that follow the date and the `T`.
  const rooms = hotelStays(venue)
    .where((row) => isThisCustomer(row.customerId, row.guestEmail))
    .map((row): Booked => ({
      kind: 'ROOM',
      id: row.id,
      status: row.status,
      headline: `Camera per ${pluralize(nightsOf(row), 'notte', 'notti', 'uso diurno')}`,
      detailLines: [
        `Partenza ${longItalianDate(dayOf(row.checkoutAt))}, ${row.checkoutAt.slice(11, 16)}`,
        pluralize(row.adults + row.children, 'ospite', 'ospiti'),
        ...paidLine('HOTEL', row.id),
      ],
      from: row.checkinAt,
      until: row.checkoutAt,
      cancel: paymentAhead('HOTEL', row.id) ? undefined : () => cancelStay(platform, venue, row),
    }));
  // Orders are matched by account only, hence the `undefined` address. They offer no `cancel`, so
  // the customer is told to contact the venue.
  const takeaways = orders(venue)
    .where((row) => isThisCustomer(row.customerId, undefined))
    .map((row): Booked => ({
      kind: 'TAKEAWAY',
      id: row.id,
      status: row.status,
      headline: `Ordine d'asporto #${row.id}`,
      detailLines: [
        // Otherwise, customers take the time of the order for the pickup time.
        ...(row.requestedTime ? [] : ['Ritiro: prima possibile']),
        ...row.items.map(({ quantity, dishName }) => `${quantity}× ${dishName}`),
      ],
      from: row.requestedTime ?? row.createdAt,
    }));
  return [...tables, ...umbrellas, ...rooms, ...takeaways];
}

const IN_PROGRESS = /^(ARRIVED|CHECKED_IN)$/;

/**
 * The first match wins, so `PENDING_PAYMENT` must be tested before the wider `/^PENDING/`, or it
 * would read "In attesa". A status that matches nothing, such as `CHECKED_OUT`, falls back to the
 * defaults in `bookingsOf` and reads "Conclusa".
 */
const STATUSES: [RegExp, CustomerBooking['statusTone'], string][] = [
  [/^(AWAITING|PENDING)_PAYMENT$/, 'ATTESA', 'Da pagare'],
  [/^PENDING/, 'ATTESA', 'In attesa'],
  [/^(CONFIRMED|RESERVED)$/, 'CONFERMATA', 'Confermata'],
  [IN_PROGRESS, 'CONFERMATA', 'In corso'],
  [/^READY$/, 'CONFERMATA', 'Pronto'],
  [/^CANCELLED$/, 'ANNULLATA', 'Annullata'],
  [/^NO_SHOW$/, 'ANNULLATA', 'Non presentato'],
];

/** Past bookings can't be confirmed or cancelled any more, so they get other labels. */
const PAST_LABELS: Record<string, string> = { ATTESA: 'Mai confermata', CONFERMATA: 'Conclusa' };

/** A booking is upcoming until some hours after its start, or until its last day is over. */
const STAYS_UPCOMING_MS = 6 * 3_600_000;

function bookingsOf(platform: Platform, account: Stored<CustomerAccount>) {
  // Comes first, so that whatever it changes already counts when the payments are read below.
  confirmCheckouts(platform);
  const now = platform.clock.now().getTime();
  // The email address only counts once this account has proven it. Otherwise, registering with
  // somebody else's address would reveal their bookings.
  const isThisCustomer: IsThisCustomer = (customerId, email) =>
    customerId === account.id || (hasProvenEmail(account) && sameEmail(email ?? '', account.email));
  return restaurants(platform)
    .all()
    .flatMap(({ id, name, slug, phone, businessEmail }) =>
      bookedAt(platform, venueOf(platform, id), isThisCustomer).map(
        ({ status, from, until, cancel, pendingLines = [], ...booked }) => {
          const [, statusTone = 'CONCLUSA', statusLabel = 'Conclusa'] =
            STATUSES.find(([names]) => names.test(status)) ?? [];
          const begins = instantOf(from);
          // A table for 20:00 stays upcoming until 02:00. An umbrella from 09:00 stays until its
          // end at 20:00, because that is later than 15:00. The zero makes bookings without an end
          // fall back on the six hours.
          const ends = Math.max(begins.getTime() + STAYS_UPCOMING_MS, until ? instantOf(until).getTime() : 0);
          // The booking of a guest who leaves a hotel early is over.
          const isUpcoming = ends > now && status !== 'CHECKED_OUT';
          // Cancelled bookings have no entry in `PAST_LABELS`, so they keep their tone and label.
          // A table left pending turns into "Mai confermata" with the tone `CONCLUSA`.
          const pastLabel = isUpcoming ? undefined : PAST_LABELS[statusTone];
          // Uses the exact start, not `isUpcoming`: a table for 20:00 can't be cancelled at 20:30,
          // although it is still listed as upcoming.
          const cancellable =
            cancel !== undefined &&
            begins.getTime() > now &&
            // Guests may arrive before the booked time.
            !IN_PROGRESS.test(status) &&
            ['ATTESA', 'CONFERMATA'].includes(statusTone);
          const shown: CustomerBooking = {
            ...booked,
            detailLines: [...booked.detailLines, ...(isUpcoming ? pendingLines : [])],
            restaurantName: name,
            restaurantSlug: slug,
            restaurantPhone: phone,
            statusTone: pastLabel ? 'CONCLUSA' : statusTone,
            statusLabel: pastLabel ?? statusLabel,
            when: begins.toISOString(),
            cancellable,
          };
          // The last three values are for the endpoints below. Only `shown` goes into the answer.
          return { shown, businessEmail, cancel, isUpcoming };
        },
      ),
    );
}

export function customerBookingRoutes(server: Server): void {
  const BOOKINGS = '/api/customer/me/bookings';

  server.get(BOOKINGS, customer, ({ platform, customer: account, query }) => {
    const upcoming = readAll(query, { scope: oneOf('upcoming', 'past') }).scope === 'upcoming';
    // Pages count from 0. A missing, zero or unreadable number gives page 0 or 20 items, so
    // `page=1` alone returns the items from 20 to 39.
    const [page, size] = [Number(query.page) || 0, Number(query.size) || 20];
    // `when` is an ISO instant in UTC, so comparing it as text sorts by time. Upcoming bookings
    // start with the nearest, past ones with the latest.
    const items = bookingsOf(platform, account)
      .flatMap(({ shown, isUpcoming }) => (isUpcoming === upcoming ? shown : []))
      .toSorted((one, other) => (upcoming ? 1 : -1) * one.when.localeCompare(other.when));
    return { items: items.slice(page * size, (page + 1) * size) };
  });

  server.post(`${BOOKINGS}/:kind/:id/cancel`, customer, ({ platform, customer: account, params, id }) => {
    // Searching the customer's own list makes somebody else's booking look the same as one that
    // doesn't exist.
    const { shown, businessEmail, cancel } =
      bookingsOf(platform, account).find(({ shown: one }) => one.kind === params.kind && one.id === id) ??
      refuse(404, 'Questa prenotazione non esiste.');
    if (!shown.cancellable)
      refuse(409, 'Questa prenotazione non si può più disdire da qui: contatta il locale.');
    // `cancellable` is only true if there is a `cancel`, so the call does run here. `shown` was
    // built before and keeps the details for the email.
    cancel?.();
    if (!businessEmail) return;
    // Turns the UTC instant back into Italian time, so that 18:00 UTC in July reads 20:00.
    const { day, time } = inItaly(new Date(shown.when));
    platform.mail.send({
      to: businessEmail,
      subject: `Prenotazione disdetta: ${shown.headline}`,
      text: `${account.name || account.email} ha disdetto: ${shown.headline}, ${longItalianDate(day)} alle ${time}.`,
    });
  });
}
