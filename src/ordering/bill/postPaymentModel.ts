/*
 * Turns the server's answer about a card payment into what the guest reads and may still request.
 * `readPostPaymentStatus` comes first: it reduces an untyped answer to checked fields, from which
 * the receipt notice and the state of the invoice request are derived. Deadlines are compared with
 * a `now` that the caller passes in, so one value can serve a whole screen. The request functions
 * work the other way, from the guest's input to problems and request bodies.
 */
import { SESSION_MODES } from '../../cassa/paymentKinds';
import type { ReceiptStatus, SessionMode } from '../../cassa/cassaModel';
import {
  filledInvoiceFields,
  invoiceFieldProblems,
  type InvoiceRequest,
} from '../../cassa/fiscal/invoiceRequest';
import { isValidCheckoutEmail } from './tableCheckoutModel';

/** Texts and choices for guests after a card payment. */

export type GuestFiscalChoice = 'RECEIPT' | 'INVOICE' | 'BOTH';

export interface PostPaymentStatus {
  paid: boolean;
  sessionMode: SessionMode | null;
  /** How many shares were paid. 0 if unknown. */
  coverCount: number;
  receiptStatus: ReceiptStatus | null;
  receiptEmailTo: string | null;
  invoiceEligible: boolean;
  invoiceAlreadyRequested: boolean;
  invoiceWindowExpiresAt: string | null;
  /** AUTO_RECEIPT if the guest didn't choose in time. */
  fiscalChoice: GuestFiscalChoice | 'AUTO_RECEIPT' | null;
  fiscalChoicePending: boolean;
  fiscalChoiceWindowExpiresAt: string | null;
}

const RECEIPT_STATUSES = ['PENDING', 'ISSUED', 'FAILED', 'CANCELLED'] as const;
const FISCAL_CHOICES = ['RECEIPT', 'INVOICE', 'BOTH', 'AUTO_RECEIPT'] as const;

/**
 * Returns the entry from the list, not the input, so the result has the narrow type without a
 * cast. The match is exact, including case.
 */
const oneOf = <Value extends string>(values: readonly Value[], value: unknown): Value | null =>
  values.find((known) => known === value) ?? null;
const textOrNull = (value: unknown) => (typeof value === 'string' ? value : null);
/**
 * Rounds 2.7 down to 2. Anything below 1, NaN, infinity and numbers sent as text give 0, the value
 * for unknown.
 */
const countOf = (value: unknown) =>
  typeof value === 'number' && Number.isFinite(value) && value >= 1 ? Math.floor(value) : 0;

/** Checks the server's answer. Unexpected values count as missing. */
export function readPostPaymentStatus(answer: unknown): PostPaymentStatus {
  // Typing each field as unknown forces it through a check below. Null and undefined become an
  // empty object, because reading a property from them would throw.
  const sent = (answer ?? {}) as Partial<Record<keyof PostPaymentStatus, unknown>>;
  const fiscalChoice = oneOf(FISCAL_CHOICES, sent.fiscalChoice);
  // A blank receipt address becomes null, but any other is kept as sent, with its spaces. A choice
  // counts as pending only while no known choice is present, so AUTO_RECEIPT ends it even if the
  // server still sends the flag as true.
  return {
    paid: sent.paid === true,
    sessionMode: oneOf(SESSION_MODES, sent.sessionMode),
    coverCount: countOf(sent.coverCount),
    receiptStatus: oneOf(RECEIPT_STATUSES, sent.receiptStatus),
    receiptEmailTo: textOrNull(sent.receiptEmailTo)?.trim() ? (sent.receiptEmailTo as string) : null,
    invoiceEligible: sent.invoiceEligible === true,
    invoiceAlreadyRequested: sent.invoiceAlreadyRequested === true,
    invoiceWindowExpiresAt: textOrNull(sent.invoiceWindowExpiresAt),
    fiscalChoice,
    fiscalChoicePending: sent.fiscalChoicePending === true && fiscalChoice === null,
    fiscalChoiceWindowExpiresAt: textOrNull(sent.fiscalChoiceWindowExpiresAt),
  };
}

// ── Deadlines ───────────────────────────────────────────────────────────────────────────────────────

/** A deadline that can't be parsed never passes. */
export const isDeadlinePassed = (deadline: string | null, now: number) =>
  deadline !== null && Date.parse(deadline) <= now;

