import { parseRecord } from '../text/json';

const PATIENCE_MS = 10_000;

/**
 * Reloads the page, because only that loads missing code again. First checks that the server answers, otherwise the
 * user would be left with nothing. The check requests a JSON file, because a hotspot answers any address with a page.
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

/** Safari remembers a script that failed to load, and would keep failing. Reading it as data fetches it again. */
export async function fetchScriptsAnew(): Promise<void> {
  for (const { rel, href } of document.querySelectorAll('link'))
    if (rel === 'modulepreload') await fetch(href);
}

export const PAGE_MISSING = 'Questa pagina non si è caricata. Controlla la connessione e riprova.';
export const SERVER_SILENT = 'Il server non risponde ancora.';
