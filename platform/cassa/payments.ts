import type { PaymentRequest } from '../../src/cassa/cassaModel';
import type { InvoiceField } from '../../src/cassa/fiscal/invoiceRequest';
import { eurosToCents } from '../../src/core/text/money';
import type { Platform } from '../kit/platform';
import { fingerprint, sameText } from '../kit/secrets';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { openOrdersAt, orders, type StoredOrder } from '../service/orders';
import { reservations } from '../reservations/reservations';

/** The amounts that guests owe, and the requests to pay them. */

/** Fields of a payment request that only the platform needs. */
interface PaymentFacts {
  orderIds: number[];
  /** The price of a share, or the amount paid in the end. Until then null, and calculated from the orders. */
  totalCents: number | null;
  /** The hash of the token that identifies the payer: the phone's for a share, otherwise one from the checkout. */
  payerPrint: string | null;
  customerEmail: string | null;
  settledAt: string | null;
  /** The sales by VAT rate. They are stored, because staff can delete an order after it was paid. */
  sold?: { rate: number; cents: number }[];
  /** True if the document was wrong and the money was returned, so that the bill is owed again. */
  undone?: boolean;
  /** The deposit that the venue kept when it refunded the rest of a cancelled booking. */
  keptCents?: number;
  document: PaymentDocument | null;
}

/** The document that the guest gets for a card payment. */
export interface PaymentDocument {
  choice: 'RECEIPT' | 'INVOICE' | 'BOTH' | 'AUTO_RECEIPT' | null;
  /** After this time, the guest gets a receipt automatically. */
  chooseUntil: string | null;
  invoice: Partial<Record<InvoiceField, string>> | null;
  invoicedAt?: string;
  invoiceUntil: string | null;
  /** When staff closed it without a document, after they had refunded the money. */
  dismissedAt?: string;
}

/** Fields that aren't stored, but calculated whenever the cash desk asks for them. */
type ComputedFields =
  | 'total'
  | 'receiptStatus'
  | 'splitPaidCovers'
  | 'splitGuestCount'
  | 'reservationDate'
  | 'reservationTime'
  | 'guestsCount';

export type StoredPayment = Omit<PaymentRequest, ComputedFields> & PaymentFacts;
export type Payment = Stored<StoredPayment>;

export const payments = venueTable<StoredPayment>('payments');

/** True if the payment concerns the cash desk. Card payments only do so once they are complete. */
export const isAtTheDesk = ({ status, paymentMethod }: Payment) =>
  paymentMethod !== 'STRIPE' || status === 'PAID' || status === 'REFUNDED';

/** True if the payment covers a part of the bill and of the deposit, or will do so. */
export const isStanding = ({ status, undone }: Payment) => status !== 'CANCELLED' && !undone;

// ── Amounts owed ────────────────────────────────────────────────────────────────────────────────────

export const isOwed = ({ paymentStatus }: Stored<StoredOrder>) =>
  paymentStatus !== 'PAID' && paymentStatus !== 'REFUNDED';

/** Returns the orders that the guests at the table still have to pay, without takeaway. */
export const owedOrdersAt = (venue: Venue, tableNumber: number) =>
  openOrdersAt(venue, tableNumber).filter((order) => order.orderType === 'TABLE' && isOwed(order));

export const costOf = (placed: readonly Stored<StoredOrder>[]) =>
  placed.reduce((cents, order) => cents + eurosToCents(order.total), 0);

export const ordersOf = (venue: Venue, { orderIds }: Pick<PaymentFacts, 'orderIds'>) =>
  orders(venue).where(({ id }) => orderIds.includes(id));

/** Returns the amount that the request asks for. It falls when others pay a part of the bill. */
export const totalOf = (venue: Venue, payment: Payment): number =>
  payment.totalCents ??
  Math.max(0, costOf(ordersOf(venue, payment).filter(isOwed)) - (payment.discountCents ?? 0));

