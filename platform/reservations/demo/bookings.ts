/*
 * Fills the demo's osteria with table bookings from yesterday to the day after tomorrow, reckoned
 * from the clock so that they are current whenever the demo starts.
 */
import type { ReservationStatus } from '../../../src/reservations/records/reservationRecords';
import type { Demo } from '../../kit/area';
import { DAY, inItaly } from '../../kit/clock';
import { freeTable } from '../availability';
import { reservations } from '../reservations';

type Booking = [
  daysAhead: number,
  time: string,
  name: string,
  guests: number,
  status: ReservationStatus,
  notes?: string,
];

/**
 * The index of a row becomes the last digit of its phone number.
 */
const BOOKINGS: Booking[] = [
  [-1, '20:00', 'Davide Greco', 2, 'NO_SHOW'],
  [0, '19:30', 'Elena Marchetti', 2, 'CONFIRMED', 'Anniversario: un tavolo tranquillo.'],
  [0, '20:00', 'Paolo Ferri', 5, 'PENDING', 'Un seggiolone, e una persona celiaca.'],
  [0, '21:00', 'Studio Bellini', 8, 'CONFIRMED'],
  [1, '13:00', 'Sara Lombardi', 4, 'CONFIRMED'],
  [2, '20:30', 'Marco De Luca', 3, 'PENDING'],
];

export function takeBookings({ platform, osteria }: Demo): void {
  const now = platform.clock.now();
  for (const [index, [daysAhead, time, guestName, guests, status, notes]] of BOOKINGS.entries()) {
    const { day } = inItaly(new Date(now.getTime() + daysAhead * DAY));
    // `freeTable` sees the rows added so far, so today's 20:00 party avoids the table given to
    // 19:30 if their stays overlap. Without a free table, `tableId` is undefined.
    reservations(osteria).add({
      guestName,
      guestPhone: `+39 333 555 010${index}`,
      guestsCount: guests,
      reservationDate: day,
      reservationTime: time,
      status,
      notes,
      tableId: freeTable(osteria, { guests }, day, time)?.id,
      createdAt: new Date(now.getTime() - 2 * DAY).toISOString(),
    });
  }
}
