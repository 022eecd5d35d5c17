/** The same cart keeps its request id. A guest who read "not sent" might change it, and be served twice. */
export const ORDER_NOT_KNOWN =
  "Non sappiamo se l'ordine è arrivato. Invialo di nuovo così com'è: non verrà duplicato.";

/** Somebody else was quicker. The server says it with a word for programs. */
export const slotRefusal = (message: string) =>
  message.includes('SLOT_FULL') ? "Quell'orario si è appena riempito: scegline un altro." : undefined;
