/*
 * Keeps track of the fiscal document of each payment, in the payment's own document field. After a
 * card payment, offerDocuments either requests a receipt at once or leaves the choice at null,
 * which means that the guest can still decide. keepChoice then closes the choice, whether it comes
 * from the guest or from issueUnchosenReceipts after the deadline. Invoices have no table of their
 * own: invoiceOf derives them from the payment.
 */
import { formatEuroCents } from '../../src/core/text/money';
import { INVOICE_FIELDS, type InvoiceField } from '../../src/cassa/fiscal/invoiceRequest';
import { issuesInvoices, issuesReceipts, requestReceipt } from './fiscal';
import { DAY, MINUTE } from '../kit/clock';
import { read, text } from '../kit/fields';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import type { Venue } from '../kit/store';
import { payments, takenCents, type Payment, type PaymentDocument } from './payments';
import { restaurants } from '../venue/venues';
import { dayOf } from './period';

/** Which document a payment gets: a receipt, an invoice, or both. */

const TIME_TO_CHOOSE = 15 * MINUTE;
/**
 * Counts from the moment of the offer, like the time to choose, and not from the end of that time.
 */
const INVOICE_FOLLOWS_WITHIN = 3 * DAY;

const after = (platform: Platform, milliseconds: number) =>
  new Date(platform.clock.now().getTime() + milliseconds).toISOString();

/**
 * Compares the instants as text, which works because toISOString always writes UTC in the same
 * format. An instant equal to now has passed, and null never passes.
 */
export const hasPassed = (platform: Platform, instant: string | null) =>
  instant !== null && instant <= platform.clock.now().toISOString();

/** Called after a card payment. If the venue issues invoices, the guest can choose. If not, they get a receipt. */
export function offerDocuments(platform: Platform, venue: Venue, payment: Payment): void {
  // Without receipts there are no invoices either, since issuesInvoices includes this check. The
  // payment then keeps its document field as it was.
  if (!issuesReceipts(venue)) return;
  const offersInvoice = issuesInvoices(venue);
  if (!offersInvoice) requestReceipt(platform, venue, payment);
  const document: PaymentDocument = {
    choice: offersInvoice ? null : 'AUTO_RECEIPT',
    chooseUntil: offersInvoice ? after(platform, TIME_TO_CHOOSE) : null,
    invoice: null,
    invoiceUntil: offersInvoice ? after(platform, INVOICE_FOLLOWS_WITHIN) : null,
  };
  payments(venue).change(payment.id, { document });
}

/** Issues receipts for guests who didn't choose in time. */
export function issueUnchosenReceipts(platform: Platform, venue: Venue): void {
  // Refunded payments are left out by their status. A payment is handled once, because keepChoice
  // replaces the null choice that this looks for.
  const overdue = payments(venue).where(
    ({ status, document }) =>
      status === 'PAID' && document?.choice === null && hasPassed(platform, document.chooseUntil),
  );
  for (const payment of overdue) keepChoice(platform, venue, payment, { choice: 'AUTO_RECEIPT' });
}

/** Saves the choice, and requests the receipt unless the guest only wants an invoice. */
export function keepChoice(
  platform: Platform,
  venue: Venue,
  payment: Payment,
  chosen: Pick<PaymentDocument, 'choice'> & Partial<PaymentDocument>,
): void {
  // Later spreads win: the nulls are only defaults for payments without a document, then come the
  // saved values, then the new choice. The invoice date is added only if this call brings an
  // invoice, so a later change without one keeps the earlier date.
  const document = {
    chooseUntil: null,
    invoice: null,
    invoiceUntil: null,
    ...payment.document,
    ...chosen,
    ...(chosen.invoice && { invoicedAt: platform.clock.now().toISOString() }),
  };
  const changed = payments(venue).change(payment.id, { document });
  // Harmless if the payment already has a receipt, because requestReceipt then returns without
  // adding another.
  if (chosen.choice !== 'INVOICE') requestReceipt(platform, venue, changed);
  if (!chosen.invoice || !changed.customerEmail) return;
  const { name } = restaurants(platform).get(venue.id);
  platform.mail.send({
    to: changed.customerEmail,
    subject: `La tua fattura di ${name}`,
    text: `La fattura elettronica è stata accettata. Importo: ${formatEuroCents(takenCents(venue, changed))}.`,
  });
}

/**
 * The number combines the year of issue with the payment's ID, filled up to six digits: payment 42
 * in 2026 gives FT2026/000042. It stays the same on each call because nothing is counted.
 */
export function invoiceOf({ id, document, settledAt }: Payment) {
  if (!document?.invoice) return undefined;
  const { invoiceName, invoiceVat, invoiceTaxCode } = document.invoice;
  const issuedAt = document.invoicedAt ?? settledAt ?? '';
  return {
    number: `FT${dayOf(issuedAt).slice(0, 4)}/${String(id).padStart(6, '0')}`,
    issuedAt,
    recipient: invoiceName || invoiceVat || invoiceTaxCode || '',
  };
}

// ── Invoice recipient ───────────────────────────────────────────────────────────────────────────────

const FORMATS: Partial<Record<InvoiceField, [RegExp, string]>> = {
  invoiceVat: [/^(IT)?\d{11}$/i, 'La Partita IVA ha 11 cifre.'],
  invoiceTaxCode: [
    /^([A-Z0-9]{16}|\d{11})$/i,
    "Il Codice Fiscale ha 16 caratteri, quello di un'azienda 11 cifre.",
  ],
  invoiceCap: [/^\d{5}$/, 'Il CAP ha 5 cifre.'],
  invoiceProvincia: [/^[A-Z]{2}$/i, 'La provincia ha 2 lettere.'],
  invoiceSdiCode: [/^[A-Z0-9]{7}$/i, 'Il Codice Destinatario SDI ha 7 caratteri.'],
  invoicePec: [/^[^\s@]+@[^\s@]+\.[^\s@]+$/, 'La PEC non è un indirizzo valido.'],
};

/**
 * Checks for missing data first, then the format of each field that is filled in. Optional fields
 * may stay empty, and fields without an entry in FORMATS are accepted as they are. A VAT number of
 * "12" passes the first checks but is refused for its format.
 */
export function readInvoice(body: unknown): NonNullable<PaymentDocument['invoice']> {
  const fields = Object.fromEntries(INVOICE_FIELDS.map((name) => [name, text])) as Record<
    InvoiceField,
    typeof text
  >;
  const invoice = read(body, fields);
  if (!invoice.invoiceVat && !invoice.invoiceTaxCode)
    refuse(400, 'Per la fattura inserisci la Partita IVA o il Codice Fiscale.');
  if (!invoice.invoiceAddress || !invoice.invoiceCap || !invoice.invoiceComune)
    refuse(400, 'Per la fattura inserisci indirizzo, CAP e comune del destinatario.');
  for (const name of INVOICE_FIELDS) {
    const [format, problem] = FORMATS[name] ?? [];
    if (invoice[name] && format && !format.test(invoice[name])) refuse(400, problem ?? '');
  }
  return invoice;
}
