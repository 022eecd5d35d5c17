import type { PaymentRequest } from '../../src/cassa/cassaModel';
import type { InvoiceField } from '../../src/cassa/fiscal/invoiceRequest';
import { eurosToCents } from '../../src/core/text/money';
import type { Platform } from '../kit/platform';
import { fingerprint, sameText } from '../kit/secrets';
import { venueTable, type Stored, type Venue } from '../kit/store';
import { openOrdersAt, orders, type StoredOrder } from '../service/orders';
import { reservations } from '../reservations/reservations';

/** What guests owe, and the requests to pay it. */

/** What only the platform knows of a request. */
interface PaymentFacts {
  orderIds: number[];
  /** What a share costs, and what was paid in the end. Until then the orders tell what is owed. */
  totalCents: number | null;
  /** The print of what proves who pays: his phone's token for a share, else one that the checkout gave him. */
  payerPrint: string | null;
  customerEmail: string | null;
  settledAt: string | null;
  /** What was paid for, by VAT rate: staff can delete an order that was paid. */
  sold?: { rate: number; cents: number }[];
  /** Its document was wrong and the money went back: what it had paid is owed again. */
  undone?: boolean;
  /** What the venue kept when the rest went back: the deposit of a booking that was called off. */
  keptCents?: number;
  document: PaymentDocument | null;
}

/** Which document the guest gets for a card payment. */
export interface PaymentDocument {
  choice: 'RECEIPT' | 'INVOICE' | 'BOTH' | 'AUTO_RECEIPT' | null;
  /** Afterwards he gets a receipt. */
  chooseUntil: string | null;
  invoice: Partial<Record<InvoiceField, string>> | null;
  invoicedAt?: string;
  invoiceUntil: string | null;
  /** When the desk closed it without any, having given the money back. */
  dismissedAt?: string;
}

/** What is computed whenever the cash desk asks. */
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

/** A card payment that isn't through yet asks for nobody there. */
export const isAtTheDesk = ({ status, paymentMethod }: Payment) =>
  paymentMethod !== 'STRIPE' || status === 'PAID' || status === 'REFUNDED';

/** It pays a part of the bill and uses up a part of the deposit, or will. */
export const isStanding = ({ status, undone }: Payment) => status !== 'CANCELLED' && !undone;

// ── What is owed ────────────────────────────────────────────────────────────────────────────────────

export const isOwed = ({ paymentStatus }: Stored<StoredOrder>) =>
  paymentStatus !== 'PAID' && paymentStatus !== 'REFUNDED';

/** What those who sit there still have to pay for, without what they take away. */
export const owedOrdersAt = (venue: Venue, tableNumber: number) =>
  openOrdersAt(venue, tableNumber).filter((order) => order.orderType === 'TABLE' && isOwed(order));

export const costOf = (placed: readonly Stored<StoredOrder>[]) =>
  placed.reduce((cents, order) => cents + eurosToCents(order.total), 0);

export const ordersOf = (venue: Venue, { orderIds }: Pick<PaymentFacts, 'orderIds'>) =>
  orders(venue).where(({ id }) => orderIds.includes(id));

/** The bill that the request asks for. Others may have paid a part of it meanwhile. */
export const totalOf = (venue: Venue, payment: Payment): number =>
  payment.totalCents ??
  Math.max(0, costOf(ordersOf(venue, payment).filter(isOwed)) - (payment.discountCents ?? 0));

/** Made when the table was booked, before there was any order. */
export const isPaidAhead = ({ reservationId, orderIds }: Payment) =>
  reservationId !== null && orderIds.length === 0;

/** Dishes that were paid ahead count at their menu price, or the bill would take their discount back. */
function creditOf(venue: Venue, reservationId: number | null): number {
  const ahead = payments(venue).find(
    (payment) => payment.reservationId === reservationId && payment.status === 'PAID' && isPaidAhead(payment),
  );
  if (ahead) return totalOf(venue, ahead) + (ahead.discountCents ?? 0);
  return reservations(venue).find(({ id }) => id === reservationId)?.caparraCents ?? 0;
}

/** What the guests paid when they booked, as far as it was not taken off another bill already. */
export function depositFor(venue: Venue, placed: readonly Stored<StoredOrder>[]): number {
  const reservationId = reservationOf(placed);
  const used = payments(venue)
    .where((payment) => payment.reservationId === reservationId && isStanding(payment))
    .reduce((cents, { caparraAlreadyPaidCents }) => cents + (caparraAlreadyPaidCents ?? 0), 0);
  return Math.max(0, creditOf(venue, reservationId) - used);
}

/** The deposit that is taken off this bill. While several wait to be paid, it is whose turn comes first. */
export const depositOf = (venue: Venue, payment: Payment): number =>
  payment.caparraAlreadyPaidCents ??
  Math.min(depositFor(venue, ordersOf(venue, payment)), totalOf(venue, payment));

/** What the guest's card pays: the deposit is taken off. */
export const chargeOf = (venue: Venue, payment: Payment, tipCents: number) =>
  Math.max(0, totalOf(venue, payment) - depositOf(venue, payment)) + tipCents;

/** The money that came in with this payment. A deposit came in with its own, on the day of the booking. */
export const takenCents = (venue: Venue, payment: Payment) => chargeOf(venue, payment, 0);

const reservationOf = (placed: readonly Stored<StoredOrder>[]) =>
  placed.find((order) => order.reservationId)?.reservationId ?? null;

// ── A request ───────────────────────────────────────────────────────────────────────────────────────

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

/** Tells the orders of a request how their payment stands. What was paid before stays paid. */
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