/** Returns "12:05", "meno di un minuto" or null. As it counts down, nobody takes it for a time of day. */
export function choiceCountdownText(deadline: string | null, now: number): string | null {
  const left = Date.parse(deadline ?? '') - now;
  // Written as a negation so that NaN, from a missing or unreadable deadline, also ends here. With
  // `left <= 0` it would go on and show "NaN:NaN".
  if (!(left > 0)) return null;
  if (left < 60_000) return 'meno di un minuto';
  // 725 seconds give 12 minutes and 5 seconds, padded to "12:05". Minutes have no upper limit: two
  // hours show as "120:00".
  const seconds = Math.floor(left / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
}

// ── Farewell ────────────────────────────────────────────────────────────────────────────────────────

export type InvoiceBlock = 'open' | 'already' | 'unavailable';

export function invoiceBlockState(status: PostPaymentStatus | null, now: number): InvoiceBlock {
  // Eligibility is checked before anything else, so a request already made shows as 'already' only
  // while the server still reports the payment as eligible.
  if (!status?.invoiceEligible) return 'unavailable';
  if (status.invoiceAlreadyRequested) return 'already';
  // Without a deadline the request stays open.
  return isDeadlinePassed(status.invoiceWindowExpiresAt, now) ? 'unavailable' : 'open';
}

export function paidLabel(mode: SessionMode, shares: number): string {
  // The number of shares matters only for ROMANA. There, an unknown count of 0 reads the same as
  // one share.
  if (mode !== 'ROMANA') return 'Conto pagato';
  return shares > 1 ? `${shares} quote pagate` : 'Quota pagata';
}

interface ReceiptNotice {
  kind: string;
  text: string;
  tone: 'plain' | 'pending' | 'action';
}

const notice = (kind: string, tone: ReceiptNotice['tone'], text: string): ReceiptNotice => ({
  kind,
  tone,
  text,
});

const UNKNOWN_RECEIPT = notice(
  'sconosciuto',
  'action',
  'Dello scontrino si occupa il locale: se ti serve, chiedilo al personale.',
);

export function receiptNotice(status: PostPaymentStatus | null): ReceiptNotice {
  if (!status) return UNKNOWN_RECEIPT;
  const { receiptStatus, receiptEmailTo, invoiceAlreadyRequested } = status;
  // The invoice takes the receipt's place only if there is no receipt or it was cancelled. A guest
  // who asked for both still gets the notices below about a pending, failed or issued receipt.
  if (invoiceAlreadyRequested && (receiptStatus === null || receiptStatus === 'CANCELLED'))
    return notice(
      'non-richiesto',
      'plain',
      'Hai scelto la fattura: per questo pagamento non viene emesso uno scontrino. Quando la fattura è accettata te ne mandiamo copia via email; se non la ricevi, chiedila al personale.',
    );
  // There is no default case: under strict null checks, a new `ReceiptStatus` fails to compile
  // until it has its own text.
  switch (receiptStatus) {
    // The platform has issued nothing, because the venue uses its own till.
    case null:
      return UNKNOWN_RECEIPT;
    case 'PENDING':
      return notice('emissione-in-corso', 'pending', 'Stiamo emettendo il tuo scontrino…');
    case 'FAILED':
      return notice(
        'emissione-fallita',
        'action',
        'Il pagamento è andato a buon fine, ma non siamo riusciti a emettere lo scontrino: ci pensa il locale. Se ti serve, chiedilo al personale.',
      );
    case 'CANCELLED':
      return notice(
        'annullato',
        'action',
        'Lo scontrino di questo pagamento è stato annullato dal locale. Per qualsiasi chiarimento rivolgiti al personale.',
      );
    case 'ISSUED':
      // `readPostPaymentStatus` has already turned blank addresses into null, so the text never
      // names an empty one.
      return receiptEmailTo
        ? notice(
            'in-arrivo',
            'plain',
            `Scontrino emesso. Lo stiamo inviando a ${receiptEmailTo}: se non lo trovi entro qualche minuto controlla la posta indesiderata, oppure chiedilo al personale.`,
          )
        : notice(
            'senza-indirizzo',
            'action',
            'Scontrino emesso. Non abbiamo un indirizzo email a cui inviartelo: chiedilo al personale del locale prima di uscire.',
          );
  }
}

export const FISCAL_DOCUMENT_OPTIONS: {
  value: GuestFiscalChoice;
  icon: string;
  label: string;
  detail: string;
}[] = [
  {
    value: 'RECEIPT',
    icon: '🧾',
    label: 'Scontrino',
    detail: 'Lo scontrino elettronico, come sempre.',
  },
  {
    value: 'INVOICE',
    icon: '📄',
    label: 'Fattura',
    detail: 'La fattura elettronica al posto dello scontrino.',
  },
  {
    value: 'BOTH',
    icon: '🧾+📄',
    label: 'Scontrino + fattura',
    detail: 'Lo scontrino, e in più la fattura elettronica.',
  },
];

// ── Requests ────────────────────────────────────────────────────────────────────────────────────────

/** Returns what prevents the request for a document. `knownEmail` is where the receipt is already sent. */
export function documentProblems(
  invoice: InvoiceRequest | undefined,
  email: string,
  knownEmail: string | null,
) {
  // An empty email is a problem only for an invoice with no known address to fall back on. One
  // that is typed must be valid in every case, even if a known address exists.
  const emailProblem =
    email.trim() === ''
      ? invoice && !knownEmail && 'Inserisci una email per ricevere la fattura.'
      : !isValidCheckoutEmail(email) && 'Inserisci un indirizzo email valido.';
  // The `email` key is there even without a problem, so callers must look at the values, not count
  // the keys.
  return { ...invoiceFieldProblems(invoice), email: emailProblem || undefined };
}

/**
 * Leaves the field out when nothing was typed, instead of sending an empty address.
 */
const emailField = (email: string) => (email.trim() ? { customerEmail: email.trim() } : {});

export const invoiceRequestFields = (invoice: InvoiceRequest, email: string) => ({
  ...filledInvoiceFields(invoice),
  ...emailField(email),
});

/**
 * For a receipt, invoice details that the guest has typed are dropped. INVOICE and BOTH send the
 * same fields and differ only in `choice`.
 */
export const fiscalChoiceBody = (choice: GuestFiscalChoice, invoice: InvoiceRequest, email: string) => ({
  choice,
  ...(choice === 'RECEIPT' ? emailField(email) : invoiceRequestFields(invoice, email)),
});
