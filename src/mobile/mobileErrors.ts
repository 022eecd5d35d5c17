/*
 * Turns a failed request into a sentence for the user, chosen by its status. Too many requests, a
 * missing permission and an expired session have wording of their own; other failures show the
 * server's text if there is one, and the caller's fallback if not.
 */
import { errorBody, errorStatus } from '../core/http/errors';

/** The wording of errors on the phone screens. */

export function retryAfterSecondsOf(error: unknown): number | null {
  // The body comes from outside, so the type is checked: a text such as "45" or a value that isn't
  // finite gives null, not a wrong wait.
  const { retryAfterSeconds } = errorBody(error);
  return typeof retryAfterSeconds === 'number' && Number.isFinite(retryAfterSeconds)
    ? retryAfterSeconds
    : null;
}

export function retryAfterWording(seconds: number): string {
  // From 120 seconds up the rounded minutes are at least 2, so the plural is right. 119 seconds
  // still give "un minuto circa".
  if (seconds >= 120) return `fra ${Math.round(seconds / 60)} minuti`;
  if (seconds >= 60) return 'fra un minuto circa';
  // At least 1, so that a wait of 0 or 0.3 seconds doesn't read "fra 0 secondi".
  return `fra ${Math.max(1, Math.round(seconds))} secondi`;
}

const filledText = (value: unknown) => (typeof value === 'string' && value !== '' ? value : undefined);

export function mobileErrorMessage(error: unknown, fallback: string): string {
  const { message, error: text } = errorBody(error);
  switch (errorStatus(error)) {
    case 429: {
      const seconds = retryAfterSecondsOf(error);
      const when = seconds === null ? 'fra qualche minuto' : retryAfterWording(seconds);
      return `Troppe comande di fila da questo account. Riprova ${when}.`;
    }
    case 403: {
      const reason = typeof message === 'string' ? message.trim() : '';
      // The bare "Permesso negato" says nothing useful, so it is treated like an empty reason and
      // gives way to the sentence about the role. A more specific reason is shown, trimmed.
      return reason && reason !== 'Permesso negato'
        ? reason
        : 'Il tuo ruolo non permette questa operazione. Chiedi al titolare.';
    }
    case 401:
      return 'Sessione scaduta: rientra e riprova.';
    default:
      return filledText(message) ?? filledText(text) ?? fallback;
  }
}
