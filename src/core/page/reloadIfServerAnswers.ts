import { parseRecord } from '../text/json';

const PATIENCE_MS = 10_000;

/**
 * Only a new start fetches code again. Without a server it would leave the person with nothing at all, and
 * a hotspot answers any address with a page: so a file that must be JSON is asked for first.
 */
export async function reloadIfServerAnswers(): Promise<void> {
  const manifest = await fetch('/manifest.webmanifest', {
    cache: 'no-store',
    signal: AbortSignal.timeout(PATIENCE_MS),
  });
  if (!manifest.ok || !parseRecord(await manifest.text())) throw new Error('no manifest');
  await fetchScriptsAnew();
  window.location.reload();
}

/** Safari remembers a script that didn't come, and would go on failing. Read as data it is fetched anew. */
export async function fetchScriptsAnew(): Promise<void> {
  for (const { rel, href } of document.querySelectorAll('link'))
    if (rel === 'modulepreload') await fetch(href);
}

export const PAGE_MISSING = 'Questa pagina non si è caricata. Controlla la connessione e riprova.';
export const SERVER_SILENT = 'Il server non risponde ancora.';
