/** The same cart keeps its request id. A guest who read "not sent" might change it, and be served twice. */
export const ORDER_NOT_KNOWN =
  "Non sappiamo se l'ordine è arrivato. Invialo di nuovo così com'è: non verrà duplicato.";

/** After a reload, which has emptied the cart. No course tells of what is taken away. */
export const EARLIER_ORDER_NOT_KNOWN =
  'Non sappiamo se il tuo ordine di prima è arrivato: chiedi al personale prima di ripeterlo.';

/** Somebody else was quicker. The server says it with a word for programs. */
export const slotRefusal = (message: string) =>
  message.includes('SLOT_FULL') ? 'Quell’orario si è appena riempito: scegline un altro.' : undefined;
