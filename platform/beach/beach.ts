import type { BeachLayout, BeachRental, BeachRow, BeachUmbrella } from '../../src/beach/beachModel';
import type { BeachOrder } from '../../src/beach/orders/beachOrdersModel';
import type { BeachReservation } from '../../src/beach/reservations/beachReservationsModel';
import type { PaymentDocument } from '../cassa/payments';
import { venueRecord, venueTable, type Venue } from '../kit/store';
import { staff } from '../venue/staff';

/** The records of a beach club. */

export interface StoredUmbrella extends Omit<
  BeachUmbrella,
  'rentedToName' | 'rentedUntil' | 'rentalDaysRemaining'
> {
  /** Part of the address in the printed QR code. Proves that a guest is at the umbrella. */
  qrToken: string;
}

export type StoredRental = Omit<BeachRental, 'umbrellaNumber' | 'status' | 'active' | 'daysRemaining'> & {
  cancelled: boolean;
};

export type StoredBeachReservation = BeachReservation & { createdAt: string; customerUserId?: number | null };

export interface StoredBeachOrder extends BeachOrder {
  umbrellaId: number;
  totalCents: number;
  /** The price of one unit of each line, with its options and before the discount. */
  lineCents?: number[];
  customerUserId: number | null;
  paid: boolean;
  invoice: PaymentDocument['invoice'] | null;
}

export const beachUmbrellas = venueTable<StoredUmbrella>('beachUmbrellas');
export const beachRows = venueTable<BeachRow & { displayOrder: number }>('beachRows');
export const beachSectors = venueTable<BeachRow & { displayOrder: number }>('beachSectors');
export const beachRentals = venueTable<StoredRental>('beachRentals');
export const beachReservations = venueTable<StoredBeachReservation>('beachReservations');
export const beachOrders = venueTable<StoredBeachOrder>('beachOrders');
export const beachView = venueRecord<Pick<BeachLayout, 'seaSide' | 'layoutMode'>>('beachView', {
  seaSide: 'TOP',
  layoutMode: 'FLOW',
});
export const beachLoyalty = venueRecord('beachLoyalty', { enabled: false, discountPercent: 0 });

export const beachStaff = staff('BEACH');

/** The umbrella's fields for bookings, orders and rentals. */
export function umbrellaLabels(venue: Venue, umbrellaId: number) {
  const { number, rowLabel } = beachUmbrellas(venue).get(umbrellaId);
  return { umbrellaId, umbrellaNumber: number, umbrellaRowLabel: rowLabel };
}
