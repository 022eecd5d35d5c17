/*
 * Checks which sentence each kind of failed request gives, from the status and the body of the
 * response.
 */
import { expect, test } from 'vitest';
import { mobileErrorMessage } from './mobileErrors';

const ROLE = 'Il tuo ruolo non permette questa operazione. Chiedi al titolare.';
const TOO_MANY = 'Troppe comande di fila da questo account. Riprova';

test.each<[number | undefined, object, string]>([
  [429, { retryAfterSeconds: 12.4 }, `${TOO_MANY} fra 12 secondi.`],
  [429, { retryAfterSeconds: 0 }, `${TOO_MANY} fra 1 secondi.`],
  [429, { retryAfterSeconds: 90 }, `${TOO_MANY} fra un minuto circa.`],
  [429, { retryAfterSeconds: 150 }, `${TOO_MANY} fra 3 minuti.`],
  [429, { retryAfterSeconds: '45', message: 'Piano' }, `${TOO_MANY} fra qualche minuto.`],
  [403, { message: 'Permesso negato' }, ROLE],
  [403, { message: ' ' }, ROLE],
  [403, { message: ' Solo il titolare può farlo. ' }, 'Solo il titolare può farlo.'],
  [401, { message: 'Token scaduto' }, 'Sessione scaduta: rientra e riprova.'],
  [500, { message: '', error: 'Stampante spenta' }, 'Stampante spenta'],
  [500, {}, 'Non è andata.'],
  [undefined, {}, 'Non è andata.'],
])('status %s with %j gives "%s"', (status, data, message) => {
  // No status stands for a request that got no response at all, which leads to the fallback.
  const error = status ? { response: { status, data } } : new Error('Network Error');
  expect(mobileErrorMessage(error, 'Non è andata.')).toBe(message);
});
