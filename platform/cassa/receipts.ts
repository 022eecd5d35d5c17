/*
 * Serves the cash desk's receipts (list, retry, PDF and cancellation) and a paged register of
 * fiscal documents. The list joins every stored receipt with its payment, and the register reuses
 * that list, adds the invoices found on payments, and sorts both by date. Amounts stay in cents
 * until the register turns them into euros. A retry just puts the receipt back to pending, while a
 * cancellation is handed to correctPayment, which also deals with the money.
 */
import type { FiscalDocument, FiscalReceipt } from '../../src/cassa/receipts/receiptsModel';
import { formatDateIt } from '../../src/core/text/dates';
import { formatEuroCents } from '../../src/core/text/money';
import type { Period } from '../../src/core/text/period';
import { inItaly } from '../kit/clock';
import { refuse } from '../kit/refusal';
import { file, type Server } from '../kit/server';
import type { Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import { readCorrection } from './cassa';
import { fiscalReceipts } from './fiscal';
import { invoiceOf } from './fiscalDocuments';
import { cashier } from './paymentClock';
import { payments, takenCents } from './payments';
import { isWithin, readPeriod } from './period';
import { correctPayment } from './settlements';
import { vatOf } from './vat';

/** The register of receipts for the cash desk, and the register of all documents at the service that issues them. */

function describeReceipt(venue: Venue, id: number): FiscalReceipt & { paymentRequestId: number } {
  // Takes the correction out of the copy, so that the spread below doesn't pass it on to the desk.
  const { correction: _correction, ...receipt } = fiscalReceipts(venue).get(id);
  const { orderIds, splitSessionId, status, paymentMethod } = payments(venue).get(receipt.paymentRequestId);
  // A receipt has at most one recipient, so this 0 or 1 fills both counters: an issued one gives 1
  // delivered and 0 to send, an unissued one 0 and 1.
  const sent = receipt.issuedAt ? 1 : 0;
  // A share of a split bill gets no orderId, because it refers to the orders of the whole table.
  // Another payment shows its first order, or null if it has none. Without a document number there
  // is no pdfId either.
  return {
    ...receipt,
    orderId: splitSessionId === null ? (orderIds[0] ?? null) : null,
    splitSessionId,
    pdfId: receipt.documentId && String(id),
    paymentStatus: status,
    paymentMethod,
    delivery: receipt.customerEmail
      ? {
          destinatari: 1,
          consegnati: sent,
          daInviare: 1 - sent,
          inAttesaDiRitentativo: 0,
          falliti: 0,
          ultimoErrore: null,
        }
      : null,
  };
}

/** Returns the receipts of a period, newest first. */
export const receiptsWithin = (venue: Venue, period: Period) =>
  fiscalReceipts(venue)
    .where(({ issuedAt, createdAt }) => isWithin(period, issuedAt ?? createdAt))
    .toReversed()
    .map(({ id }) => describeReceipt(venue, id));

/**
 * Receipts without a document number are left out, so failed or waiting ones don't appear in the
 * register until they have one. The amount changes from cents to euros here: 1250 becomes 12.5.
 */
const issuedReceipts = (venue: Venue, period: Period): FiscalDocument[] =>
  receiptsWithin(venue, period)
    .filter(({ documentId }) => documentId)
    .map(({ id, documentId, issuedAt, status, paymentRequestId }) => ({
      id: String(id),
      documentNumber: documentId,
      date: issuedAt,
      type: 'Vendita',
      amount: takenCents(venue, payments(venue).get(paymentRequestId)) / 100,
      status: status === 'CANCELLED' ? 'VOIDED' : 'Trasmesso',
    }));

/** The recipient is part of the type, because the register has no column for it. */
const issuedInvoices = (venue: Venue, period: Period): FiscalDocument[] =>
  payments(venue)
    .all()
    .flatMap((payment) => {
      // A payment without an invoice yields an empty array, which flatMap drops. The period is
      // compared with the invoice's own date, not with the day of the payment.
      const invoice = invoiceOf(payment);
      if (!invoice || !isWithin(period, invoice.issuedAt)) return [];
      return {
        id: invoice.number,
        documentNumber: invoice.number,
        date: invoice.issuedAt,
        type: `Fattura a ${invoice.recipient}`,
        amount: takenCents(venue, payment) / 100,
        status: 'Trasmesso',
      };
    });

/** Returns all documents of a period, newest first. */
const documentsWithin = (venue: Venue, period: Period) =>
  [...issuedReceipts(venue, period), ...issuedInvoices(venue, period)].toSorted((left, right) =>
    (right.date ?? '').localeCompare(left.date ?? ''),
  );

/**
 * Queues a failed receipt again. It issues nothing itself, so the caller gets no new document
 * number back.
 */
function retry(venue: Venue, id: number, now: Date): void {
  const { status, paymentStatus } = describeReceipt(venue, id);
  if (status !== 'FAILED') refuse(409, 'Questo scontrino non è da riemettere.');
  if (paymentStatus !== 'PAID')
    refuse(409, "Il cliente è stato rimborsato: non c'è un incasso da certificare.");
  // As long as a receipt has no issuedAt, receiptsWithin dates it by createdAt. The new time
  // therefore moves it into the period of the retry. The old error is cleared, because it belongs
  // to the earlier attempt.
  fiscalReceipts(venue).change(id, {
    status: 'PENDING',
    createdAt: now.toISOString(),
    errorMessage: null,
  });
}

/** Creates the PDF of a receipt. It doesn't contain the deposit, which has a receipt of its own. */
async function drawReceipt(venue: Venue, id: number): Promise<Uint8Array> {
  const { documentId, issuedAt, status, paymentRequestId } = fiscalReceipts(venue).get(id);
  // The date printed below is made from issuedAt, so a receipt that was never issued stops here. A
  // cancelled one can still be printed, with ANNULLATO in its heading.
  if (!issuedAt) return refuse(404, 'Questo scontrino non è stato emesso.');
  const payment = payments(venue).get(paymentRequestId);
  const { name, address, vatNumber } = restaurants(venue).get(venue.id);
  const { day, time } = inItaly(new Date(issuedAt));
  // Each entry is one printed line, and the empty ones make blank lines. The height of the page is
  // computed from their number, so an entry must not contain a line break of its own.
  const lines = [
    name,
    address,
    `P.IVA ${vatNumber}`,
    '',
    `DOCUMENTO COMMERCIALE DI PROVA${status === 'CANCELLED' ? ' - ANNULLATO' : ''}`,
    `n. ${documentId} del ${formatDateIt(day)} ${time}`,
    '',
    ...vatOf(venue, [payment]).map(
      ({ rate, grossCents, vatCents }) =>
        `${formatEuroCents(grossCents)}, di cui IVA ${rate}%: ${formatEuroCents(vatCents)}`,
    ),
    '',
    `TOTALE ${formatEuroCents(takenCents(venue, payment))}`,
  ];
  // Loaded here and not at the top, so the library is needed only once somebody asks for a PDF.
  const { PDFDocument } = await import('pdf-lib');
  const pdf = await PDFDocument.create();
  // Every line takes 16 points, and 60 are left for the margins. With one VAT rate there are 10
  // lines, so the page is 220 high. PDF coordinates start at the bottom: the first line sits at
  // 184 and the last at 40.
  const height = 60 + lines.length * 16;
  // The built-in font only has Western characters.
  const text = lines.join('\n').replace(/[^\n -~¡-ÿ€’]/gu, '?');
  pdf.addPage([320, height]).drawText(text, { x: 24, y: height - 36, size: 10, lineHeight: 16 });
  return pdf.save();
}

export function receiptRoutes(server: Server): void {
  const BASE = '/api/restaurant/fiscal/fiscal-receipts';

  server.get(BASE, cashier, ({ venue, query }) => receiptsWithin(venue, readPeriod(query)));
  server.post(`${BASE}/:id/retry`, cashier, ({ platform, venue, id }) =>
    retry(venue, id, platform.clock.now()),
  );
  server.get(`${BASE}/:id/pdf`, cashier, async ({ venue, id }) =>
    file(await drawReceipt(venue, id), 'application/pdf'),
  );
  server.post(`${BASE}/:id/cancel`, cashier, ({ platform, venue, id, body }) => {
    // The ID in the path is the receipt's, so the payment is looked up through it. correctPayment
    // voids the receipt before it refunds anything.
    const payment = payments(venue).get(fiscalReceipts(venue).get(id).paymentRequestId);
    correctPayment(platform, venue, payment, readCorrection(body));
  });

  server.get('/api/restaurant/fiscal/documents', cashier, ({ venue, query }) => {
    const documents = documentsWithin(venue, readPeriod(query));
    const [page, perPage] = [Number(query.page), Number(query.perPage)];
    // Written as a negated condition to catch NaN too: a missing page or perPage becomes NaN, for
    // which every comparison is false.
    if (!(page >= 1 && perPage >= 1)) refuse(400, 'La pagina non è valida.');
    // Page 2 with 20 per page takes the entries from 20 up to, but not including, 40. The count
    // covers the whole period, so the desk can work out the number of pages. A page past the end
    // is empty.
    return { items: documents.slice((page - 1) * perPage, page * perPage), count: documents.length };
  });
}
