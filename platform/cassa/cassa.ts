/*
 * Serves the cash desk: staff list payments, collect, cancel, refund or correct one, and change
 * the payment settings. The routes load a payment by ID and leave the change of state to the
 * settlement functions, while totals, deposits and receipt status are worked out on reading.
 * Collecting with a document has the most conditions, and its checks here all come before the
 * payment is settled.
 */
import { CORRECTION_REASONS, needsNote } from '../../src/cassa/deposits/caparraVersata';
import type { PaymentRequest } from '../../src/cassa/cassaModel';
import { formatEuroCents } from '../../src/core/text/money';
import { joinWithDots } from '../../src/core/text/values';
import { keepChoice, readInvoice } from './fiscalDocuments';
import { issuesInvoices, issuesReceipts, receiptOf } from './fiscal';
import { atLeast, flag, integer, json, listOf, oneOf, orNull, read, readAll, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { cashier } from './paymentClock';
import { depositOf, payments, totalOf, type Payment } from './payments';
import { reservations } from '../reservations/reservations';
import { dayOf } from './period';
import { cancelPayment, correctPayment, refundPayment, settlePayment } from './settlements';
import { readProgress } from './splitSessions';
import { staff } from '../venue/staff';
import { restaurants } from '../venue/venues';

/** The cash desk: requested and completed payments. */

function describePayment(venue: Venue, payment: Payment): PaymentRequest {
  // Whatever isn't named here goes to the client through `request`, so a new internal field of a
  // payment must be added to this list to stay out of the reply.
  const {
    orderIds: _orders,
    totalCents: _total,
    payerPrint: _payer,
    customerEmail: _email,
    settledAt: _settled,
    sold: _sold,
    undone: _undone,
    keptCents = 0,
    document: _document,
    ...request
  } = payment;
  // A payment without split progress leaves both counts undefined.
  const { splitPaidCovers, splitGuestCount } = readProgress(venue, payment) ?? {};
  const reservation = reservations(venue).find(({ id }) => id === payment.reservationId);
  const kept = keptCents > 0 && `caparra trattenuta ${formatEuroCents(keptCents)}`;
  // `total` is in euros but the deposit is in cents: 12200 cents become 122, while a deposit of
  // 2000 stays 2000.
  return {
    ...request,
    // Without a note, the client shows the guest's name from the reservation.
    notes: request.notes && joinWithDots(request.notes, kept),
    total: totalOf(venue, payment) / 100,
    caparraAlreadyPaidCents: depositOf(venue, payment),
    splitPaidCovers,
    splitGuestCount,
    reservationDate: reservation?.reservationDate,
    reservationTime: reservation?.reservationTime,
    guestsCount: reservation?.guestsCount,
    receiptStatus: receiptOf(venue, payment.id)?.status ?? null,
  };
}

/** Lists the payments, newest first. */
function listPayments(venue: Venue, status: string | undefined, date: string | undefined) {
  // A missing or empty filter lets every payment through. The date is matched with the day of the
  // request, not the day on which the money came in.
  return payments(venue)
    .where(
      (payment) => (!status || payment.status === status) && (!date || dayOf(payment.requestedAt) === date),
    )
    .toSorted((left, right) => right.requestedAt.localeCompare(left.requestedAt))
    .map((payment) => describePayment(venue, payment));
}

const paymentPart = { method: oneOf('CONTANTI', 'ELETTRONICO'), amountCents: integer };

/** Records a payment taken at the cash desk, and issues its receipt if the platform does that for the venue. */
function collect(platform: Platform, venue: Venue, id: number, body: unknown): void {
  const payment = payments(venue).get(id);
  const totalCents = totalOf(venue, payment);
  const { emitDocument } = readAll(body, { emitDocument: flag });
  // The guest had chosen to pay online by card, but pays at the cash desk after all.
  const settle = () => {
    // The method changes only after settling, so a payment that can't be settled keeps STRIPE.
    const settled = settlePayment(platform, venue, id);
    return payment.paymentMethod === 'STRIPE'
      ? payments(venue).change(id, { paymentMethod: 'CASHIER' })
      : settled;
  };
  // Without a document, the parts of the payment are neither read nor checked.
  if (!emitDocument) return void settle();

  if (!issuesReceipts(venue)) refuse(409, 'Lo scontrino elettronico non è attivo: lo emette la tua cassa.');
  const parts = readAll(body, { paymentComponents: listOf(json) }).paymentComponents.map((part) =>
    readAll(part, paymentPart),
  );
  // For a total of 5000, parts of 3000 and 2000 pass, while 3000 and 1000 get a 409. Each part
  // must be above zero, or 6000 and -1000 would pass as well. An empty list adds up to 0, so it
  // only fits a total of 0.
  const collected = parts.reduce((cents, { amountCents }) => cents + amountCents, 0);
  if (parts.some(({ amountCents }) => amountCents <= 0) || collected !== totalCents)
    refuse(409, "Le parti dell'incasso non danno il totale: il conto potrebbe essere cambiato.");

  // The choice may be missing, and then a receipt is issued.
  const { fiscalChoice: choice = 'RECEIPT' } = read(body, { fiscalChoice: oneOf('RECEIPT', 'INVOICE') });
  if (choice === 'INVOICE' && !issuesInvoices(venue)) refuse(409, 'La fattura elettronica non è attiva.');
  const invoice = choice === 'INVOICE' ? readInvoice(body) : null;
  // `settle()` runs only here, after the invoice details have been read, so a request refused
  // above leaves the payment unsettled. The choice is then stored on the settled payment.
  keepChoice(platform, venue, settle(), { choice, invoice });
}

/**
 * Reads the whole correction before `correctPayment` is called, so an incomplete request changes
 * nothing.
 */
export function readCorrection(body: unknown) {
  const { reason } = readAll(body, { reason: oneOf(...CORRECTION_REASONS.map(({ codice }) => codice)) });
  const { note = null, cashRefundConfirmed } = read(body, { note: orNull(text), cashRefundConfirmed: flag });
  // A note made only of spaces counts as missing.
  if (needsNote(reason) && !note?.trim()) refuse(400, 'Per questo motivo serve anche una nota.');
  return { reason, note, cashRefundConfirmed };
}

const settingsFields = {
  tablePaymentMode: oneOf('DISABLED', 'TABLE_ONLY', 'CASHIER_ONLY', 'CUSTOMER_CHOICE'),
  tipsEnabled: flag,
  copertoCents: atLeast(0, integer),
  romanaBillEnabled: flag,
  minOnlinePaymentCents: atLeast(0, integer),
};

export function cassaRoutes(server: Server): void {
  const BASE = '/api/restaurant/cassa';

  server.get(BASE, cashier, ({ venue, query }) => listPayments(venue, query.status, query.date));
  // Needs the permission for restaurant settings, unlike the payment routes around it, which use
  // `cashier`.
  server.put(`${BASE}/settings`, staff('RESTAURANT_SETTINGS'), ({ platform, venue, body }) => {
    const settings = readAll(body, settingsFields);
    restaurants(platform).change(venue.id, settings);
    // Returns only the settings that were read, not the whole restaurant record.
    return settings;
  });
  server.post(`${BASE}/:id/mark-paid`, cashier, ({ platform, venue, id, body }) =>
    collect(platform, venue, id, body),
  );
  server.post(`${BASE}/:id/cancel`, cashier, ({ venue, id }) =>
    cancelPayment(venue, payments(venue).get(id)),
  );
  server.post(`${BASE}/:id/refund`, cashier, ({ platform, venue, id }) =>
    refundPayment(platform, venue, payments(venue).get(id)),
  );
  // `readCorrection` runs while the arguments are evaluated, after the payment has been looked up.
  server.post(`${BASE}/:id/cancel-receipt`, cashier, ({ platform, venue, id, body }) =>
    correctPayment(platform, venue, payments(venue).get(id), readCorrection(body)),
  );
}
