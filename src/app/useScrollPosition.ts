import { useEffect, useRef } from 'react';
import type { Location } from 'react-router';

/** How long to wait for an anchor: slow phones need a while to load a page's code. */
const ANCHOR_WAIT_MS = 30_000;
/** Events that show that the user is already reading, so the page must not scroll any more. */
const READING = ['wheel', 'touchmove', 'keydown'];

/** Scrolls a new page to its top, or to the anchor in the URL. */
export function useScrollPosition({ pathname, hash, key }: Location): void {
  // A guest may be reading already, because the host page shows the first dishes before the app is loaded.
  const former = useRef(window.firstReads?.order && pathname + hash);
  useEffect(() => {
    if (!hash && former.current !== pathname) window.scrollTo(0, 0);
    former.current = pathname + hash;
  }, [pathname, hash]);

  // The key changes with every tap on a link, even if the URL already contains the same anchor.
  useEffect(() => (hash ? scrollToAnchor(readAnchor(hash)) : undefined), [hash, key]);
}

function readAnchor(hash: string): string {
  try {
    return decodeURIComponent(hash.slice(1));
  } catch {
    return hash.slice(1);
  }
}

/** Scrolls to the anchor once it exists, as its page may still be loading. Returns a function that stops waiting. */
function scrollToAnchor(id: string): () => void {
  function find(): boolean {
    const target = document.getElementById(id);
    if (!target) return false;
    for (let part: Element | null = target; part; part = part.parentElement) {
      if (part instanceof HTMLDetailsElement) part.open = true;
    }
    target.scrollIntoView();
    return true;
  }
  if (find()) return () => undefined;

  const observer = new MutationObserver(() => find() && stop());
  const timeout = setTimeout(stop, ANCHOR_WAIT_MS);
  function stop(): void {
    clearTimeout(timeout);
    observer.disconnect();
    for (const kind of READING) window.removeEventListener(kind, stop);
  }
  observer.observe(document.body, { childList: true, subtree: true });
  for (const kind of READING) window.addEventListener(kind, stop, { passive: true });
  return stop;
}
