import type { Reservation } from '../../src/reservations/records/reservationRecords';
import { venueTable, type Venue } from '../kit/store';

/** What is looked up whenever the staff ask. */
type LookedUp =
  | 'tableNumber'
  | 'menuEventTitle'
  | 'paymentRequestId'
  | 'paymentStatus'
  | 'paymentMethod'
  | 'amountPaidCents'
  | 'tipAmountCents'
  | 'discountCents'
  | 'receiptStatus';

export interface StoredReservation extends Omit<Reservation, LookedUp> {
  createdAt: string;
  /** Who was signed in when he booked. */
  customerUserId?: number | null;
  /** Once the party has arrived: until then, what is ordered at this table is theirs. */
  seated?: { tableNumber: number; until: string } | null;
}

export const reservations = venueTable<StoredReservation>('reservations');

export const reservationSeatedAt = (venue: Venue, tableNumber: number | null | undefined, now: string) =>
  reservations(venue)
    .where(
      ({ status, seated }) =>
        status === 'ARRIVED' && !!seated && seated.tableNumber === tableNumber && now < seated.until,
    )
    .at(-1);

/** The party has left: whoever sits there next gets nothing of its deposit. */
export function unseatAt(venue: Venue, tableNumber: number): void {
  for (const { id } of reservations(venue).where(({ seated }) => seated?.tableNumber === tableNumber))
    reservations(venue).change(id, { seated: null });
}
