/*
 * Checks how many umbrellas count as taken on one day, using a separate umbrella for each reason
 * to count or not to count.
 */
import { expect, test } from 'vitest';
import type { BeachReservation } from './reservations/beachReservationsModel';
import { takenToday } from './umbrellaDay';

test('an umbrella is taken by who rents it, has booked it or has the season, and not by an old request', () => {
  const umbrella = (id: number, fields = {}) => ({
    id,
    active: true,
    status: 'LIBERO' as const,
    rentedToName: null,
    ...fields,
  });
  const booking = (umbrellaId: number, day: string, status = 'CONFIRMED') =>
    ({ umbrellaId, reservationDate: day, endDate: day, status }) as BeachReservation;
  const umbrellas = [
    umbrella(1, { rentedToName: 'Sanna', status: 'OCCUPATO' }),
    umbrella(2, { status: 'ABBONATO' }),
    umbrella(3),
    umbrella(4),
    umbrella(5),
    umbrella(6, { active: false, status: 'ABBONATO' }),
  ];
  const bookings = [
    booking(3, '2026-07-10'),
    booking(4, '2026-07-01', 'PENDING'),
    booking(5, '2026-07-10', 'CANCELLED'),
  ];
  // Umbrellas 1, 2 and 3 count: rented, season and confirmed booking. Umbrella 4 has only an
  // unanswered request for an earlier day, 5 a cancelled booking, and 6 is inactive despite its
  // season status.
  expect(takenToday(umbrellas, bookings, '2026-07-10')).toBe(3);
});
