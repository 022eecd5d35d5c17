/**
 * The same cart keeps its request ID, so sending it again is safe. After "not sent", guests might change it first, and
 * be served twice.
 */
export const ORDER_NOT_KNOWN =
  "Non sappiamo se l'ordine è arrivato. Invialo di nuovo così com'è: non verrà duplicato.";

/** For use after a reload, which has emptied the cart. Guests can't check by themselves: courses omit takeaway. */
export const EARLIER_ORDER_NOT_KNOWN =
  'Non sappiamo se il tuo ordine di prima è arrivato: chiedi al personale prima di ripeterlo.';

/** Returns a message if someone else has just taken the last place at the chosen time. */
export const slotRefusal = (message: string) =>
  message.includes('SLOT_FULL') ? 'Quell’orario si è appena riempito: scegline un altro.' : undefined;
