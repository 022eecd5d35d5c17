import type { Reservation } from '../../src/reservations/records/reservationRecords';
import { venueTable, type Venue } from '../kit/store';

/** Fields that aren't stored, but looked up whenever staff ask for them. */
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
  /** The customer who was signed in when booking. */
  customerUserId?: number | null;
  /** Where the party sits. Until the given time, orders at that table belong to the reservation. */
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

/**
 * Called when the party has left, so that its deposit isn't deducted from the next party's bill. If the next party has
 * already arrived, it stays seated: none of the closed orders is its own.
 */
export function unseatAt(
  venue: Venue,
  tableNumber: number,
  closed: readonly { reservationId?: number | null }[],
): void {
  for (const { id } of reservations(venue).where(({ seated }) => seated?.tableNumber === tableNumber))
    if (closed.length === 0 || closed.some(({ reservationId }) => reservationId === id))
      reservations(venue).change(id, { seated: null });
}
