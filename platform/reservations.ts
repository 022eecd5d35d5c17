import { venueTable } from './kit/store';

/** Tables that guests have asked for. */
interface Reservation {
  id: number;
  status: 'PENDING' | 'CONFIRMED' | 'ARRIVED' | 'CANCELLED' | 'NO_SHOW';
  /** 2026-03-05 */
  reservationDate: string;
}

export const reservations = venueTable<Reservation>('reservations');
