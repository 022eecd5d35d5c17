/** Without an answer the booking may exist, and a plain "Riprova" would have the guest book twice. */
export const BOOKING_NOT_KNOWN =
  'Non sappiamo se la prenotazione è arrivata: prima di riprovare controlla la tua email o contatta il locale.';
