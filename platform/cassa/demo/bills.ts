/*
 * Fills the demo's books with payments in two ways. Past orders are already paid, so they are
 * grouped into visits, and each visit gets one payment that is opened as PAID straight away.
 * Tonight's payments go step by step: a bill is requested for whatever a table owes, and is then
 * settled, refunded or left waiting. The venue's other orders must exist before this runs, because
 * new ones are served here only for the guests who have already left.
 */
import type { PaymentMethod } from '../../../src/cassa/cassaModel';
import { lastChangeOf } from '../../../src/service/orders/ordersModel';
import { dishes } from '../../menu/catalogue';
import { keepChoice } from '../fiscalDocuments';
import { fiscalReceipts, receiptOf } from '../fiscal';
import { HOUR, hourInItaly, MINUTE } from '../../kit/clock';
import type { Platform } from '../../kit/platform';
import type { Stored, Venue } from '../../kit/store';
import { orders, type StoredOrder } from '../../service/orders';
import { costOf, openPayment, owedOrdersAt, type Payment } from '../payments';
import { askAdvance, collect } from '../../reservations/advancePayments';
import { reservations } from '../../reservations/reservations';
import { refundPayment, settlePayment } from '../settlements';
import { publishToday } from '../../service/takeaway';
import { createDice, createOrderTaker } from '../../service/demo/orderTaker';

const ONE_VISIT = 2 * HOUR;
const PAID_BY: PaymentMethod[] = ['CASHIER', 'CASHIER', 'TABLE'];

/** Creates the payments for past weeks. Without them, the orders would be paid, but the books empty. */
export function createPastBills(platform: Platform, venue: Venue): void {
  const visits: Stored<StoredOrder>[][] = [];
  // Relies on the sequence in which the orders are stored, because each one is compared only with
  // the visit added last. If the orders of two tables alternate, each change of table starts a new
  // visit.
  for (const order of orders(venue).where(({ paymentStatus }) => paymentStatus === 'PAID')) {
    const visit = visits.at(-1);
    const first = visit?.[0];
    // The two hours count from the visit's first order, not from the previous one. After a first
    // order at 20:00, one at 21:59 joins the visit, and one at 22:00 starts the next.
    const goesOn =
      first?.tableNumber === order.tableNumber &&
      Date.parse(order.createdAt) - Date.parse(first.createdAt) < ONE_VISIT;
    if (visit && goesOn) visit.push(order);
    else visits.push([order]);
  }
  for (const [index, visit] of visits.entries()) {
    const settledAt = visit.map(lastChangeOf).at(-1) ?? '';
    // The methods repeat every three visits: 0 and 1 pay at the CASHIER, 2 at the TABLE, 3 at the
    // CASHIER again. Request and settlement get the same instant, the last change of the visit's
    // last order.
    openPayment(platform, venue, {
      paymentMethod: PAID_BY[index % PAID_BY.length] ?? 'CASHIER',
      orderIds: visit.map(({ id }) => id),
      status: 'PAID',
      requestedAt: settledAt,
      settledAt,
      totalCents: costOf(visit),
      caparraAlreadyPaidCents: 0,
    });
  }
}

/** Creates tonight's bills: some requested, some paid, some refunded. */
export function createBills(platform: Platform, venue: Venue): void {
  const now = platform.clock.now();
  const ago = (minutes: number) => new Date(now.getTime() - minutes * MINUTE).toISOString();
  const serve = createOrderTaker(venue, createDice(3));
  const settle = ({ id }: Payment, tipAmountCents = 0) =>
    settlePayment(platform, venue, id, { tipAmountCents });

  function askForBill(tableNumber: number, paymentMethod: PaymentMethod, minutes: number): Payment {
    const orderIds = owedOrdersAt(venue, tableNumber).map(({ id }) => id);
    return openPayment(platform, venue, { paymentMethod, orderIds, requestedAt: ago(minutes) });
  }

  /** Adds guests who came early and have left, so that their table is free again. */
  function payAndLeave(tableNumber: number, guestCount: number, method: PaymentMethod, minutes: number) {
    // The order is placed 50 minutes before the bill. With 95 minutes, it was created 145 minutes
    // ago, and the bill was requested 95 minutes ago.
    const times = { createdAt: ago(minutes + 50), updatedAt: ago(minutes) };
    const place = { tableNumber, guestCount, orderType: 'TABLE', source: 'DIRECT' } as const;
    serve('mains', guestCount, { ...place, ...times, status: 'DELIVERED' });
    const paid = settle(askForBill(tableNumber, method, minutes), method === 'STRIPE' ? 300 : 0);
    // Runs after the settlement and uses the payment's own list of orders, so exactly the orders
    // that were paid are cleared.
    for (const id of paid.orderIds) orders(venue).change(id, { status: 'TABLE_CLEARED' });
    return paid;
  }

  keepChoice(platform, venue, payAndLeave(2, 2, 'STRIPE', 95), { choice: 'RECEIPT' });
  payAndLeave(4, 4, 'CASHIER', 80);
  refundPayment(platform, venue, payAndLeave(6, 3, 'STRIPE', 66));
  const uncertified = payAndLeave(10, 4, 'STRIPE', 51);
  keepChoice(platform, venue, uncertified, { choice: 'AUTO_RECEIPT' });
  // There is a receipt to change because keepChoice requests one for every choice except INVOICE.
  // Its status is overwritten, so that the demo also has a receipt that failed.
  fiscalReceipts(venue).change(receiptOf(venue, uncertified.id)?.id ?? 0, {
    status: 'FAILED',
    errorMessage: "L'Agenzia delle Entrate non ha risposto.",
  });

  const arrival = hourInItaly(ago(50));
  const booked = reservations(venue).add({
    guestName: 'Famiglia Conti',
    createdAt: now.toISOString(),
    status: 'ARRIVED',
    reservationDate: arrival.day,
    reservationTime: arrival.time,
    guestsCount: 4,
    caparraCents: 4000,
  });
  const deposit = { kind: 'RESERVATION', bookingId: booked.id, dueCents: 4000, caparraCents: 4000 } as const;
  collect(platform, venue, askAdvance(venue, { ...deposit, customerEmail: null }));
  // The orders must carry the reservation's ID before the bill for table 14 is requested, or
  // nothing would connect that bill with the deposit collected above.
  for (const { id } of owedOrdersAt(venue, 14)) orders(venue).change(id, { reservationId: booked.id });
  askForBill(14, 'CASHIER', 1);
  askForBill(9, 'TABLE', 3);
  askForBill(18, 'TABLE', 2);

  const takeaways = orders(venue).where(({ orderType }) => orderType === 'TAKEAWAY');
  // Names go by position: the first two takeaways get the listed ones, any others are for Anna.
  // Each order has its own payment, requested when the order was placed.
  for (const [index, { id, createdAt }] of takeaways.entries()) {
    const customerName = ['Giulia Ferri', 'Marco Testa'][index] ?? 'Anna';
    orders(venue).change(id, { customerName, customerPhone: '333 555 0148' });
    const atPickup = { paymentMethod: 'CASHIER', notes: customerName } as const;
    openPayment(platform, venue, { ...atPickup, orderIds: [id], requestedAt: createdAt });
  }
  const soldAway = dishes(venue).where(({ takeawayAvailable }) => takeawayAvailable);
  publishToday(
    platform,
    venue,
    soldAway.map(({ id }) => id),
  );
}
