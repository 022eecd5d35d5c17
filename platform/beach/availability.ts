import { beachReservationLastDay, holdsUmbrella } from '../../src/beach/reservations/beachReservationsModel';
import { HOUR } from '../kit/clock';
import type { Platform } from '../kit/platform';
import type { Venue } from '../kit/store';
import { beachRentals, beachReservations, beachUmbrellas } from './beach';

/** Rentals and reservations of an umbrella. Dates are compared as ISO strings, and periods include both ends. */

export const rentalDuring = (venue: Venue, umbrellaId: number, from: string, to = from) =>
  beachRentals(venue).find(
    (rental) =>
      rental.umbrellaId === umbrellaId &&
      !rental.cancelled &&
      rental.startDate <= to &&
      from <= rental.endDate,
  );

export const reservationDuring = (venue: Venue, umbrellaId: number, from: string, to = from) =>
  beachReservations(venue).find(
    (booking) =>
      booking.umbrellaId === umbrellaId &&
      holdsUmbrella(booking) &&
      booking.reservationDate <= to &&
      from <= beachReservationLastDay(booking),
  );

/** True if a guest can book the umbrella for all of these days. */
export function isBookable(venue: Venue, umbrellaId: number, from: string, to = from): boolean {
  const { active, status } = beachUmbrellas(venue).get(umbrellaId);
  return (
    active &&
    status === 'LIBERO' &&
    !rentalDuring(venue, umbrellaId, from, to) &&
    !reservationDuring(venue, umbrellaId, from, to)
  );
}

/** Cancels old bookings whose payment page was never opened. Others are cancelled when the guest leaves the page. */
export function releaseUnpaid(platform: Platform, venue: Venue): void {
  const limit = new Date(platform.clock.now().getTime() - 2 * HOUR).toISOString();
  const unpaid = beachReservations(venue).where(
    ({ status, createdAt }) => status === 'PENDING_PAYMENT' && createdAt < limit,
  );
  for (const { id } of unpaid) beachReservations(venue).change(id, { status: 'CANCELLED' });
}
