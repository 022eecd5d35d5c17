import type { CorrectionRequest } from '../../src/cassa/deposits/caparraVersata';
import type { ReceiptStatus } from '../../src/cassa/cassaModel';
import { fiscalConnection, type FiscalCredentialsStatus } from '../../src/cassa/fiscal/fiscalStatus';
import { SECOND } from '../kit/clock';
import type { Platform } from '../kit/platform';
import { refuse } from '../kit/refusal';
import { venueRecord, venueTable, type Stored, type Venue } from '../kit/store';
import { restaurants } from '../venue/venues';
import { dayOf } from './period';

/** Electronic receipts: whether the venue can issue them, and the status of each. */

interface FiscalReceipt {
  id: number;
  paymentRequestId: number;
  status: ReceiptStatus;
  customerEmail: string | null;
  createdAt: string;
  issuedAt: string | null;
  /** The receipt's number at the tax agency. */
  documentId: string | null;
  errorMessage: string | null;
  correction?: CorrectionRequest;
}

export const fiscalReceipts = venueTable<FiscalReceipt>('fiscalReceipts');

export const fiscalCredentials = venueRecord<Required<FiscalCredentialsStatus>>('fiscalCredentials', {
  configured: false,
  enabled: false,
  vatNumber: '',
  pemStatus: '',
  invoiceEnabled: false,
});

/** Changes the credentials, and keeps the venue's own record in step, for screens that only read that. */
export function changeFiscalCredentials(venue: Venue, fields: FiscalCredentialsStatus): void {
  const { configured, enabled } = fiscalCredentials(venue).change(fields);
  restaurants(venue).change(venue.id, { fiscalEnabled: configured && enabled });
}

export const issuesReceipts = (venue: Venue) => restaurants(venue).get(venue.id).fiscalEnabled;

export const issuesInvoices = (venue: Venue) =>
  issuesReceipts(venue) && fiscalCredentials(venue).get().invoiceEnabled;

// ── Receipts ────────────────────────────────────────────────────────────────────────────────────────

const ISSUING_TAKES = 1.5 * SECOND;

export const receiptOf = (venue: Venue, paymentRequestId: number): Stored<FiscalReceipt> | undefined =>
  fiscalReceipts(venue).find((receipt) => receipt.paymentRequestId === paymentRequestId);

export function requestReceipt(
  platform: Platform,
  venue: Venue,
  payment: { id: number; customerEmail: string | null },
): void {
  if (receiptOf(venue, payment.id)) return;
  fiscalReceipts(venue).add({
    paymentRequestId: payment.id,
    status: 'PENDING',
    customerEmail: payment.customerEmail,
    createdAt: platform.clock.now().toISOString(),
    issuedAt: null,
    documentId: null,
    errorMessage: null,
  });
}

/** Issues the receipts whose waiting time is over. They fail if the venue hasn't authorised the service yet. */
export function issueWaitingReceipts(platform: Platform, venue: Venue): void {
  const asked = new Date(platform.clock.now().getTime() - ISSUING_TAKES).toISOString();
  for (const { id, customerEmail, createdAt } of fiscalReceipts(venue).where(
    ({ status, createdAt }) => status === 'PENDING' && createdAt <= asked,
  )) {
    if (fiscalConnection(fiscalCredentials(venue).get()) !== 'active') {
      const errorMessage = "L'incarico al servizio degli scontrini non è ancora attivo.";
      fiscalReceipts(venue).change(id, { status: 'FAILED', errorMessage });
      continue;
    }
    // Use the time at which it was due: a receipt from the evening mustn't get the date on which somebody looks at it.
    const issuedAt = new Date(Date.parse(createdAt) + ISSUING_TAKES).toISOString();
    const documentId = `DCW${dayOf(issuedAt).slice(0, 4)}/${String(id).padStart(6, '0')}`;
    fiscalReceipts(venue).change(id, { status: 'ISSUED', issuedAt, documentId });
    if (!customerEmail) continue;
    const { name } = restaurants(platform).get(venue.id);
    platform.mail.send({
      to: customerEmail,
      subject: `Il tuo scontrino di ${name}`,
      text: `Scontrino elettronico n. ${documentId}.`,
    });
  }
}

/** Voids an issued receipt. The reason stays in the register. */
export function voidReceipt(venue: Venue, paymentRequestId: number, correction: CorrectionRequest): void {
  const receipt = receiptOf(venue, paymentRequestId);
  if (receipt?.status !== 'ISSUED') return refuse(409, "Per questo incasso non c'è uno scontrino emesso.");
  fiscalReceipts(venue).change(receipt.id, { status: 'CANCELLED', correction });
}
