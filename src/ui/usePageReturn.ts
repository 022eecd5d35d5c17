import { useEffect } from 'react';
import { useLatestRef } from '../core/useLatestRef';

/**
 * Calls when the person is back on this very page: from another app, from a page that lay over ours, or from
 * one that he left again, for browsers may keep a page and bring it back just as it was.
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
