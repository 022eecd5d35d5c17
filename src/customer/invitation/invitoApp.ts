/*
 * Fetches the offer of the phone app, checks its address and shares the result with the components
 * that ask for it. An answer passes through the validation before it is kept, so the hooks only
 * ever see a checked invitation or null. Callers can't tell a rejected answer from a failed
 * request.
 */
import { useEffect, useState } from 'react';
import { readAnswer } from '../../core/http/apiClient';
import { buildSettings } from '../../core/buildSettings';
import { fieldsOf } from '../../core/text/json';
import { parseAddress } from '../../core/text/webAddress';

/** Where customers get the phone app. The address is checked first, because people install what they find there. */
export interface InvitoApp {
  url: string;
  canale: 'PLAY' | 'APK';
}

/** The platform's own download may be given as a path without a host. */
export const indirizzoInvito = ({ url }: InvitoApp, origin: string) =>
  url.startsWith('/') ? origin + url : url;

const PLAY_HOST = 'play.google.com';
const KEPT_FOR_MS = 3_600_000;

export const isInvitoPlay = (invito: InvitoApp) => invito.canale === 'PLAY';

/**
 * At least one character must follow "/downloads/". Dots and slashes are also refused in their
 * encoded form, because "%2E%2E" can climb out of the folder just as ".." does.
 */
export const percorsoDownloadValido = (path: string) =>
  /^\/downloads\/./.test(path) && !/\.\.|%2e|%2f|\/\//i.test(path);

/**
 * The URL parser leaves the port empty for the protocol's default, so ":443" passes with https and
 * ":8443" doesn't.
 */
const isOwnDownload = ({ hostname, port, username, password, pathname }: URL) =>
  buildSettings.platformHosts.includes(hostname) &&
  !port &&
  !username &&
  !password &&
  percorsoDownloadValido(pathname);

export function validaInvitoApp(answer: unknown): InvitoApp | null {
  const { url: given, canale } = fieldsOf(answer);
  if (typeof given !== 'string' || (canale !== 'PLAY' && canale !== 'APK')) return null;
  const url = given.trim();
  // This tests the raw text, before parsing could drop or convert such characters.
  if (canale === 'APK' && /[\s\\?#]/.test(url)) return null;
  if (canale === 'APK' && url.startsWith('/')) return percorsoDownloadValido(url) ? { url, canale } : null;
  const address = parseAddress(url);
  if (!address) return null;
  // Here "host" includes a port other than the default, so a Play address with one is refused.
  const trusted = canale === 'PLAY' ? address.host === PLAY_HOST : isOwnDownload(address);
  return address.protocol === 'https:' && trusted ? { url: address.href, canale } : null;
}

let kept: { invito: Promise<InvitoApp | null>; until: number } | undefined;

/** The answer is shared by the whole page for an hour. A failure isn't kept. */
export function caricaInvitoApp(): Promise<InvitoApp | null> {
  if (kept && Date.now() < kept.until) return kept.invito;
  const invito = readAnswer('/api/public/app-cliente').then(validaInvitoApp, () => {
    kept = undefined;
    return null;
  });
  // The promise itself is kept, so calls made during the request share it. The failure handler
  // runs later than this assignment and can therefore clear it.
  kept = { invito, until: Date.now() + KEPT_FOR_MS };
  return invito;
}

/**
 * While disabled, "caricato" stays false. It also becomes true after a failure, with a null
 * invitation, so callers can stop waiting.
 */
export function useInvitoAppClienteStato(enabled = true) {
  const [state, setState] = useState({ caricato: false, invito: null as InvitoApp | null });
  useEffect(() => {
    if (enabled) void caricaInvitoApp().then((invito) => setState({ caricato: true, invito }));
  }, [enabled]);
  return state;
}

export const useInvitoAppCliente = (enabled = true) => useInvitoAppClienteStato(enabled).invito;
