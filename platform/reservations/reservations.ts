import { venueTable } from '../kit/store';

/** Tables that guests have asked for. */
interface Reservation {
  id: number;
  status: 'PENDING' | 'CONFIRMED' | 'ARRIVED' | 'CANCELLED' | 'NO_SHOW';
  /** 2026-03-05 */
  reservationDate: string;
  /** 20:30 */
  reservationTime?: string;
  guestsCount?: number;
  /** What the guest paid ahead, to be taken off the bill. */
  caparraCents?: number;
}

export const reservations = venueTable<Reservation>('reservations');
