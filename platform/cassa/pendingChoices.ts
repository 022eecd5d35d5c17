/*
 * Lists the payments that still wait for a document choice and offers two ways to close them. Both
 * actions load the payment through waitingPayment, which applies the same test as the list, and
 * then the payment status decides: a PAID one can be emitted, a REFUNDED one dismissed.
 */
import type { PendingFiscalChoice } from '../../src/cassa/receipts/receiptsModel';
import { DAY } from '../kit/clock';
import { refuse } from '../kit/refusal';
import type { Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { keepChoice } from './fiscalDocuments';
import { cashier } from './paymentClock';
import { payments, takenCents, type Payment } from './payments';

/** Card payments whose guest hasn't chosen a document. Staff issue the receipt, or refund the money and close it. */

const awaitsChoice = ({ document }: Payment) => document?.choice === null && !document.dismissedAt;

/**
 * The order amount leaves out the tip and any deposit. For a bill of 5000 cents with 2000 paid in
 * advance and a tip of 300, it shows 3000, with the 300 in its own field.
 */
const describeChoice = (venue: Venue, payment: Payment): PendingFiscalChoice => ({
  id: payment.id,
  tableNumber: payment.tableNumber,
  orderAmountCents: takenCents(venue, payment),
  tipAmountCents: payment.tipAmountCents,
  customerEmail: payment.customerEmail,
  resolvedAt: payment.settledAt,
  dismissedAt: payment.document?.dismissedAt ?? null,
  status: payment.status,
});

/**
 * Refuses with 409 once a choice was made or the payment was dismissed, for example from an
 * outdated screen. The returned copy carries a document that the type checker knows isn't null.
 */
function waitingPayment(venue: Venue, id: number) {
  const payment = payments(venue).get(id);
  const { document } = payment;
  if (!document || !awaitsChoice(payment)) refuse(409, 'Questo pagamento non aspetta più una scelta.');
  return { ...payment, document };
}

export function pendingChoiceRoutes(server: Server): void {
  const BASE = '/api/restaurant/fiscal/pending-choices';
  const list = (venue: Venue, test: (payment: Payment) => boolean) =>
    payments(venue)
      .where(test)
      .map((payment) => describeChoice(venue, payment));

  server.get(BASE, cashier, ({ venue }) => list(venue, awaitsChoice));
  server.get(`${BASE}/dismissed`, cashier, ({ platform, venue }) => {
    // ISO timestamps in UTC sort as text in time order, so the filter below can compare strings.
    const since = new Date(platform.clock.now().getTime() - 30 * DAY).toISOString();
    return list(venue, ({ document }) => (document?.dismissedAt ?? '') > since);
  });
  server.post(`${BASE}/:id/emit`, cashier, ({ platform, venue, id }) => {
    const payment = waitingPayment(venue, id);
    // A refunded payment can still be waiting for a choice, so waitingPayment alone doesn't rule
    // it out.
    if (payment.status !== 'PAID')
      refuse(409, "Il cliente è stato rimborsato: non c'è un incasso da certificare.");
    keepChoice(platform, venue, payment, { choice: 'RECEIPT' });
  });
  server.post(`${BASE}/:id/dismiss`, cashier, ({ platform, venue, id }) => {
    const { status, document } = waitingPayment(venue, id);
    if (status !== 'REFUNDED') refuse(409, 'Per chiudere senza documento rimborsa prima il cliente.');
    // The spread keeps the other document fields. The choice stays null, so dismissedAt alone
    // takes the payment off the waiting list.
    payments(venue).change(id, {
      document: { ...document, dismissedAt: platform.clock.now().toISOString() },
    });
  });
}
