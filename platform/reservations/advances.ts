import type { BookingKind } from '../../src/reservations/booking/advancePayment';
import { chargeOf, payments, type PaymentDocument, type StoredPayment } from '../cassa/payments';
import { hotelStays } from '../hotel/stayRecords';
import { venueTable, type Stored, type Venue } from '../kit/store';

/** What guests are asked to pay ahead for a table, an umbrella or a room, and the payment that came of it. */

export interface Advance {
  id: number;
  kind: BookingKind;
  bookingId: number;
  /** Proves who booked. It is part of the payment page's return address. */
  token: string;
  dueCents: number;
  /** The part of it that the venue keeps when the guest cancels. */
  caparraCents: number;
  discountCents: number;
  /** The dishes that are paid with it, by VAT rate. A deposit is for none. */
  sold?: StoredPayment['sold'];
  customerEmail: string | null;
  /** What was booked, and by whom, for the cash desk. */
  notes: string | null;
  /** The recipient, where the guest chose an invoice in place of the receipt. */
  invoice: PaymentDocument['invoice'];
  paymentId: number | null;
}

export const advances = venueTable<Advance>('advancePayments');

export const advanceOf = (venue: Venue, kind: BookingKind, bookingId: number) =>
  advances(venue).find((advance) => advance.kind === kind && advance.bookingId === bookingId);

export const paymentOfAdvance = (venue: Venue, advance: Stored<Advance> | undefined) =>
  payments(venue).find(({ id }) => id === advance?.paymentId);

/** The room that was paid ahead with this payment. */
export function stayPaidWith(venue: Venue, payment: { id: number }) {
  const advance = advances(venue).find(({ kind, paymentId }) => kind === 'HOTEL' && paymentId === payment.id);
  return advance && hotelStays(venue).find(({ id }) => id === advance.bookingId);
}

/** What goes back to a guest whose room is cancelled: all that his card paid, less the deposit. */
export function refundStay(venue: Venue, { id, caparraCents }: { id: number; caparraCents: number }): number {
  const payment = paymentOfAdvance(venue, advanceOf(venue, 'HOTEL', id));
  if (payment?.status !== 'PAID') return 0;
  const refundedCents = Math.max(0, chargeOf(venue, payment, payment.tipAmountCents) - caparraCents);
  if (refundedCents > 0) payments(venue).change(payment.id, { status: 'REFUNDED', keptCents: caparraCents });
  return refundedCents;
}
