/*
 * Shows umbrella bookings to staff and records their decision on each. The list first brings
 * payments up to date, then adds the umbrella's labels and the payment terms to every booking. A
 * decision is checked against the booking's present status and the umbrella, then stored, and then
 * mailed to the guest unless it is a no-show.
 */
import {
  beachPeriodLabel,
  beachReservationOverdue,
  canMarkNoShow,
  type BeachDecision,
  type BeachReservation,
} from '../../src/beach/reservations/beachReservationsModel';
import { confirmCheckouts } from '../cassa/checkouts';
import { oneOf, readAll } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { advanceOf, paymentOfAdvance } from '../reservations/advances';
import { restaurants } from '../venue/venues';
import { releaseUnpaid } from './availability';
import {
  beachReservations,
  beachStaff,
  beachUmbrellas,
  umbrellaLabels,
  type StoredBeachReservation,
} from './beach';

/** Umbrella bookings, as staff see and answer them. */

/**
 * Tells staff how the guest has paid: not at all if they left the payment page. After a refund at the cash desk, guests
 * who come anyway pay at the beach. The venue may have kept a deposit.
 */
function termsOf(venue: Venue, { id, paymentMode, depositCents }: Stored<StoredBeachReservation>) {
  const payment = paymentOfAdvance(venue, advanceOf(venue, 'BEACH', id));
  // Without a payment, only PAY_AFTER still holds. Any other stored mode would claim money that
  // hasn't arrived, so staff get null.
  if (!payment) return { paymentMode: paymentMode === 'PAY_AFTER' ? paymentMode : null, depositCents: null };
  if (payment.status !== 'REFUNDED') return { paymentMode, depositCents };
  // The kept amount replaces the stored terms: a refund that held back 2000 cents shows as a
  // deposit of 2000, even if the guest had paid in full. If nothing was kept, the whole price is
  // due at the beach.
  return payment.keptCents
    ? { paymentMode: 'DEPOSIT' as const, depositCents: payment.keptCents }
    : { paymentMode: 'PAY_AFTER' as const, depositCents: null };
}

/**
 * Fields are copied one by one, so a new field of the stored booking reaches the client only when
 * it is added here.
 */
const describeReservation = (venue: Venue, booking: Stored<StoredBeachReservation>): BeachReservation => ({
  id: booking.id,
  ...umbrellaLabels(venue, booking.umbrellaId),
  reservationDate: booking.reservationDate,
  endDate: booking.endDate,
  guestName: booking.guestName,
  guestPhone: booking.guestPhone,
  guestEmail: booking.guestEmail,
  lettiniRequested: booking.lettiniRequested,
  status: booking.status,
  ...termsOf(venue, booking),
});

/** Tells the guest that the booking is confirmed or refused. */
export function mailOutcome(platform: Platform, venue: Venue, id: number): void {
  const booking = beachReservations(venue).get(id);
  if (!booking.guestEmail) return;
  // Any status other than CONFIRMED is worded as a refusal, so call this only after the decision
  // has been stored.
  const outcome = booking.status === 'CONFIRMED' ? 'confermata' : 'rifiutata';
  platform.mail.send({
    to: booking.guestEmail,
    subject: `${restaurants(platform).get(venue.id).name}: prenotazione ${outcome}`,
    text: `La tua prenotazione dell'ombrellone ${umbrellaLabels(venue, booking.umbrellaId).umbrellaNumber} (${beachPeriodLabel(booking)}) è stata ${outcome}.`,
  });
}

function decide(platform: Platform, venue: Venue, id: number, status: BeachDecision): void {
  // CONFIRMED and CANCELLED only answer a pending booking, so a second answer gets a 409. A
  // no-show follows its own rule, which also depends on the current day.
  const booking = beachReservations(venue).get(id);
  const isAllowed =
    status === 'NO_SHOW' ? canMarkNoShow(booking, platform.clock.today()) : booking.status === 'PENDING';
  if (!isAllowed) refuse(409, 'Questa prenotazione ora non si può cambiare così.');
  const umbrella = beachUmbrellas(venue).get(booking.umbrellaId);
  // A subscriber's umbrella blocks the confirmation only while the booking isn't overdue. An
  // overdue one can still be confirmed, and a refusal is possible in both cases.
  const isComing = !beachReservationOverdue(booking, platform.clock.today());
  if (status === 'CONFIRMED' && isComing && umbrella.status === 'ABBONATO')
    refuse(
      409,
      `L'ombrellone ${umbrella.number} ora è di un abbonato: rifiuta la richiesta, o liberalo prima.`,
    );
  // Store first: `mailOutcome` reads the booking again and takes its wording from the new status.
  beachReservations(venue).change(id, { status });
  if (status !== 'NO_SHOW') mailOutcome(platform, venue, id);
}

export const pendingBeachReservations = (venue: Venue) =>
  beachReservations(venue).where(({ status }) => status === 'PENDING');

export function beachReservationRoutes(server: Server): void {
  const PATH = '/api/beach/reservations';
  server.get(PATH, beachStaff, ({ platform, venue }) => {
    // The order matters: payments whose reports have arrived must be recorded before unpaid
    // bookings are released.
    confirmCheckouts(platform);
    releaseUnpaid(platform, venue);
    return beachReservations(venue)
      .all()
      .toReversed()
      .map((booking) => describeReservation(venue, booking));
  });
  server.get(`${PATH}/pending-count`, beachStaff, ({ venue }) => ({
    count: pendingBeachReservations(venue).length,
  }));
  server.put(`${PATH}/:id/status`, beachStaff, ({ platform, venue, id, body }) =>
    decide(platform, venue, id, readAll(body, { status: oneOf('CONFIRMED', 'CANCELLED', 'NO_SHOW') }).status),
  );
}
