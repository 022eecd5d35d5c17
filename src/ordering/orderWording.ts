/** The same cart keeps its request id. A guest who read "not sent" might change it, and be served twice. */
export const ORDER_NOT_KNOWN =
  'Non sappiamo se l’ordine è arrivato. Invialo di nuovo così com’è: non verrà duplicato.';
