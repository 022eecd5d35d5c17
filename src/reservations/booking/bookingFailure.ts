import { errorStatus, serverMessage } from '../../core/http/errors';

const NOT_KNOWN =
  'Non sappiamo se la prenotazione è arrivata: prima di riprovare controlla la tua email o contatta il locale.';

/** Without an answer the booking may exist, and a plain "Riprova" would have the guest book twice. */
export const describeBookingFailure = (error: unknown, fallback: string) =>
  errorStatus(error) === undefined ? NOT_KNOWN : serverMessage(error, fallback);
