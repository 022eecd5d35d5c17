import { queryOptions } from '@tanstack/react-query';
import { RESERVATIONS_CHANGED_EVENT } from '../../core/badges/badgeEvents';
import { readList } from '../../core/http/apiClient';
import { withDefaults } from '../../core/http/withDefaults';

/** Table bookings as the server stores them. The dining room and the cash desk read them, too. */

export const RESERVATION_STATUSES = ['PENDING', 'CONFIRMED', 'ARRIVED', 'NO_SHOW', 'CANCELLED'] as const;
export type ReservationStatus = (typeof RESERVATION_STATUSES)[number];
export type MenuChoiceTiming = 'AT_RESTAURANT' | 'PRE_ORDER';

interface SelectedDish {
  id: number;
  name: string;
  quantity?: number | null;
  /** The price per unit, in euros. */
  price?: number | null;
}

export interface Reservation {
  id: number;
  guestName: string;
  status: ReservationStatus;
  /** Date and time in the venue's time zone. */
  reservationDate: string;
  reservationTime: string;
  guestsCount: number;
  guestPhone?: string | null;
  guestEmail?: string | null;
  notes?: string | null;

  tableId?: number | null;
  /** Null despite a `tableId` if the table was removed. */
  tableNumber?: number | null;
  menuEventId?: number | null;
  menuEventTitle?: string | null;
  fixedMenuName?: string | null;
  menuChoiceTiming?: MenuChoiceTiming | null;
  selectedDishes?: SelectedDish[] | null;

  paymentRequestId?: number | null;
  paymentStatus?: string | null;
  paymentMethod?: string | null;
  /** Without the tip. */
  amountPaidCents?: number | null;
  /** The part of `amountPaidCents` that is a deposit, to be taken off the bill. */
  caparraCents?: number | null;
  tipAmountCents?: number | null;
  discountCents?: number | null;
  receiptStatus?: string | null;
}

const tidyReservation = withDefaults<Reservation>({ guestName: '', reservationTime: '' });

export const RESERVATIONS_PATH = '/api/reservations';

/** Makes the badges refresh their counts. */
const notifyReservationsChanged = () => window.dispatchEvent(new Event(RESERVATIONS_CHANGED_EVENT));

export const reservationsQuery = queryOptions({
  queryKey: ['reservations'],
  async queryFn() {
    const reservations = await readList<Reservation>(RESERVATIONS_PATH);
    notifyReservationsChanged();
    return reservations.map(tidyReservation);
  },
  staleTime: 0,
  refetchInterval: 60_000,
});
