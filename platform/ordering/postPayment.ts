/*
 * Lets the payer follow up a card payment: read its status, choose the fiscal document, or ask for
 * an invoice later. Each route first finds the payment through paymentOf, which checks the table,
 * the payment and the device together. The two routes that change something also go through
 * paidPaymentOf, so they need a paid bill. They then read the invoice data, save the email address
 * and hand the choice to keepChoice, in that order.
 */
import type { PostPaymentStatus } from '../../src/ordering/bill/postPaymentModel';
import { hasPassed, keepChoice, readInvoice } from '../cassa/fiscalDocuments';
import { receiptOf } from '../cassa/fiscal';
import { isPaidAt } from './guestPayments';
import { tableOfGuest, type GuestRequest } from './guests';
import { integer, oneOf, read, readAll, text } from '../kit/fields';
import { refuse } from '../kit/refusal';
import type { Request, Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { payingGuest } from '../cassa/paymentClock';
import { isPayer, payments, type Payment } from '../cassa/payments';

/** After a card payment, the payer can see the receipt and request an invoice. Nobody else can. */

interface PaymentProof {
  paymentRequestId?: unknown;
  tableId?: unknown;
  qrToken?: unknown;
  deviceToken?: unknown;
}

/**
 * The proof arrives either as a query or as a request body, so its fields are unknown and are
 * converted here. A wrong id, another table and another device all end in the same 404, which
 * doesn't reveal which part failed.
 */
function paymentOf(venue: Venue, proof: PaymentProof): Payment {
  const { tableNumber } = tableOfGuest(venue, proof.tableId, proof.qrToken);
  const payment = payments(venue).find(
    (asked) => asked.id === Number(proof.paymentRequestId) && isPaidAt(venue, asked, tableNumber),
  );
  // Refunded and cancelled payments are gone, except cancelled shares, which guests can still pay.
  const isGone =
    payment?.status === 'REFUNDED' || (payment?.status === 'CANCELLED' && payment.splitSessionId === null);
  return payment && !isGone && isPayer(payment, String(proof.deviceToken ?? ''))
    ? payment
    : refuse(404, 'Questo pagamento non risulta.');
}

/**
 * A null fiscalChoice can mean that there is no document or that the guest hasn't chosen yet.
 * fiscalChoicePending tells them apart: without a document, the choice is undefined rather than
 * null, so it is false.
 */
function describeStatus(venue: Venue, payment: Payment): PostPaymentStatus {
  const { document } = payment;
  const receipt = receiptOf(venue, payment.id);
  return {
    paid: payment.status === 'PAID',
    sessionMode: payment.sessionMode ?? null,
    coverCount: payment.coverCount ?? 0,
    receiptStatus: receipt?.status ?? null,
    receiptEmailTo: receipt?.customerEmail ?? payment.customerEmail,
    invoiceEligible: Boolean(document?.invoiceUntil),
    invoiceAlreadyRequested: Boolean(document?.invoice),
    invoiceWindowExpiresAt: document?.invoiceUntil ?? null,
    fiscalChoice: document?.choice ?? null,
    fiscalChoicePending: document?.choice === null,
    fiscalChoiceWindowExpiresAt: document?.chooseUntil ?? null,
  };
}

type GuestCall = Request & GuestRequest;

const paidPaymentOf = ({ venue, body }: GuestCall) => {
  const proof = readAll(body, { paymentRequestId: integer, tableId: integer, qrToken: text });
  const payment = paymentOf(venue, { ...proof, ...read(body, { deviceToken: text }) });
  return payment.status === 'PAID' ? payment : refuse(409, 'Questo conto non risulta pagato.');
};

/** Saves the email address that the guest has entered. Without one, the earlier address is kept. */
function keepEmail({ venue, body }: GuestCall, payment: Payment): Payment {
  const { customerEmail } = read(body, { customerEmail: text });
  // An address of spaces only is trimmed to nothing and becomes undefined, just like a missing
  // one.
  return payments(venue).change(payment.id, { customerEmail: customerEmail?.trim() || undefined });
}

function chooseDocument(request: GuestCall): void {
  const { platform, venue, body } = request;
  const payment = paidPaymentOf(request);
  // Only null means that the choice is still open. A payment without a document gives undefined
  // here and is refused too.
  if (payment.document?.choice !== null)
    refuse(409, 'Non è più possibile scegliere: lo scontrino viene emesso automaticamente.');
  const { choice } = readAll(body, { choice: oneOf('RECEIPT', 'INVOICE', 'BOTH') });
  // Read the invoice before keepEmail runs, so that a refusal of its data leaves the payment
  // unchanged.
  const invoice = choice === 'RECEIPT' ? null : readInvoice(body);
  keepChoice(platform, venue, keepEmail(request, payment), { choice, invoice });
}

function requestInvoice(request: GuestCall): void {
  const { platform, venue, body } = request;
  const payment = paidPaymentOf(request);
  const { document } = payment;
  // An invoice needs an open window and can be requested once. This doesn't depend on the earlier
  // choice, so a guest who chose only a receipt can still ask for one.
  if (!document?.invoiceUntil || document.invoice || hasPassed(platform, document.invoiceUntil))
    return refuse(409, 'Non è più possibile richiedere la fattura per questo pagamento.');
  const invoice = readInvoice(body);
  // An earlier choice stays as it is, and only an undecided one becomes BOTH. keepEmail is
  // evaluated first, so keepChoice receives the payment with the new address.
  keepChoice(platform, venue, keepEmail(request, payment), { choice: document.choice ?? 'BOTH', invoice });
}

export function postPaymentRoutes(server: Server): void {
  const BASE = '/api/public/:slug/post-payment';
  server.get(`${BASE}/status`, payingGuest, ({ venue, query }) =>
    describeStatus(venue, paymentOf(venue, query)),
  );
  server.post(`${BASE}/fiscal-choice`, payingGuest, chooseDocument);
  server.post(`${BASE}/invoice-request`, payingGuest, requestInvoice);
}
