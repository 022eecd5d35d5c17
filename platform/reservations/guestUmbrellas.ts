/*
 * Lets guests list a beach club's umbrellas for a period, book one and pay in advance. Listing and
 * booking share their checks: the period is validated and unpaid bookings are released before
 * closed days and free umbrellas are looked up. A booking with nothing due now is stored as
 * PENDING. Any other waits as PENDING_PAYMENT, and its guest gets a token for the checkout, which
 * then confirms or cancels it.
 */
import { beachAmounts, type BeachBookingInfo } from '../../src/reservations/beach/beachBookingModel';
import { beachDays, dayKeysBetween, longItalianDate } from '../../src/reservations/booking/bookingDays';
import { isBookable, releaseUnpaid } from '../beach/availability';
import { beachReservations, beachUmbrellas } from '../beach/beach';
import { beachBookingConfig } from '../beach/bookingConfig';
import { layoutOf } from '../beach/layout';
import { takesUmbrellaBookings } from '../beach/offer';
import { mailOutcome } from '../beach/reservations';
import { payingGuest } from '../cassa/paymentClock';
import { signedInCustomer } from '../customer/customers';
import { inItaly } from '../kit/clock';
import { atLeast, calendarDay, emailAddress, filledText, flag, integer, readAll } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { guest, type GuestRequest } from '../ordering/guests';
import { isClosedOn, isClosedForToday } from '../venue/openingHours';
import { advanceCheckouts, askAdvance, collectsOnline, paymentChoicesOf } from './advancePayments';

/** Umbrella bookings by guests: a request that the club answers, or a payment that confirms the booking. */

type GuestCall = Request & GuestRequest;

/**
 * Also false for an id that the venue doesn't have, because `find` then returns undefined.
 */
const awaitsPayment = (venue: Venue, id: number) =>
  beachReservations(venue).find((row) => row.id === id)?.status === 'PENDING_PAYMENT';

const umbrellaCheckouts = advanceCheckouts('BEACH', {
  isOpen: ({ venue, id }) => awaitsPayment(venue, id),
  onPaid({ platform, venue, id }) {
    beachReservations(venue).change(id, { status: 'CONFIRMED' });
    mailOutcome(platform, venue, id);
  },
  // Release the umbrella, because the guest comes back to an empty form.
  onAbandoned({ venue, id }) {
    // Looks at the status again, so that a booking that is already confirmed or cancelled keeps
    // its status.
    if (awaitsPayment(venue, id)) beachReservations(venue).change(id, { status: 'CANCELLED' });
  },
});

/**
 * Feeds both the guest's form and the calculation in `book`, so the two work from the same
 * settings.
 */
function bookingInfo(venue: Venue): BeachBookingInfo {
  const { caparraPerUmbrellaDayCents, allowOnsitePayment } = beachBookingConfig(venue).get();
  return {
    caparraPerUmbrellaDayCents,
    allowOnsitePayment,
    onlinePaymentAvailable: collectsOnline(venue),
    ...paymentChoicesOf(venue),
  };
}

/**
 * The days are compared as text, which relies on keys that sort by date. Today is still allowed,
 * and so is a period of a single day.
 */
function checkPeriod({ platform, venue }: GuestCall, start: string, end: string): void {
  if (!takesUmbrellaBookings(venue)) refuse(409, 'Questo lido non accetta prenotazioni online.');
  if (start < platform.clock.today() || end < start) refuse(400, 'Il periodo non è valido.');
  // Has to come before the callers ask `isBookable`, so that bookings whose payment never came no
  // longer hold their umbrellas.
  releaseUnpaid(platform, venue);
}

/**
 * Returns the first closed day of the period, or undefined if there is none. From the 10th to the
 * 12th with the 11th closed, it returns the 11th, which `book` names in its refusal. Today is
 * judged by the present moment, the other days by their date alone.
 */
function closedDay({ platform, venue }: GuestCall, start: string, end: string): string | undefined {
  const present = inItaly(platform.clock.now());
  return dayKeysBetween(start, end).find((day) =>
    day === present.day ? isClosedForToday(venue, present) : isClosedOn(venue, day),
  );
}

