/*
 * Words the deposit and payment state of a booking for staff, and supplies the rules behind the
 * form that corrects a receipt. The correction half rests on one table of reasons: whether a note
 * is required and whether the bill stays owed are both looked up there by code. A form is meant to
 * pass correctionProblems, where an entry is false if nothing is wrong, before correctionRequest
 * turns it into the data to send, because the latter doesn't validate.
 */
import { displayEuroCents } from '../../core/text/money';

/** Texts about paid deposits, and the rules for correcting receipts. */

/** Returns a note for the staff who collect the bill, or null if no deposit was paid. */
export function notaCaparraVersata(cents: number | null | undefined): string | null {
  // A missing amount counts as 0, and so does one that rounds to it, such as 0.4 cents, so neither
  // produces a note.
  const paid = Math.round(cents ?? 0);
  return paid > 0
    ? `Caparra di ${displayEuroCents(paid)} già versata da questo cliente alla prenotazione. Il totale qui sopra è il conto pieno: scalala prima di incassare.`
    : null;
}

interface PaidReservation {
  paymentStatus?: string | null;
  amountPaidCents?: number | null;
  caparraCents?: number | null;
}

/**
 * The status decides first: a refund hides the amounts, and a status other than PAID or REFUNDED
 * gives no badge. With 5000 cents paid and a deposit of 2000, the label shows both amounts. With
 * 2000 paid and a deposit of 2000, the payment was just the deposit, so the label says that the
 * balance is due at the table.
 */
export function badgePagamentoPrenotazione({
  paymentStatus,
  amountPaidCents,
  caparraCents,
}: PaidReservation): { kind: 'refunded' | 'deposit' | 'paid'; label: string } | null {
  if (paymentStatus === 'REFUNDED') return { kind: 'refunded', label: '↩️ Rimborsata' };
  if (paymentStatus !== 'PAID') return null;
  const paid = Math.round(amountPaidCents ?? 0);
  const deposit = Math.round(caparraCents ?? 0);
  // Must come before the comparison below: with nothing paid and no deposit, 0 >= 0 would hold and
  // the badge would announce a deposit of zero.
  if (deposit <= 0) return { kind: 'paid', label: `💳 Pagata ${displayEuroCents(paid)}` };
  const label =
    deposit >= paid
      ? `💳 Acconto ${displayEuroCents(deposit)} · saldo al tavolo`
      : `💳 Pagata ${displayEuroCents(paid)} · di cui acconto ${displayEuroCents(deposit)}`;
  return { kind: 'deposit', label };
}

// ── Corrections ─────────────────────────────────────────────────────────────────────────────────────

export interface CorrectionReason {
  codice: string;
  testo: string;
  tipo: 'VOID' | 'RETURN_TOTAL' | 'RETURN_PARTIAL';
  notaObbligatoria: boolean;
}

const reason = (
  codice: string,
  tipo: CorrectionReason['tipo'],
  testo: string,
  notaObbligatoria = false,
): CorrectionReason => ({ codice, testo, tipo, notaObbligatoria });

/**
 * Codes must stay unique, because the lookup returns the first match. leavesBillOwed compares with
 * OPERAZIONE_NON_CONCLUSA by its text, so renaming that code here without changing it there would
 * make it count as a bill still owed.
 */
export const CORRECTION_REASONS: readonly CorrectionReason[] = [
  reason('ERRORE_MATERIALE', 'VOID', 'Documento emesso per errore: importi, quantità o aliquote sbagliate'),
  reason('DOCUMENTO_DUPLICATO', 'VOID', 'Documento duplicato: la stessa operazione è già stata certificata'),
  reason('CONTO_SBAGLIATO', 'VOID', 'Documento emesso sul conto o sul tavolo sbagliato'),
  reason(
    'OPERAZIONE_NON_CONCLUSA',
    'VOID',
    'Operazione non conclusa: il cliente non ha consumato né ritirato nulla',
  ),
  reason(
    'DISDETTA_RIMBORSO_INTEGRALE',
    'RETURN_TOTAL',
    'Prenotazione disdetta: rimborso integrale al cliente',
  ),
  reason('SERVIZIO_NON_EROGATO', 'RETURN_TOTAL', 'Servizio non erogato: rimborso integrale al cliente'),
  reason(
    'ARTICOLI_NON_CONSEGNATI',
    'RETURN_PARTIAL',
    'Articoli non consegnati o non consumati: rimborso parziale',
  ),
  reason(
    'CONTESTAZIONE_SERVIZIO',
    'RETURN_PARTIAL',
    'Contestazione sul servizio: rimborso parziale concordato con il cliente',
    true,
  ),
  reason(
    'DISDETTA_CAPARRA_TRATTENUTA',
    'RETURN_PARTIAL',
    'Prenotazione disdetta: rimborso parziale, il locale trattiene la caparra',
    true,
  ),
];

/**
 * Gives undefined for a code that isn't in the table. needsNote and leavesBillOwed then both
 * answer false instead of throwing.
 */
export const correctionReason = (code: string) => CORRECTION_REASONS.find(({ codice }) => codice === code);
export const needsNote = (code: string) => correctionReason(code)?.notaObbligatoria === true;

/** True if only the document was wrong, so that the bill still has to be paid. False if nothing was consumed. */
export const leavesBillOwed = (code: string) =>
  correctionReason(code)?.tipo === 'VOID' && code !== 'OPERAZIONE_NON_CONCLUSA';

export interface CorrectionForm {
  reason: string;
  note: string;
  /**
   * Counts only for payments returned from the till. Otherwise it is neither checked nor sent.
   */
  cashReturned: boolean;
}

export interface CorrectionRequest {
  reason: string;
  note: string | null;
  cashRefundConfirmed?: boolean;
}

/** With `fromTill`, the guest didn't pay online: only the member's confirmation proves that the money was returned. */
export const correctionProblems = (form: CorrectionForm, fromTill: boolean) => ({
  reason: !form.reason && 'Scegli il motivo della rettifica.',
  note:
    needsNote(form.reason) &&
    form.note.trim() === '' &&
    'Per questo motivo serve anche una nota: l’importo è concordato con il cliente.',
  cashReturned: fromTill && !form.cashReturned && 'Conferma di aver restituito l’importo dalla cassa.',
});

/**
 * A note made only of spaces is sent as null. Spreading false adds no key, so without `fromTill`
 * cashRefundConfirmed is absent rather than false.
 */
export const correctionRequest = (form: CorrectionForm, fromTill: boolean): CorrectionRequest => ({
  reason: form.reason,
  note: form.note.trim() || null,
  ...(fromTill && { cashRefundConfirmed: form.cashReturned }),
});
