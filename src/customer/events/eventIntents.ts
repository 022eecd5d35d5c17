import { sessionStore } from '../../core/browserStorage';
import { isRecord } from '../../core/text/json';

/** Remembers through the sign-in that "Partecipa" or "Mi piace" was pressed while signed out. */

export type IntentKey = 'bk-evento-partecipa' | 'bk-evento-mi-piace';

export const INTENTO_VALIDITA_MS = 900_000;

export const ricordaIntento = (key: IntentKey, eventId: number) =>
  sessionStore.writeJson(key, { eventId, a: Date.now() });

/** Returns true only once. An intent that is too old, or for another event, is removed, too. */
export function consumaIntento(key: IntentKey, eventId: number): boolean {
  const intent = sessionStore.readJson(key, isRecord);
  sessionStore.remove(key);
  return (
    intent?.eventId === eventId &&
    typeof intent.a === 'number' &&
    Date.now() - intent.a <= INTENTO_VALIDITA_MS
  );
}
