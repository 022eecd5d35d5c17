/*
 * Computes what a venue took in a period, for the cash desk's report, its CSV export and some
 * totals that other modules read. Payments are selected by the day of settlement and turned into
 * rows that hold gross, tip, fees, refund and net in cents. The totals, the split by method and
 * the daily figures are sums over those rows, so they agree with each other. Nothing is stored:
 * the figures are computed again on every request, and a later refund changes the report of the
 * day on which the money came in.
 */
import { paymentRequestStatusLabel, paymentRequestTitle } from '../../src/cassa/cassaModel';
import { methodLabel, type CassaReport, type MethodTakings } from '../../src/cassa/report/reportModel';
import { toCsv } from '../../src/core/text/csv';
import { centsToInputValue } from '../../src/core/text/money';
import type { Period } from '../../src/core/text/period';
import { groupBy } from '../../src/core/text/values';
import { inItaly } from '../kit/clock';
import { file, type Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { advances, stayPaidWith } from '../reservations/advances';
import { reservations } from '../reservations/reservations';
import { fiscalReceipts } from './fiscal';
import { invoiceOf } from './fiscalDocuments';
import { cashier } from './paymentClock';
import { payments, takenCents, type Payment } from './payments';
import { dayOf, isWithin, readPeriod } from './period';
import { receiptsWithin } from './receipts';
import { vatOf } from './vat';

/** The takings of a period. A payment counts on the day on which it was received, even if it was refunded later. */

const PLATFORM_FEE = 0.005;
/**
 * The fixed part is charged once per payment, so four shares of a bill cost four times 25 cents.
 */
const CARD_FEE = { share: 0.015, fixedCents: 25 };

/**
 * Example for a card payment of 10000 with a tip of 1000: the platform takes 50, the card fee is
 * 165 + 25 = 190, and 10760 remain. After a full refund the net is -240, because the fees are
 * still deducted. If 2000 of it were kept as a deposit, 9000 are refunded and the net is 1760.
 */
function takingsOf(venue: Venue, payment: Payment) {
  const grossCents = takenCents(venue, payment);
  const tipCents = payment.tipAmountCents;
  const paidCents = grossCents + tipCents;
  const byCard = payment.paymentMethod === 'STRIPE';
  // The platform's fee is based on the bill without the tip, whereas the card fee below is based
  // on both. Payments by other methods have neither.
  const platformFeeCents = byCard ? Math.round(grossCents * PLATFORM_FEE) : 0;
  const estimatedStripeFeeCents = byCard ? Math.round(paidCents * CARD_FEE.share) + CARD_FEE.fixedCents : 0;
  // Without keptCents the whole amount counts as refunded, tip included.
  const refundedCents = payment.status === 'REFUNDED' ? paidCents - (payment.keptCents ?? 0) : 0;
  const netCents = paidCents - refundedCents - platformFeeCents - estimatedStripeFeeCents;
  const settledAt = payment.settledAt ?? '';
  return {
    payment,
    settledAt,
    grossCents,
    tipCents,
    platformFeeCents,
    estimatedStripeFeeCents,
    refundedCents,
    netCents,
  };
}

type Takings = ReturnType<typeof takingsOf>;

/**
 * The type admits only fields whose names end in Cents, so a new amount in takingsOf can be summed
 * if it follows that naming. No rows give 0.
 */
const sum = (rows: readonly Takings[], name: Extract<keyof Takings, `${string}Cents`>) =>
  rows.reduce((cents, row) => cents + row[name], 0);

/**
 * Oldest first, the opposite of the receipts. Comparing the times as text works because
 * settlePayment stores them as ISO strings in UTC.
 */
const takingsWithin = (venue: Venue, period: Period) =>
  payments(venue)
    .where(({ settledAt }) => isWithin(period, settledAt))
    .map((payment) => takingsOf(venue, payment))
    .toSorted((left, right) => left.settledAt.localeCompare(right.settledAt));

/**
 * Refunded payments are included in the count, the gross and the tips. Only the net reflects what
 * was given back.
 */
const totalsOf = (rows: readonly Takings[]) => ({
  count: rows.length,
  grossCents: sum(rows, 'grossCents'),
  tipCents: sum(rows, 'tipCents'),
  netCents: sum(rows, 'netCents'),
});

/**
 * Takes a pair of method and rows, which is the shape of a Map entry, so buildReport can pass it
 * straight to map.
 */
const methodTakings = ([method, rows]: [string, Takings[]]): MethodTakings => ({
  method,
  ...totalsOf(rows),
  platformFeeCents: sum(rows, 'platformFeeCents'),
  estimatedStripeFeeCents: sum(rows, 'estimatedStripeFeeCents'),
});

/** Returns the card payments for orders, with tips, and what fees leave of them. Refunds and bookings don't count. */
export function cardTakings(venue: Venue, period: Period) {
  // An advance refers to the payment that covered it. These IDs let the filter below drop payments
  // for bookings.
  const forBookings = new Set(
    advances(venue)
      .all()
      .map(({ paymentId }) => paymentId),
  );
  const rows = takingsWithin(venue, period).filter(
    ({ payment }) =>
      payment.paymentMethod === 'STRIPE' && payment.status === 'PAID' && !forBookings.has(payment.id),
  );
  // An order from an umbrella has its own payment, which doesn't contain the order's ID.
  const paidOrders = new Set(
    rows.flatMap(({ payment: { id, orderIds } }) => (orderIds.length > 0 ? orderIds : [-id])),
  );
  // The tip and the fees are taken out by name, and takings keeps the rest. Its gross doesn't
  // contain the tip yet.
  const { tipCents, platformFeeCents, estimatedStripeFeeCents, ...takings } = methodTakings(['STRIPE', rows]);
  // Unlike in the report, gross includes the tip here. With 10000 and a tip of 1000 it is 11000,
  // and the net is 11000 - 50 - 190 = 10760. The card fee is deducted but not returned separately.
  const grossCents = takings.grossCents + tipCents;
  const netCents = grossCents - platformFeeCents - estimatedStripeFeeCents;
  // The set counts an order once, even if several shares of a split bill refer to it. Payments
  // without orders entered it as negative payment IDs, which can't coincide with a positive order
  // ID.
  return { orderCount: paidOrders.size, grossCents, tipCents, platformFeeCents, netCents };
}

/** Returns the platform's fees for rooms that were paid online, by the day on which the money was received. */
export const roomFeesCents = (venue: Venue, period: Period) =>
  sum(
    takingsWithin(venue, period).filter(({ payment }) => stayPaidWith(venue, payment)),
    'platformFeeCents',
  );

/** Returns the takings of a period, as in the cash desk's report. */
export function takenCentsWithin(venue: Venue, period: Period): number {
  // Fees and refunds aren't deducted, so a payment that was refunded later still counts in full.
  const { grossCents, tipCents } = totalsOf(takingsWithin(venue, period));
  return grossCents + tipCents;
}

function countReceipts(venue: Venue, period: Period): CassaReport['receipts'] {
  const byStatus = groupBy(receiptsWithin(venue, period), ({ status }) => status);
  const count = (status: string) => byStatus.get(status)?.length ?? 0;
  // Shows at most five failures, while the failed count below covers the whole period.
  const recentErrors = (byStatus.get('FAILED') ?? [])
    .slice(0, 5)
    .map(({ paymentRequestId, orderId = null, errorMessage = null, createdAt }) => ({
      paymentRequestId,
      orderId,
      errorMessage,
      createdAt,
    }));
  return {
    issued: count('ISSUED'),
    failed: count('FAILED'),
    pending: count('PENDING'),
    cancelled: count('CANCELLED'),
    recentErrors,
  };
}

/**
 * Uses two dates. Money that came in is selected by settlement, open and cancelled requests by the
 * day on which they were made. A bill requested on 30 June and paid on 1 July therefore counts in
 * July's totals and not as pending in June.
 */
function buildReport(venue: Venue, period: Period): CassaReport {
  const takings = takingsWithin(venue, period);
  // What is missing here compared with takings was refunded, which gives the number of refunds
  // below. VAT is computed from the payments that are left.
  const kept = takings.map(({ payment }) => payment).filter(({ status }) => status === 'PAID');
  const asked = payments(venue).where(({ requestedAt }) => isWithin(period, requestedAt));
  const waiting = asked.filter(({ status }) => status === 'PENDING');
  return {
    totals: totalsOf(takings),
    refunded: { count: takings.length - kept.length, grossCents: sum(takings, 'refundedCents') },
    methods: [...groupBy(takings, ({ payment }) => payment.paymentMethod)].map(methodTakings),
    receipts: countReceipts(venue, period),
    vat: vatOf(venue, kept),
    pending: {
      count: waiting.length,
      grossCents: waiting.reduce((cents, payment) => cents + takenCents(venue, payment), 0),
    },
    cancelled: { count: asked.filter(({ status }) => status === 'CANCELLED').length },
    daily: [...groupBy(takings, ({ settledAt }) => dayOf(settledAt))].map(([date, rows]) => ({
      date,
      grossCents: sum(rows, 'grossCents'),
      count: rows.length,
    })),
  };
}

/**
 * The order must match the array built in exportReport. The last five names belong to the amounts
 * that are spread at its end.
 */
const CSV_HEADER = [
  'Giorno',
  'Ora',
  'Pagamento',
  'Conto',
  'Nota',
  'Metodo',
  'Stato',
  'Scontrino',
  'Fattura',
  'Intestata a',
  'Lordo',
  'Mancia',
  'Commissioni',
  'Rimborso',
  'Netto',
];

function exportReport(venue: Venue, period: Period): Uint8Array {
  // Indexed by payment, so that each row finds its document number without searching the register
  // again. If a payment had two receipts, the later one in the table would win.
  const receipts = new Map(
    fiscalReceipts(venue)
      .all()
      .map(({ paymentRequestId, documentId }) => [paymentRequestId, documentId]),
  );
  const guests = new Map(
    reservations(venue)
      .all()
      .map(({ id, guestName }) => [id, guestName]),
  );
  // The rest pattern leaves the amounts in row, apart from the payment and its time.
  const rows = takingsWithin(venue, period).map(({ payment, settledAt, ...row }) => {
    const { day, time } = inItaly(new Date(settledAt));
    const fees = row.platformFeeCents + row.estimatedStripeFeeCents;
    const invoice = invoiceOf(payment);
    // The note falls back to the guest's name from the reservation. The amounts get a decimal
    // comma, as Italian spreadsheets expect.
    return [
      day,
      time,
      payment.id,
      paymentRequestTitle(payment),
      payment.notes ?? guests.get(payment.reservationId ?? 0),
      methodLabel(payment.paymentMethod),
      paymentRequestStatusLabel(payment.status),
      receipts.get(payment.id),
      invoice?.number,
      invoice?.recipient,
      ...[row.grossCents, row.tipCents, fees, row.refundedCents, row.netCents].map((cents) =>
        centsToInputValue(cents).replace('.', ','),
      ),
    ];
  });
  // The byte order mark at the start makes spreadsheet programs read the file as UTF-8. Without
  // it, accented letters may come out wrong.
  return new TextEncoder().encode(`\uFEFF${toCsv([CSV_HEADER, ...rows])}`);
}

export function reportRoutes(server: Server): void {
  const PATH = '/api/restaurant/cassa/report';
  server.get(PATH, cashier, ({ venue, query }) => buildReport(venue, readPeriod(query)));
  server.get(`${PATH}/export`, cashier, ({ venue, query }) =>
    file(exportReport(venue, readPeriod(query)), 'text/csv; charset=utf-8'),
  );
}
