import { displayEuroCents } from '../../core/text/money';
import type { InvoiceRequest } from '../fiscal/invoiceRequest';
import { buildFiscalPayload, type FiscalChoice, type ReceiptOrInvoice } from '../fiscal/fiscalChoice';
import type { FiscalConnection } from '../fiscal/fiscalStatus';

/** How staff collect a bill: who issues the document, and how the guest paid. */

// ── Document ────────────────────────────────────────────────────────────────────────────────────────

/** NONE if the venue's own till issues the document, EMIT if the platform does. Each payment needs exactly one. */
export type EmissionChoice = 'NONE' | 'EMIT';

export const EMISSION_QUESTION = 'Il documento di questo incasso chi lo emette?';
export const EMISSION_NONE_LABEL = 'Incassa senza emettere — lo scontrino lo batte il locale';
export const EMISSION_NONE_HINT =
  'L’incasso è già documentato dal registratore di cassa del locale: noi non trasmettiamo nulla.';
export const EMISSION_EMIT_LABEL = 'Incassa ed emetti lo scontrino';
const EMISSION_EMIT_HINT =
  'Lo emettiamo noi e lo trasmettiamo all’Agenzia delle Entrate — ad esempio con il registratore del locale guasto.';
const USE_THE_TILL = 'Scegli «Incassa senza emettere» e battilo con il registratore del locale.';

/** True if the platform can send receipts, and also while that isn't known yet. */
export const isReceiptSent = (connection: FiscalConnection | undefined) =>
  connection === undefined || connection === 'active';

/** Tells staff what happens if the platform issues the document. */
export function emissionEmitHint(connection: FiscalConnection | undefined): string {
  if (connection === 'waiting')
    return `⚠️ Adesso non parte: manca ancora l'incarico ad A-Cube. ${USE_THE_TILL}`;
  return isReceiptSent(connection)
    ? EMISSION_EMIT_HINT
    : `⚠️ Adesso non parte: lo scontrino elettronico non è attivo. ${USE_THE_TILL}`;
}
export const EMISSION_ONE_DOCUMENT_RULE =
  'Ogni incasso deve avere un solo documento: o il registratore del locale, o noi.';
export const EMISSION_RECEIPT_TEXT = 'Emettiamo lo scontrino elettronico.';
export const EMISSION_COMING_SOON_TEXT =
  'L’emissione del documento fiscale da parte nostra è in arrivo: per ora registriamo l’incasso e basta, il documento resta a carico del registratore di cassa del locale.';
export const CASSA_RECEIPT_NOTE =
  'Il cliente riceve lo scontrino. Se gli serve la fattura scegliala adesso: dopo l’incasso non si può più cambiare.';

/** Staff only choose if the platform can issue documents. `null` means that they haven't chosen yet. */
export const emissionChoiceOffered = (fiscalAvailable: boolean) => fiscalAvailable;
export const initialEmissionChoice = (fiscalAvailable: boolean): EmissionChoice | null =>
  fiscalAvailable ? null : 'NONE';

// ── Payment ─────────────────────────────────────────────────────────────────────────────────────────

export type PaymentSplitMode = 'CASH' | 'ELECTRONIC' | 'MIXED';

export interface PaymentComponent {
  method: 'CONTANTI' | 'ELETTRONICO';
  amountCents: number;
}

export const PAYMENT_SPLIT_QUESTION = 'Come hai incassato?';
export const CASH_AMOUNT_LABEL = 'Quanto in contanti';
export const PAYMENT_SPLIT_OPTIONS: { mode: PaymentSplitMode; label: string }[] = [
  { mode: 'CASH', label: '💶 Contanti' },
  { mode: 'ELECTRONIC', label: '💳 Carta o bancomat' },
  { mode: 'MIXED', label: "🔀 Un po' e un po'" },
];

/** `dueCents` is the amount left to collect, without the deposit. */
export function validatePaymentSplit(
  mode: PaymentSplitMode | null,
  dueCents: number,
  cashCents: number,
): string | null {
  const cash = Math.round(cashCents);
  return mode !== 'MIXED' || (cash > 0 && cash < dueCents)
    ? null
    : 'Indica quanto hai incassato in contanti: il resto va con carta o bancomat.';
}

/** Splits the full bill into cash and electronic payments. A deposit was paid by card, so it never counts as cash. */
export function buildPaymentComponents(
  mode: PaymentSplitMode | null,
  totalCents: number,
  cashCents: number,
  depositCents = 0,
): PaymentComponent[] | undefined {
  if (mode === null) return undefined;
  const dueCents = Math.max(0, totalCents - depositCents);
  const taken = { CASH: dueCents, ELECTRONIC: 0, MIXED: Math.round(cashCents) }[mode];
  const cash = Math.min(Math.max(taken, 0), dueCents);
  const parts: PaymentComponent[] = [
    { method: 'CONTANTI', amountCents: cash },
    { method: 'ELETTRONICO', amountCents: totalCents - cash },
  ];
  return parts.filter(({ amountCents }) => amountCents > 0);
}

export const paymentSplitRemainderText = (cents: number) =>
  `Il resto, ${displayEuroCents(cents)}, con carta o bancomat.`;

// ── Request ─────────────────────────────────────────────────────────────────────────────────────────

export type MarkPaidBody = {
  emitDocument: boolean;
  paymentComponents?: PaymentComponent[];
} & Partial<FiscalChoice>;

interface DocumentWish {
  invoiceOffered: boolean;
  fiscalChoice: ReceiptOrInvoice;
  invoiceForm: InvoiceRequest;
}

/** Leaves out the payment components, which the caller adds. */
export function buildMarkPaidBody(choice: EmissionChoice, wish: DocumentWish): MarkPaidBody {
  if (choice === 'NONE') return { emitDocument: false };
  const { invoiceOffered, fiscalChoice, invoiceForm } = wish;
  return { emitDocument: true, ...(invoiceOffered && buildFiscalPayload(fiscalChoice, invoiceForm)) };
}
