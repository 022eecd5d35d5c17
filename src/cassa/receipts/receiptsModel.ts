/*
 * Turns receipts into what the cash desk shows: a reference, a date, the state of the emails, the
 * conditions for a row's actions, and a CSV export. The email summary first cleans counts that may
 * be missing or odd, then tests the cases in a fixed order, so the order of the returns decides
 * the wording. The CSV export reuses the reference, date and summary functions, so a change to
 * their texts also changes the exported file. The last part covers payments without a document and
 * the entries of the fiscal register.
 */
import { toCsv } from '../../core/text/csv';
import { formatDateIt, formatDateTimeIt } from '../../core/text/dates';
import { isFilledText } from '../../core/text/json';
import { rimborsabile } from '../desk/rimborsoScontrino';

/** The venue's electronic receipts, and the payments that still need a document. */

interface ReceiptDelivery {
  destinatari: number;
  consegnati: number;
  daInviare: number;
  inAttesaDiRitentativo: number;
  falliti: number;
  ultimoErrore: string | null;
}

export interface FiscalReceipt {
  id: number;
  /** PENDING, ISSUED, FAILED or CANCELLED. Any other value is shown as it is. */
  status: string;
  issuedAt?: string | null;
  createdAt: string;
  orderId?: number | null;
  splitSessionId?: number | null;
  paymentRequestId?: number | null;
  customerEmail?: string | null;
  documentId?: string | null;
  pdfId?: string | null;
  errorMessage?: string | null;
  paymentStatus: string;
  paymentMethod: string;
  /** The progress of the emails that deliver the receipt. */
  delivery?: Partial<ReceiptDelivery> | null;
}

export type ReceiptBadge = 'pending' | 'issued' | 'failed' | 'cancelled';

/**
 * `Partial` makes a lookup possibly undefined for the type checker, so callers have to handle a
 * status that isn't listed.
 */
export const RECEIPT_STATUS_LABELS: Partial<Record<string, { label: string; badge: ReceiptBadge }>> = {
  PENDING: { label: 'In corso', badge: 'pending' },
  ISSUED: { label: 'Emesso', badge: 'issued' },
  FAILED: { label: 'Fallito', badge: 'failed' },
  CANCELLED: { label: 'Annullato', badge: 'cancelled' },
};

const receiptStatusLabel = (status: string) => RECEIPT_STATUS_LABELS[status]?.label ?? status;

/**
 * The order wins over the payment. With no order, splitSessionId 2 and paymentRequestId 7 give '🍷
 * Alla romana #7': the session only changes the wording, and the number is the payment's.
 */
export function receiptReference({ orderId, splitSessionId, paymentRequestId }: FiscalReceipt): string {
  if (orderId != null) return `Ordine #${orderId}`;
  if (paymentRequestId == null) return '—';
  return splitSessionId == null ? `Pagamento #${paymentRequestId}` : `🍷 Alla romana #${paymentRequestId}`;
}

/**
 * Tests the text before formatting it, so the formatter doesn't receive an unreadable date.
 * '2026-13-45' parses to NaN and is returned unchanged, while missing text becomes a dash.
 */
function writeDate(text: string | null | undefined, format: (text: string) => string): string {
  if (!text) return '—';
  return Number.isNaN(Date.parse(text)) ? text : format(text);
}

/**
 * A receipt that hasn't been issued yet falls back to its creation date. `||` also skips an empty
 * issuedAt, which `??` would keep.
 */
export const receiptDate = ({ issuedAt, createdAt }: FiscalReceipt) =>
  writeDate(issuedAt || createdAt, formatDateTimeIt);

/**
 * A cancelled receipt can still have its PDF, so both statuses count. Either of the two IDs is
 * enough.
 */
export const hasPdf = ({ status, documentId, pdfId }: FiscalReceipt) =>
  (status === 'ISSUED' || status === 'CANCELLED') && Boolean(documentId || pdfId);

/** A refunded payment doesn't need a receipt any more. */
export const canBeRetried = ({ status, paymentStatus }: FiscalReceipt) =>
  status === 'FAILED' && paymentStatus !== 'REFUNDED';

/** True if the receipt was voided, but the card payment hasn't been refunded yet. */
export const awaitsRefund = ({ status, paymentRequestId, paymentStatus, paymentMethod }: FiscalReceipt) =>
  status === 'CANCELLED' &&
  paymentRequestId != null &&
  rimborsabile({ status: paymentStatus, paymentMethod });

// ── Delivery ────────────────────────────────────────────────────────────────────────────────────────

interface StatoRecapito {
  stato: 'assente' | 'inCorso' | 'parziale' | 'fallito' | 'consegnato';
  etichetta: string;
  classe: ReceiptBadge;
  dettaglio: string;
  errore: string | null;
  destinatari: number;
  consegnati: number;
}

/**
 * Number.isFinite doesn't convert its argument, so undefined, NaN and numeric strings all give 0.
 * Other numbers are rounded down and kept at zero or above: 2.7 gives 2, and -1 gives 0.
 */
const wholeCount = (value: unknown) =>
  Number.isFinite(value) ? Math.max(0, Math.floor(value as number)) : 0;

/**
 * Each return relies on the earlier ones having ruled out their case: no recipients, then emails
 * still waiting, then failures, then success. Failures therefore aren't reported as final while
 * something is waiting. With 3 recipients, 1 delivered, 1 to send and 1 to retry, `waiting` is 2
 * and the label is 'Nuovo tentativo'.
 */
