import { errorStatus, serverMessage } from '../../core/http/errors';

/** Returns the server's message for a refused login, but translates the one that it may send in English. */
export const messaggioAccesso = (message: string) =>
  /^(bad|invalid) credentials\.?$/i.test(message.trim()) ? 'Credenziali non valide' : message;

/** A server that fails or can't be reached must not look like a wrong password. */
export function loginFailure(error: unknown): string {
  const status = errorStatus(error);
  if (!status) return 'Non riesco a contattare il server. Controlla la connessione e riprova.';
  const fallback =
    status >= 500 ? 'Il server ha avuto un problema. Riprova fra poco.' : 'Credenziali non valide';
  return messaggioAccesso(serverMessage(error, fallback));
}
