import { useEffect } from 'react';
import { useLocation } from 'react-router';

const ANCHOR_WAIT_MS = 5_000;

/** A new page is read from its top, or from the anchor that the address names. */
export function useScrollPosition(): void {
  const { pathname, hash } = useLocation();
  useEffect(() => {
    if (hash) return scrollToAnchor(decodeURIComponent(hash.slice(1)));
    window.scrollTo(0, 0);
    return undefined;
  }, [pathname, hash]);
}

/** Scrolls once the anchor is there: its page may still be loading. Returns what stops waiting. */
function scrollToAnchor(id: string): () => void {
  function find(): boolean {
    const target = document.getElementById(id);
    target?.closest('details')?.setAttribute('open', '');
    target?.scrollIntoView();
    return target !== null;
  }
  if (find()) return () => undefined;

  const observer = new MutationObserver(() => find() && observer.disconnect());
  observer.observe(document.body, { childList: true, subtree: true });
  const timeout = setTimeout(() => observer.disconnect(), ANCHOR_WAIT_MS);
  return () => {
    clearTimeout(timeout);
    observer.disconnect();
  };
}
