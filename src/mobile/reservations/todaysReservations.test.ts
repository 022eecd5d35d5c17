/*
 * Checks which reservations the phone lists around midnight, which ones count as late, and how
 * requests for other days are picked and sorted.
 */
import { expect, test } from 'vitest';
import type { Reservation } from '../../reservations/records/reservationRecords';
import { isLate, requestsForLater, reservationsOfService } from './todaysReservations';

/**
 * Splits one string into date and time: '2027-01-03T12:30' gives '2027-01-03' and '12:30'. Every
 * booking has id 1, so the tests compare guest names.
 */
const booked = (guestName: string, at: string, status: Reservation['status'] = 'CONFIRMED'): Reservation => ({
  id: 1,
  guestName,
  status,
  reservationDate: at.slice(0, 10),
  reservationTime: at.slice(11),
  guestsCount: 2,
});

/**
 * Listed out of time order, so the expected results also prove the sorting.
 */
const BOOKINGS = [
  booked('Ada', '2027-01-03T12:30'),
  booked('Bruno', '2027-01-02T23:45'),
  booked('Carla', '2027-01-02T21:00', 'ARRIVED'),
];

// A service runs past midnight: at 00:20 Bruno's 23:45 is still listed, and late by 35 minutes,
// while at 23:50 five minutes don't count yet. Carla has arrived and drops out after midnight.
test.each([
  ['before midnight', '2027-01-02T23:50+01:00', ['Carla', 'Bruno'], []],
  ['after midnight', '2027-01-03T00:20+01:00', ['Bruno', 'Ada'], ['Bruno']],
  ['in the morning', '2027-01-03T05:00+01:00', ['Ada'], []],
])('the phone lists the reservations of the current service %s', (_, time, shown, late) => {
  const now = Date.parse(time);
  const rows = reservationsOfService(BOOKINGS, now);
  expect(rows.map(({ guestName }) => guestName)).toEqual(shown);
  expect(rows.filter((row) => isLate(row, now)).map(({ guestName }) => guestName)).toEqual(late);
});

test('requests for other days are listed by date, and never count as late', () => {
  const now = Date.parse('2027-01-02T20:00+01:00');
  const asked = [
    booked('Dora', '2027-01-04T12:30', 'PENDING'),
    booked('Ezio', '2027-01-03T13:00', 'PENDING'),
    booked('Fabio', '2027-01-02T19:00', 'PENDING'),
  ];
  // Ada is on another day too but is already confirmed, and Fabio's request is for today, so both
  // are left out. Ezio comes before Dora by date, although he was added after her.
  const later = requestsForLater([...BOOKINGS, ...asked], now);
  expect(later.map(({ guestName }) => guestName)).toEqual(['Ezio', 'Dora']);
  expect(later.filter((row) => isLate(row, now))).toEqual([]);
});
