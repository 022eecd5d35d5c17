import { leavesBillOwed, type CorrectionRequest } from '../../src/cassa/deposits/caparraVersata';
import { rimborsabile } from '../../src/cassa/desk/rimborsoScontrino';
import { formatEuroCents } from '../../src/core/text/money';
import { voidReceipt } from './fiscal';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Venue } from '../kit/store';
import {
  chargeOf,
  depositOf,
  isBookingPayment,
  isOwed,
  markOrders,
  ordersOf,
  payments,
  reservationOf,
  totalOf,
  type Payment,
  type StoredPayment,
} from './payments';
import { earnPoints, takeBackPoints } from '../marketing/loyalty';
import { hotelStays } from '../hotel/stayRecords';
import { advances, stayPaidWith } from '../reservations/advances';
import { readProgress } from './splitSessions';
import { linesOf } from './vat';
import { reservations } from '../reservations/reservations';
import { orders } from '../service/orders';
import { restaurants } from '../venue/venues';

/** Completes, cancels and refunds payments. Each step can only happen once. */

/** Marks a request as paid. Other requests no longer ask for the orders that it covers. */
export function settlePayment(
  platform: Platform,
  venue: Venue,
  id: number,
  fields: Partial<Pick<StoredPayment, 'tipAmountCents' | 'customerEmail'>> = {},
): Payment {
  const payment = payments(venue).get(id);
  if (payment.status === 'PAID') refuse(409, 'Questo conto è già stato pagato.');
  if (payment.status !== 'PENDING') refuse(409, 'Questa richiesta di pagamento non è più aperta.');
  // Leave out orders that others have paid, so that they stay paid if this payment is refunded.
  const isShare = payment.splitSessionId !== null;
  const paidFor = ordersOf(venue, payment).filter((order) => isShare || isOwed(order));
  const settled = payments(venue).change(id, {
    ...fields,
    status: 'PAID',
    orderIds: paidFor.map((order) => order.id),
    // Staff may have marked the party's arrival after it requested the bill.
    reservationId: payment.reservationId ?? reservationOf(paidFor),
    totalCents: totalOf(venue, payment),
    caparraAlreadyPaidCents: depositOf(venue, payment),
    settledAt: platform.clock.now().toISOString(),
    sold: paidFor.flatMap((order) => linesOf(venue, order)),
  });
  const shared = readProgress(venue, settled);
  const covering = shared ? shared.completing : settled;
  if (covering) markOrders(venue, covering, 'PAID');
  closeEmptyRequests(venue);
  earnPoints(platform, venue, settled, totalOf(venue, settled));
  return settled;
}

/** Cancels the requests whose orders were all paid in another way, or removed from the bill. */
export function closeEmptyRequests(venue: Venue): void {
  const empty = payments(venue).where(
    (payment) => payment.status === 'PENDING' && !ordersOf(venue, payment).some(isOwed),
  );
  for (const { id } of empty) payments(venue).change(id, { status: 'CANCELLED' });
}

/** Cancels a request. Its orders are still owed. */
export function cancelPayment(venue: Venue, payment: Payment): void {
  if (payment.status !== 'PENDING') refuse(409, 'Questa richiesta di pagamento non è più aperta.');
  payments(venue).change(payment.id, { status: 'CANCELLED' });
  const others = payments(venue).where(({ status }) => status === 'PENDING');
  const isAskedFor = others.some(({ orderIds }) => orderIds.some((id) => payment.orderIds.includes(id)));
  if (!isAskedFor) markOrders(venue, payment, null);
}

export function refundPayment(platform: Platform, venue: Venue, payment: Payment): void {
  if (!rimborsabile(payment)) refuse(409, 'Si può rimborsare solo un pagamento con carta già incassato.');
  giveBack(platform, venue, payment, true);
}

/** Returns how much of a booking's deposit the venue keeps. A refunded deposit is no longer deducted from the bill. */
function settleDeposit(venue: Venue, payment: Payment, keepsDeposit: boolean): number {
  const advance = advances(venue).find(({ paymentId }) => paymentId === payment.id);
  const caparraCents = keepsDeposit ? (advance?.caparraCents ?? 0) : 0;
  const booking =
    isBookingPayment(payment) && reservations(venue).find(({ id }) => id === payment.reservationId);
  if (booking) reservations(venue).change(booking.id, { caparraCents });
  // After a refund at the cash desk, guests who come anyway pay at the hotel.
  const stay = stayPaidWith(venue, payment);
  const left = { paidAmountCents: caparraCents, caparraCents, tassaSoggiornoIncassataOnlineCents: 0 };
  if (stay) hotelStays(venue).change(stay.id, left);
  return caparraCents;
}

function giveBack(platform: Platform, venue: Venue, payment: Payment, keepsDeposit: boolean): void {
  const keptCents = settleDeposit(venue, payment, keepsDeposit);
  payments(venue).change(payment.id, { status: 'REFUNDED', keptCents });
  takeBackPoints(platform, venue, payment.id);
  // A share belongs to one guest, so the table's orders stay paid.
  if (payment.splitSessionId === null) markOrders(venue, payment, 'REFUNDED');
  if (!payment.customerEmail) return;
  const amount = formatEuroCents(chargeOf(venue, payment, payment.tipAmountCents) - keptCents);
  const kept = keptCents > 0 ? ` La caparra di ${formatEuroCents(keptCents)} resta al locale.` : '';
  const { name } = restaurants(platform).get(venue.id);
  platform.mail.send({
    to: payment.customerEmail,
    subject: `Rimborso da ${name}`,
    text: `${name} ti ha rimborsato ${amount}.${kept}`,
  });
}

/** Voids the receipt and refunds the money. If the receipt can't be voided, nothing changes. */
export function correctPayment(
  platform: Platform,
  venue: Venue,
  payment: Payment,
  correction: CorrectionRequest,
): void {
  if (payment.paymentMethod !== 'STRIPE' && !correction.cashRefundConfirmed)
    refuse(400, 'Conferma di aver restituito l’importo dalla cassa.');
  voidReceipt(venue, payment.id, correction);
  if (payment.status === 'PAID')
    giveBack(platform, venue, payment, correction.reason === 'DISDETTA_CAPARRA_TRATTENUTA');
  if (leavesBillOwed(correction.reason)) oweAgain(venue, payment);
}

/** Makes the orders unpaid, so that guests can request the bill again and get the right document. */
function oweAgain(venue: Venue, payment: Payment): void {
  payments(venue).change(payment.id, { undone: true });
  for (const { id } of ordersOf(venue, payment)) orders(venue).change(id, { paymentStatus: null });
}