export function statoRecapito(delivery: FiscalReceipt['delivery']): StatoRecapito {
  const destinatari = wholeCount(delivery?.destinatari);
  const consegnati = wholeCount(delivery?.consegnati);
  const retrying = wholeCount(delivery?.inAttesaDiRitentativo);
  // The two counts are added, so they must not overlap: an email present in both would be counted
  // twice.
  const waiting = wholeCount(delivery?.daInviare) + retrying;
  const failed = wholeCount(delivery?.falliti);
  const lastError = delivery?.ultimoErrore;
  const calm = { destinatari, consegnati, errore: null };
  // Only the waiting and failed results carry the last error. Success uses `calm`, so an error
  // from an earlier attempt isn't shown next to a delivered receipt.
  const troubled = { ...calm, errore: isFilledText(lastError) ? lastError : null };
  const progress = `${consegnati} di ${destinatari} consegnati`;

  if (destinatari === 0)
    return {
      ...calm,
      stato: 'assente',
      etichetta: 'Nessun indirizzo',
      classe: 'cancelled',
      dettaglio: 'Il cliente non ha lasciato una email.',
    };
  // A single retry is enough to describe the whole waiting total as retries.
  if (waiting > 0)
    return {
      ...troubled,
      stato: 'inCorso',
      etichetta: retrying > 0 ? 'Nuovo tentativo' : 'In invio',
      classe: 'pending',
      dettaglio: `${progress} · ${waiting} ${retrying > 0 ? 'da riprovare (automatico)' : 'ancora da inviare'}`,
    };
  if (failed > 0 && consegnati > 0)
    return {
      ...troubled,
      stato: 'parziale',
      etichetta: 'Consegnato in parte',
      classe: 'failed',
      dettaglio: `${progress} · ${failed} non recapitati. Riconsegna lo scontrino a mano a chi non l'ha ricevuto.`,
    };
  // Nobody was reached here, because the case above has already taken the failures with at least
  // one delivery.
  if (failed > 0) {
    const nobody = destinatari === 1 ? "L'unico destinatario non" : `Nessuno dei ${destinatari} destinatari`;
    const dettaglio = `${nobody} ha ricevuto lo scontrino. Riconsegnalo a mano.`;
    return { ...troubled, stato: 'fallito', etichetta: 'Non consegnato', classe: 'failed', dettaglio };
  }
  // The number is worth showing only from two recipients up. For one, the label says enough and
  // the detail stays empty.
  const dettaglio = destinatari > 1 ? `${destinatari} destinatari` : '';
  return { ...calm, stato: 'consegnato', etichetta: 'Consegnato', classe: 'issued', dettaglio };
}

/**
 * These titles match the cells built in receiptsCsv by position only, so a column has to be added,
 * moved or removed in both places.
 */
const CSV_HEADER = [
  'Data',
  'Riferimento',
  'Email cliente',
  'Stato',
  'N. documento',
  'Messaggio errore',
  'Invio al cliente',
  'Destinatari',
  'Consegnati',
  'Errore invio',
];

export function receiptsCsv(receipts: readonly FiscalReceipt[]): string {
  const rows = receipts.map((receipt) => {
    const { etichetta, destinatari, consegnati, errore } = statoRecapito(receipt.delivery);
    const { customerEmail, status, documentId, errorMessage } = receipt;
    // Fills the third to sixth columns, so the order here has to follow the header.
    const facts = [customerEmail, receiptStatusLabel(status), documentId, errorMessage];
    return [
      receiptDate(receipt),
      receiptReference(receipt),
      ...facts,
      etichetta,
      destinatari,
      consegnati,
      errore,
    ];
  });
  // With quoteAll, numbers and empty cells are quoted too: a count of 0 is written as "0", and a
  // null error as "".
  return toCsv([CSV_HEADER, ...rows], { quoteAll: true });
}

// ── Missing documents ───────────────────────────────────────────────────────────────────────────────

/** An online payment for which the guest hasn't chosen a document. */
export interface PendingFiscalChoice {
  /** The ID of the payment request. */
  id: number;
  tableNumber?: number | null;
  orderAmountCents: number;
  tipAmountCents: number;
  customerEmail?: string | null;
  resolvedAt?: string | null;
  dismissedAt?: string | null;
  status: string;
}

/**
 * Both amounts are whole cents, so 2500 for the order and 200 for the tip give 2700 without
 * rounding.
 */
export const paidCents = (choice: PendingFiscalChoice) => choice.orderAmountCents + choice.tipAmountCents;
export const isRefunded = ({ status }: PendingFiscalChoice) => status === 'REFUNDED';

// ── Register ────────────────────────────────────────────────────────────────────────────────────────

export const FISCAL_DOCUMENTS_PAGE_SIZE = 20;

export interface FiscalDocument {
  id: string | number;
  documentNumber?: string | null;
  date?: string | null;
  type?: string | null;
  /** In euros. */
  amount?: number | null;
  /** Free text from the fiscal service. */
  status?: string | null;
}

export const documentDate = ({ date }: FiscalDocument) => writeDate(date, formatDateIt);

/**
 * The status is free text, so this looks for word stems in any letter case: 'Annullato' and
 * 'voided' both match. A missing status counts as not cancelled.
 */
export const isCancelledDocumentStatus = (status: string | null | undefined) =>
  /VOID|CANCEL|ANNULL/i.test(status ?? '');
