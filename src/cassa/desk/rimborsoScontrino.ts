import { displayEuroCents } from '../../core/text/money';

/** When money can go back to a guest, and what is asked before it does. */

interface Payment {
  status?: string | null;
  paymentMethod?: string | null;
}

/** It was paid by card and can go back there. */
export const rimborsabile = ({ status, paymentMethod }: Payment) =>
  status === 'PAID' && paymentMethod === 'STRIPE';

/** A receipt certifies the payment: to give the money back, it must be voided as well. */
export const scontrinoEmesso = ({ receiptStatus }: { receiptStatus?: string | null }) =>
  receiptStatus === 'ISSUED';

/** Before a refund alone: its receipt would go on certifying money that the venue no longer has. */
export const SCONTRINO_RESTA_EMESSO =
  'Lo scontrino resta emesso: per annullarlo insieme al rimborso scegli «Rimborsa e annulla».';

interface CollectedAmounts {
  amountPaidCents?: number | null;
  tipAmountCents?: number | null;
  caparraCents?: number | null;
}

const amount = (cents: number | null | undefined) => Math.max(0, Math.round(cents ?? 0));

/** A refund gives back what was collected, less the deposit. */
function partsOf({ amountPaidCents, tipAmountCents, caparraCents }: CollectedAmounts) {
  const collected = amount(amountPaidCents) + amount(tipAmountCents);
  return { collected, kept: Math.min(amount(caparraCents), collected) };
}

/** What is said once a refund was made. */
export function testoRimborsoFatto(payment: CollectedAmounts): string {
  const { collected, kept } = partsOf(payment);
  if (kept === 0) return 'Rimborso inviato al cliente.';
  const deposit = `la caparra di ${displayEuroCents(kept)} resta al locale.`;
  return collected === kept
    ? `Prenotazione segnata come rimborsata. Al cliente non torna nulla: ${deposit}`
    : `Rimborso di ${displayEuroCents(collected - kept)} inviato al cliente: ${deposit}`;
}

/** The question before a refund to the card, with what the venue keeps of it. */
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
