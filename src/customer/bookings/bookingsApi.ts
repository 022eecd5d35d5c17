import { apiClient, readRecordOr } from '../../core/http/apiClient';
import { asArray } from '../../core/text/values';
import { confirmedBy } from '../../ui/writing/unconfirmedWrites';
import { customerListQuery } from '../customerQueries';

/** A table, umbrella, room or takeaway order. The server writes the texts, and decides if it can be cancelled. */
export interface CustomerBooking {
  kind: 'TABLE' | 'BEACH' | 'ROOM' | 'TAKEAWAY';
  /** Unique only within its kind. */
  id: number;
  headline: string;
  restaurantName?: string | null;
  restaurantSlug?: string | null;
  restaurantPhone?: string | null;
  statusLabel: string;
  statusTone: 'CONFERMATA' | 'ATTESA' | 'ANNULLATA' | 'CONCLUSA';
  when: string;
  detailLines?: string[] | null;
  cancellable: boolean;
}

export type BookingScope = 'upcoming' | 'past';

const BOOKINGS = '/api/customer/me/bookings';

export const customerBookingsQuery = (scope: BookingScope) =>
  customerListQuery<CustomerBooking>(['bookings', scope], async () => {
    const params = { scope, page: 0, size: 20 };
    const { items } = await readRecordOr<{ items?: unknown }>(BOOKINGS, {}, { params });
    return asArray(items);
  });

export const bookingKey = ({ kind, id }: CustomerBooking) => `${kind}-${id}`;

export async function cancelCustomerBooking({ kind, id }: CustomerBooking): Promise<void> {
  await apiClient.post(`${BOOKINGS}/${encodeURIComponent(kind)}/${id}/cancel`);
}

/** A cancelled booking may also be missing from the list. */
export const isCancelled = (booking: CustomerBooking) =>
  confirmedBy(
    customerBookingsQuery('upcoming'),
    (all) => !all.some((one) => bookingKey(one) === bookingKey(booking) && one.statusTone !== 'ANNULLATA'),
  );
