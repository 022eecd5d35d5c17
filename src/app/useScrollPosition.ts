import { useEffect, useRef } from 'react';
import type { Location } from 'react-router';

/** Slow phones take a while to fetch a page's code. */
const ANCHOR_WAIT_MS = 30_000;
/** Who reads already is not taken elsewhere. */
const READING = ['wheel', 'touchmove', 'keydown'];

/** A new page is read from its top, or from the anchor that the address names. */
export function useScrollPosition({ pathname, hash, key }: Location): void {
  // A guest may be reading already: the host page shows him the first dishes before the app is there.
  const former = useRef(window.firstReads?.order && pathname + hash);
  useEffect(() => {
    if (!hash && former.current !== pathname) window.scrollTo(0, 0);
    former.current = pathname + hash;
  }, [pathname, hash]);

  // The key changes with every tap on a link, also when it names the anchor that the address already has.
  useEffect(() => (hash ? scrollToAnchor(readAnchor(hash)) : undefined), [hash, key]);
}

function readAnchor(hash: string): string {
  try {
    return decodeURIComponent(hash.slice(1));
  } catch {
    return hash.slice(1);
  }
}

/** Scrolls once the anchor is there: its page may still be loading. Returns what stops waiting. */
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
