import type { BookingKind } from '../../src/reservations/booking/advancePayment';
import { chargeOf, payments, type PaymentDocument, type StoredPayment } from '../cassa/payments';
import { hotelStays } from '../hotel/stayRecords';
import { venueTable, type Stored, type Venue } from '../kit/store';

/** An amount to be paid in advance for a table, an umbrella or a room, and the payment that settled it. */

export interface Advance {
  id: number;
  kind: BookingKind;
  bookingId: number;
  /** Proves who booked. It is part of the address to which the payment page returns. */
  token: string;
  dueCents: number;
  /** The deposit: the part that the venue keeps if the guest cancels. */
  caparraCents: number;
  discountCents: number;
  /** The prepaid dishes, by VAT rate. A deposit has none. */
  sold?: StoredPayment['sold'];
  customerEmail: string | null;
  /** The booking and the guest's name, for the cash desk. */
  notes: string | null;
  /** The recipient, if the guest chose an invoice instead of a receipt. */
  invoice: PaymentDocument['invoice'];
  paymentId: number | null;
}

export const advances = venueTable<Advance>('advancePayments');

export const advanceOf = (venue: Venue, kind: BookingKind, bookingId: number) =>
  advances(venue).find((advance) => advance.kind === kind && advance.bookingId === bookingId);

export const paymentOfAdvance = (venue: Venue, advance: Stored<Advance> | undefined) =>
  payments(venue).find(({ id }) => id === advance?.paymentId);

/** Returns the hotel stay that was paid in advance with this payment. */
export function stayPaidWith(venue: Venue, payment: { id: number }) {
  const advance = advances(venue).find(({ kind, paymentId }) => kind === 'HOTEL' && paymentId === payment.id);
  return advance && hotelStays(venue).find(({ id }) => id === advance.bookingId);
}

/** Refunds a cancelled room: everything that the card paid, except for the deposit. Returns the refunded amount. */
export function refundStay(venue: Venue, { id, caparraCents }: { id: number; caparraCents: number }): number {
  const payment = paymentOfAdvance(venue, advanceOf(venue, 'HOTEL', id));
  if (payment?.status !== 'PAID') return 0;
  const refundedCents = Math.max(0, chargeOf(venue, payment, payment.tipAmountCents) - caparraCents);
  if (refundedCents > 0) payments(venue).change(payment.id, { status: 'REFUNDED', keptCents: caparraCents });
  return refundedCents;
}
