import { useEffect } from 'react';
import { useLatestRef } from '../core/useLatestRef';

/**
 * Calls `callback` when the user returns to the open page: from another app, from a page that covered it, or by the
 * Back button, because browsers may restore a page exactly as it was.
 */
export function usePageReturn(callback: () => void, enabled = true): void {
  const latest = useLatestRef(callback);
  useEffect(() => {
    if (!enabled) return;
    const comeBack = () => {
      if (!document.hidden) latest.current();
    };
    window.addEventListener('pageshow', comeBack);
    document.addEventListener('visibilitychange', comeBack);
    return () => {
      window.removeEventListener('pageshow', comeBack);
      document.removeEventListener('visibilitychange', comeBack);
    };
  }, [enabled, latest]);
}
