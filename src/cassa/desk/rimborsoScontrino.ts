import { displayEuroCents } from '../../core/text/money';
import { correctionReason, leavesBillOwed } from '../deposits/caparraVersata';

/** When a payment can be refunded, and the texts that explain it. */

interface Payment {
  status?: string | null;
  paymentMethod?: string | null;
}

/** True if the payment was made by card and can be refunded to it. */
export const rimborsabile = ({ status, paymentMethod }: Payment) =>
  status === 'PAID' && paymentMethod === 'STRIPE';

/** True if a receipt certifies the payment. A refund should then void the receipt, too. */
export const scontrinoEmesso = ({ receiptStatus }: { receiptStatus?: string | null }) =>
  receiptStatus === 'ISSUED';

/** Shown before a refund that keeps the receipt: it would still certify money that the venue no longer has. */
export const SCONTRINO_RESTA_EMESSO =
  'Lo scontrino resta emesso: per annullarlo insieme al rimborso scegli «Rimborsa e annulla».';

/** Shown before a refund that leaves the deposit with the venue, because it can't be refunded later. */
export const CAPARRA_DA_RESTITUIRE = 'Per restituire anche la caparra scegli invece «Rimborsa e annulla».';

interface CollectedAmounts {
  amountPaidCents?: number | null;
  tipAmountCents?: number | null;
  caparraCents?: number | null;
}

const amount = (cents: number | null | undefined) => Math.max(0, Math.round(cents ?? 0));

/** Returns the collected amount, and the deposit that the venue keeps when it refunds the rest. */
function partsOf({ amountPaidCents, tipAmountCents, caparraCents }: CollectedAmounts) {
  const collected = amount(amountPaidCents) + amount(tipAmountCents);
  return { collected, kept: Math.min(amount(caparraCents), collected) };
}

/** Returns the message shown after a refund. */
export function testoRimborsoFatto(payment: CollectedAmounts): string {
  const { collected, kept } = partsOf(payment);
  if (kept === 0) return 'Rimborso inviato al cliente.';
  const deposit = `la caparra di ${displayEuroCents(kept)} resta al locale.`;
  return collected === kept
    ? `Prenotazione segnata come rimborsata. Al cliente non torna nulla: ${deposit}`
    : `Rimborso di ${displayEuroCents(collected - kept)} inviato al cliente: ${deposit}`;
}

/** Returns the question asked before a card refund, with the amount that the venue keeps. */
export function testoConfermaRimborso(payment: CollectedAmounts, recipient = ''): string {
  const { collected, kept } = partsOf(payment);
  const to = recipient && ` a ${recipient}`;
  if (collected === kept)
    return `Nessun importo da restituire${to}: dei ${displayEuroCents(collected)} incassati, ${displayEuroCents(kept)} restano al locale come caparra.\n\nConfermando, l’incasso viene comunque segnato come rimborsato e al cliente parte l’email. L’operazione non è reversibile. Procedere?`;
  const detail =
    kept > 0
      ? ` (${displayEuroCents(collected)} incassati meno ${displayEuroCents(kept)} di caparra che il locale trattiene)`
      : '';
  return `Stai per restituire ${displayEuroCents(collected - kept)}${to}${detail}.\n\nIl denaro torna sulla carta del cliente e gli parte un’email di conferma. L’operazione non è reversibile. Procedere?`;
}

/** The payment whose receipt is voided. */
export interface PaymentToCorrect extends Payment, CollectedAmounts {
  /** Undefined if only the booking knows how much of the payment was a deposit. */
  caparraCents?: number | null;
  /** True if the guests are at a table, so that they can ask for the bill again. */
  isAtTable?: boolean;
}

/**
 * Says how much a correction refunds. The request contains no amount, so even for a "partial" reason, the guest gets
 * back everything they paid. Only a deposit can stay with the venue.
 */
export function testoDenaroRestituito(reason: string, payment: PaymentToCorrect): string {
  const { collected, kept } = partsOf(payment);
  if (reason === 'DISDETTA_CAPARRA_TRATTENUTA') {
    if (payment.caparraCents === undefined)
      return 'Il cliente riceve indietro ciò che ha pagato, meno la caparra: quella resta al locale.';
    const deposit = `la caparra di ${displayEuroCents(kept)} resta al locale`;
    if (kept > 0 && kept === collected) return `Il cliente non riceve nulla indietro: ${deposit}.`;
    if (kept > 0) return `Il cliente riceve indietro ${displayEuroCents(collected - kept)}: ${deposit}.`;
  }
  const tip = amount(payment.tipAmountCents) > 0 ? ', mancia compresa' : '';
  const all = payment.amountPaidCents == null ? 'tutto ciò che ha pagato' : displayEuroCents(collected) + tip;
  return correctionReason(reason)?.tipo === 'RETURN_PARTIAL'
    ? `Il cliente riceve indietro l'intera somma: ${all}. Da qui non se ne può restituire solo una parte.`
    : `Il cliente riceve indietro ${all}.`;
}

/** Says how the bill gets paid if only the document was wrong. Undefined if nothing is left to pay. */
export function testoContoDaPagare(reason: string, { isAtTable }: PaymentToCorrect): string | undefined {
  if (!leavesBillOwed(reason)) return undefined;
  // With a duplicate receipt, the guest may also have paid twice.
  const start =
    reason === 'DOCUMENTO_DUPLICATO'
      ? 'Se il cliente ha pagato due volte, non deve altro. Altrimenti il'
      : 'Il';
  return isAtTable
    ? `${start} conto resta da pagare: fallo chiedere di nuovo dal tavolo, prima di liberarlo. Se lì risulta già pagato, incassa con il registratore di cassa.`
    : `${start} conto resta da pagare, e si incassa sul posto.`;
}

/** Shown before only the receipt is voided, because the payment was already refunded. */
export function testoGiaRimborsato(payment: CollectedAmounts): string {
  const { kept } = partsOf(payment);
  const deposit = kept > 0 ? `, e la caparra di ${displayEuroCents(kept)} è rimasta al locale` : '';
  return `Il rimborso è già stato fatto${deposit}: si annulla solo lo scontrino.`;
}

export const testoRettificaFatta = ({ status }: Payment) =>
  status === 'REFUNDED'
    ? 'Rettifica registrata: lo scontrino è annullato.'
    : 'Rettifica registrata: documento emesso e rimborso eseguito.';