/** True if the payment was made with the booking, before there were any orders. */
export const isBookingPayment = ({ reservationId, orderIds }: Payment) =>
  reservationId !== null && orderIds.length === 0;

/** Returns the amount paid in advance. Prepaid dishes count at full price, or guests would lose their discount. */
function creditOf(venue: Venue, reservationId: number | null): number {
  const ahead = payments(venue).find(
    (payment) =>
      payment.reservationId === reservationId && payment.status === 'PAID' && isBookingPayment(payment),
  );
  if (ahead) return totalOf(venue, ahead) + (ahead.discountCents ?? 0);
  return reservations(venue).find(({ id }) => id === reservationId)?.caparraCents ?? 0;
}

/** Returns the part of the advance payment that no other bill has used yet. */
export function depositFor(venue: Venue, placed: readonly Stored<StoredOrder>[]): number {
  const reservationId = reservationOf(placed);
  const used = payments(venue)
    .where((payment) => payment.reservationId === reservationId && isStanding(payment))
    .reduce((cents, { caparraAlreadyPaidCents }) => cents + (caparraAlreadyPaidCents ?? 0), 0);
  return Math.max(0, creditOf(venue, reservationId) - used);
}

/** Returns the deposit to deduct from this bill. If several bills are open, the first one to be paid gets it. */
export const depositOf = (venue: Venue, payment: Payment): number =>
  payment.caparraAlreadyPaidCents ??
  Math.min(depositFor(venue, ordersOf(venue, payment)), totalOf(venue, payment));

/** Returns the amount to charge, without the deposit. */
export const chargeOf = (venue: Venue, payment: Payment, tipCents: number) =>
  Math.max(0, totalOf(venue, payment) - depositOf(venue, payment)) + tipCents;

/** Returns the money received with this payment. A deposit was received earlier, on the day of the booking. */
export const takenCents = (venue: Venue, payment: Payment) => chargeOf(venue, payment, 0);

export const reservationOf = (placed: readonly Stored<StoredOrder>[]) =>
  placed.find((order) => order.reservationId)?.reservationId ?? null;

// ── Requests ────────────────────────────────────────────────────────────────────────────────────────

type NewPayment = Pick<StoredPayment, 'paymentMethod' | 'orderIds'> & Partial<StoredPayment>;

export function openPayment(platform: Platform, venue: Venue, fields: NewPayment): Payment {
  const placed = ordersOf(venue, fields);
  const last = placed.at(-1);
  const payment = payments(venue).add({
    status: 'PENDING',
    requestedAt: platform.clock.now().toISOString(),
    tableNumber: last?.tableNumber ?? null,
    orderType: last?.orderType ?? 'TABLE',
    requestedTime: last?.requestedTime ?? null,
    reservationId: reservationOf(placed),
    sessionMode: placed.some(({ ayceMode }) => ayceMode) ? 'AYCE' : 'NORMAL',
    splitSessionId: null,
    coverCount: null,
    caparraAlreadyPaidCents: null,
    tipAmountCents: 0,
    discountCents: 0,
    notes: null,
    totalCents: null,
    payerPrint: null,
    customerEmail: null,
    settledAt: null,
    document: null,
    ...fields,
  });
  markOrders(venue, payment, 'PENDING');
  return payment;
}

/** Sets the payment status of a request's orders. Orders that are already paid stay paid, except after a refund. */
export function markOrders(
  venue: Venue,
  payment: Payment,
  paymentStatus: StoredOrder['paymentStatus'],
): void {
  for (const order of ordersOf(venue, payment)) {
    const isSettled = !isOwed(order) && paymentStatus !== 'REFUNDED';
    if (!isSettled) orders(venue).change(order.id, { paymentStatus });
  }
}

export const isPayer = ({ payerPrint }: Payment, token: string | undefined) =>
  Boolean(token && payerPrint && sameText(payerPrint, fingerprint(token)));
