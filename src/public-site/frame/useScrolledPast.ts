/*
 * Tells whether the window is scrolled past a threshold, rerendering only when the answer changes.
 */
import { useSyncExternalStore } from 'react';

function onScroll(listener: () => void): () => void {
  window.addEventListener('scroll', listener, { passive: true });
  return () => window.removeEventListener('scroll', listener);
}

/**
 * At exactly 8 px the answer is still false.
 */
export const useScrolledPast = (threshold = 8) =>
  useSyncExternalStore(
    onScroll,
    () => window.scrollY > threshold,
    () => false,
  );
