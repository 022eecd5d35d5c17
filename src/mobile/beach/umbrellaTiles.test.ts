/*
 * Checks how an umbrella's own status and its booking combine into a tile, which rental is
 * current, and how bookings are ordered around a day. The day is passed in as 10 July 2026, so the
 * results don't depend on the clock.
 */
import { expect, it } from 'vitest';
import type { BeachRental, BeachUmbrella } from '../../beach/beachModel';
import { currentRental } from '../../beach/rentals/rentalsModel';
import { currentFirst, type BeachReservation } from '../../beach/reservations/beachReservationsModel';
import { umbrellaDays } from '../../beach/umbrellaDay';
import { buildUmbrellaTiles } from './umbrellaTiles';

// In the first row the booking ended on the 9th without a decision, and being late outranks the
// season ticket. In the last row a booking for the 17th leaves the umbrella free today, yet the
// tile still carries the pending flag.
it.each([
  ['ABBONATO', 'PENDING', '08', '09', 'in ritardo', true],
  ['OCCUPATO', 'PENDING', '09', '10', 'da confermare', true],
  ['ABBONATO', 'CONFIRMED', '10', '10', 'abbonato', false],
  ['LIBERO', 'CONFIRMED', '10', '12', 'prenotato', false],
  ['LIBERO', 'NO_SHOW', '10', '12', 'libero', false],
  ['LIBERO', 'PENDING', '17', '17', 'libero', true],
])(
  'on 10 July, an umbrella (%s) with a %s booking from %s to %s July shows "%s"',
  (own, status, from, to, state, reservationPending) => {
    const booking = {
      umbrellaId: 1,
      status,
      reservationDate: `2026-07-${from}`,
      endDate: `2026-07-${to}`,
    } as BeachReservation;
    // The id links the umbrella to the booking. It must be active, or the filter would drop it and
    // leave no tile to check.
    const umbrellas = [{ id: 1, status: own, active: true } as BeachUmbrella];
    const [tile] = buildUmbrellaTiles(umbrellas, umbrellaDays(umbrellas, [booking], '2026-07-10'));
    expect(tile).toMatchObject({ state, reservationPending });
  },
);

// Next week's rental is listed first, so simply taking the first active one would fail the test.
it("freeing an umbrella ends today's rental, not next week's", () => {
  const rentals = [
    { id: 2, status: 'ACTIVE', endDate: '2026-07-20' },
    { id: 1, active: true, endDate: '2026-07-10' },
  ] as BeachRental[];
  expect(currentRental(rentals, { rentedUntil: '2026-07-10' })?.id).toBe(1);
});

// Current and future days run forwards, while past days run backwards from the most recent.
it('current and future bookings come before past ones', () => {
  const days = ['06-01', '07-09', '07-10', '07-30'].map((day) => ({ reservationDate: `2026-${day}` }));
  const shown = currentFirst(days as BeachReservation[], '2026-07-10');
  expect(shown.map(({ reservationDate }) => reservationDate.slice(5))).toEqual([
    '07-10',
    '07-30',
    '07-09',
    '06-01',
  ]);
});
