import { eurosToCents } from '../../src/core/text/money';
import { HIGHEST_TIP_CENTS } from '../../src/ordering/bill/tableCheckoutModel';
import { billCheckouts } from '../cassa/billCheckouts';
import { tableOfGuest, type GuestRequest } from './guests';
import { filledText, integer, oneOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import { fingerprint, newSecret } from '../kit/secrets';
import type { Request, Server } from '../kit/server';
import type { Stored, Venue } from '../kit/store';
import { isOrderedAt, orders, totalOf, type StoredOrder } from '../service/orders';
import { payingGuest } from '../cassa/paymentClock';
import { checkPaymentWay } from '../cassa/paymentOffer';
import { offerDocuments } from '../cassa/fiscalDocuments';
import {
  chargeOf,
  costOf,
  isOwed,
  markOrders,
  openPayment,
  ordersOf,
  owedOrdersAt,
  payments,
  type Payment,
} from '../cassa/payments';
import { settlePayment } from '../cassa/settlements';
import { readSplitBill, splitSessionAt } from '../cassa/splitSessions';

/** Guests request the bill, or pay it by card. */

type GuestCall = Request & GuestRequest;

/** Returns the table whose QR code is in the request. */
export const tableOfBody = ({ venue, body }: GuestCall) => {
  const { tableId, qrToken } = readAll(body, { tableId: integer, qrToken: text });
  return tableOfGuest(venue, tableId, qrToken);
};

/** True if the guests of this table pay it: for their bill, or for takeaway that one of them ordered. */
export const isPaidAt = (venue: Venue, payment: Payment, tableNumber: number) =>
  payment.tableNumber === tableNumber || ordersOf(venue, payment).some(isOrderedAt(tableNumber));

/** Returns the orders to pay: by card the guest's own, at the cash desk those of the whole table. */
function findOwed(venue: Venue, order: Stored<StoredOrder>, byCard: boolean): Stored<StoredOrder>[] {
  if (order.tableNumber === null || order.orderType !== 'TABLE') return [order].filter(isOwed);
  const atTable = owedOrdersAt(venue, order.tableNumber);
  const { deviceToken, id } = order;
  const isBySameGuest = (other: Stored<StoredOrder>) =>
    deviceToken ? other.deviceToken === deviceToken : other.id === id;
  return byCard ? atTable.filter(isBySameGuest) : atTable;
}

/** Requests the bill. A second request changes the first one, so that nobody has to pay twice. */
function askForBill(request: GuestCall): { id: number } {
  const { platform, restaurant, venue, body } = request;
  const { tableNumber } = tableOfBody(request);
  const { orderId, paymentMethod } = readAll(body, {
    orderId: integer,
    paymentMethod: oneOf('STRIPE', 'TABLE', 'CASHIER'),
  });
  const { customerEmail = null } = read(body, { customerEmail: text });
  const isHere = isOrderedAt(tableNumber);
  const order = orders(venue).find((placed) => placed.id === orderId && isHere(placed));
  if (!order) return refuse(404, 'Questo ordine non è di questo tavolo.');

  const session = splitSessionAt(platform, venue, tableNumber);
  if (session && order.orderType === 'TABLE' && readSplitBill(venue, session).committedCoverCount > 0)
    refuse(409, 'Il tavolo sta dividendo il conto: ricarica la pagina e paga la tua quota.');

  const byCard = paymentMethod === 'STRIPE';
  const owed = findOwed(venue, order, byCard);
  if (owed.length === 0) refuse(409, 'Questo conto è già stato pagato.');
  // At the cash desk, check the price of the dishes alone, because that is all that the guest's page knows.
  checkPaymentWay(restaurant, paymentMethod, byCard ? costOf(owed) : eurosToCents(totalOf(order.items)));

  const orderIds = owed.map(({ id }) => id);
  const fields = {
    paymentMethod,
    orderIds,
    customerEmail: customerEmail?.trim() || null,
    // The address of a delivery. Without a table, the cash desk couldn't tell two deliveries at the same time apart.
    notes: order.tableNumber === null ? (order.customerNotes ?? null) : null,
  };
  const open = findOpen(venue, orderIds, byCard);
  if (!open) return { id: openPayment(platform, venue, fields).id };
  // Refuses if a card payment is being processed, because it doesn't cover what was ordered since.
  billCheckouts.close(platform, venue, open.id);
  // If a second guest requests the bill without an email address, the receipt still goes to the first one.
  const email = fields.customerEmail ?? (byCard ? null : open.customerEmail);
  const extended = payments(venue).change(open.id, { ...fields, customerEmail: email });
  markOrders(venue, extended, 'PENDING');
  return { id: extended.id };
}

const findOpen = (venue: Venue, orderIds: readonly number[], byCard: boolean): Payment | undefined =>
  payments(venue).find(
    (payment) =>
      payment.status === 'PENDING' &&
      payment.splitSessionId === null &&
      (payment.paymentMethod === 'STRIPE') === byCard &&
      payment.orderIds.some((id) => orderIds.includes(id)),
  );

const returnAddresses = { successUrl: filledText, cancelUrl: filledText };

/** Opens the page for the card payment. */
function checkOut(request: GuestCall): { checkoutUrl: string; paymentToken: string } {
  const { platform, restaurant, venue, body } = request;
  const { tableNumber } = tableOfBody(request);
  const { paymentRequestId, ...back } = readAll(body, { paymentRequestId: integer, ...returnAddresses });
  const { tipAmountCents: tipCents = 0, customerEmail } = read(body, {
    tipAmountCents: integer,
    customerEmail: text,
  });
  const payment = payments(venue).get(paymentRequestId);
  if (!isPaidAt(venue, payment, tableNumber) || payment.paymentMethod !== 'STRIPE')
    refuse(404, 'Questo conto non è di questo tavolo.');
  if (payment.status !== 'PENDING') refuse(409, 'Questo conto è già stato pagato.');
  if (tipCents < 0 || tipCents > HIGHEST_TIP_CENTS || (tipCents > 0 && !restaurant.tipsEnabled))
    refuse(400, 'La mancia non è valida.');

  if (chargeOf(venue, payment, tipCents) === 0) {
    offerDocuments(platform, venue, settlePayment(platform, venue, payment.id));
    refuse(409, 'Non resta nulla da pagare.');
  }

  const checkoutUrl = billCheckouts.open(platform, venue, payment.id, { ...back, tipCents });
  const paymentToken = newSecret();
  payments(venue).change(payment.id, {
    payerPrint: fingerprint(paymentToken),
    customerEmail: customerEmail?.trim() || undefined,
  });
  return { checkoutUrl, paymentToken };
}

export function guestPaymentRoutes(server: Server): void {
  server.post('/api/public/:slug/payment-request', payingGuest, askForBill);
  server.post('/api/public/:slug/table-checkout', payingGuest, checkOut);

  server.post('/api/public/:slug/verify-table-payment', payingGuest, (request) => {
    const { platform, venue, body } = request;
    const { tableNumber } = tableOfBody(request);
    const checkout = billCheckouts.verify(platform, venue, readAll(body, { sessionId: text }).sessionId);
    const payment = payments(venue).find(({ id }) => id === checkout?.id);
    return {
      paid: payment !== undefined && isPaidAt(venue, payment, tableNumber) && checkout?.paid === true,
    };
  });
}