function listUmbrellas(request: GuestCall) {
  const { venue, query } = request;
  const { start, end } = readAll(query, { start: calendarDay, end: calendarDay });
  checkPeriod(request, start, end);
  // A single closed day makes every umbrella unavailable for the whole period, but they all stay
  // in the list.
  const isOpen = !closedDay(request, start, end);
  return beachUmbrellas(venue)
    .where(({ active }) => active)
    .map(({ id, number, rowLabel, sector, lettiniCount, priceCents, posX, posY }) => ({
      id,
      number,
      rowLabel,
      sector,
      lettiniCount,
      priceCents,
      posX,
      posY,
      available: isOpen && isBookable(venue, id, start, end),
    }));
}

function book(request: GuestCall) {
  const { platform, venue, body } = request;
  // `wish` is stored as it is, so `payFull` is split off: it only steers the calculation of the
  // amounts.
  const { payFull, ...wish } = readAll(body, {
    umbrellaId: integer,
    reservationDate: calendarDay,
    endDate: calendarDay,
    guestName: filledText,
    guestPhone: filledText,
    guestEmail: emailAddress,
    lettiniRequested: atLeast(0, integer),
    payFull: flag,
  });
  const { umbrellaId, reservationDate, endDate } = wish;
  checkPeriod(request, reservationDate, endDate);
  const closed = closedDay(request, reservationDate, endDate);
  if (closed) refuse(409, `Il lido è chiuso ${longItalianDate(closed)}: scegli altri giorni.`);
  // Asked again because another guest may have booked since the list was loaded. Nothing awaits
  // between here and `add`, so no other request can take the umbrella in between.
  if (!isBookable(venue, umbrellaId, reservationDate, endDate))
    refuse(409, 'Questo ombrellone è appena stato preso: scegline un altro.');
  const { number, priceCents, lettiniCount } = beachUmbrellas(venue).get(umbrellaId);
  // An umbrella without a count is treated as having 0, so even a request for one is refused.
  if (wish.lettiniRequested > (lettiniCount ?? 0))
    refuse(400, 'Questo ombrellone non ha così tanti lettini.');

  const amounts = beachAmounts(
    bookingInfo(venue),
    priceCents ?? 0,
    beachDays(reservationDate, endDate),
    payFull,
  );
  if (amounts.isBlocked) refuse(409, 'Il pagamento online ora non è disponibile: contatta lo stabilimento.');
  const dueCents = amounts.dueNowCents;
  // The deposit can't exceed what is paid now: with a deposit of 2000 cents but only 1500 due,
  // 1500 is recorded.
  const caparraCents = Math.min(amounts.depositCents, dueCents);
  const paysAhead = amounts.payFull ? 'PAY_BEFORE' : 'DEPOSIT';
  // Added before the payment is requested, because `askAdvance` needs the new id.
  const { id, status } = beachReservations(venue).add({
    ...wish,
    status: dueCents > 0 ? 'PENDING_PAYMENT' : 'PENDING',
    paymentMode: dueCents > 0 ? paysAhead : 'PAY_AFTER',
    // Store no deposit if the guest pays everything. Otherwise, it would look as if they still owed the rest.
    depositCents: amounts.payFull ? null : caparraCents,
    customerUserId: signedInCustomer(request)?.id,
    createdAt: platform.clock.now().toISOString(),
  });
  // Nothing is due, so no advance is requested and the answer carries no token.
  if (dueCents === 0) return { id, status };
  const { token } = askAdvance(venue, {
    kind: 'BEACH',
    bookingId: id,
    dueCents,
    caparraCents,
    customerEmail: wish.guestEmail,
    notes: `Ombrellone ${number} · ${wish.guestName}`,
  });
  return { id, status, prepayToken: token };
}

export function guestUmbrellaRoutes(server: Server): void {
  const BASE = '/api/public/:slug/beach';
  server.get(`${BASE}/booking-info`, guest, ({ venue }) => bookingInfo(venue));
  server.get(`${BASE}/layout`, guest, ({ venue }) => layoutOf(venue));
  server.get(`${BASE}/availability`, payingGuest, listUmbrellas);
  server.post(`${BASE}/reservations`, payingGuest, book);
  server.post(`${BASE}/reservations/:id/prepay-checkout`, payingGuest, umbrellaCheckouts.open);
  server.post(`${BASE}/verify-reservation-payment`, payingGuest, umbrellaCheckouts.verify);
}
