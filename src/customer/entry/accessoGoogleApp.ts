import { localStore } from '../../core/browserStorage';
import { isRecord, isText } from '../../core/text/json';

/**
 * A Google sign-in that was started on this device. The server first gets a hash of the verifier, and the verifier
 * itself only with the code, so an intercepted code is useless.
 */
interface AccessoGoogleInCorso {
  verifier: string;
  ritorno: string;
  startedAt: number;
}

// Stored on the device and not in the tab, as the phone may close the app while its browser shows Google's page.
const KEY = 'ovt-cliente-accesso-google';
const LASTS_MS = 600_000;

const isPending = (value: unknown): value is AccessoGoogleInCorso =>
  isRecord(value) &&
  isText(value.verifier) &&
  isText(value.ritorno) &&
  Date.now() - Number(value.startedAt) <= LASTS_MS;

const base64Url = (bytes: Uint8Array) =>
  btoa(String.fromCharCode(...bytes))
    .replaceAll('+', '-')
    .replaceAll('/', '_')
    .replaceAll('=', '');

/** Stores the sign-in, and returns the challenge that starts it. */
export async function iniziaAccessoGoogle(ritorno: string): Promise<string> {
  const verifier = base64Url(crypto.getRandomValues(new Uint8Array(32)));
  localStore.writeJson(KEY, { verifier, ritorno, startedAt: Date.now() });
  return base64Url(new Uint8Array(await crypto.subtle.digest('SHA-256', new TextEncoder().encode(verifier))));
}

export const leggiAccessoGoogleInCorso = () => localStore.readJson(KEY, isPending) ?? null;

export const chiudiAccessoGoogle = () => localStore.remove(KEY);

/** Returns the path of the return page for a link in the app's own scheme, which the code for other links ignores. */
export function ritornoDaSchemaApp(address: string): string | undefined {
  const match = /^(?!https?:)[a-z][\w+.-]*:\/*cliente\/+accesso-google\/?(\?[^#]*)?(#|$)/i.exec(
    address.trim(),
  );
  return match ? `/cliente/accesso-google${match[1] ?? ''}` : undefined;
}
