/*
 * Chooses an Italian message for the user from the HTTP status of a failed request.
 */
import { errorStatus } from '../http/errors';
import { buildSettings } from '../buildSettings';

/** Explains why something didn't load. `thing` is a noun with its article: "le prenotazioni". */
export function erroreDiRete(error: unknown, thing: string): string {
  // Without a status there was no usable answer, so this case comes before the comparisons with
  // numbers.
  const status = errorStatus(error);
  const origin = buildSettings.platformOrigin && ` (${buildSettings.platformOrigin})`;
  if (!status)
    return `Non riesco a contattare il server${origin}. Controlla la connessione: se il problema resta, il server non sta accettando le richieste di questa app.`;
  if (status === 401 || status === 403)
    return `Il server ha rifiutato la richiesta${origin}. Non dipende da te: questa app non è ancora abilitata a contattarlo.`;
  if (status >= 500) return `Il server ha avuto un problema nel caricare ${thing}. Riprova fra poco.`;
  // Left for the other statuses, such as 404.
  return `Non riesco a caricare ${thing}. Riprova.`;
}
