import { useEffect } from 'react';
import { useLatestRef } from '../../core/useLatestRef';

/** Calls `callback` at intervals while the page is visible, and at once when it becomes visible. Not on mount. */
export function usePolling(callback: () => void, interval: number, enabled = true): void {
  const latest = useLatestRef(callback);

  useEffect(() => {
    if (!enabled) return;
    const tick = () => {
      if (!document.hidden) latest.current();
    };
    const timer = setInterval(tick, interval);
    document.addEventListener('visibilitychange', tick);
    return () => {
      clearInterval(timer);
      document.removeEventListener('visibilitychange', tick);
    };
  }, [interval, enabled, latest]);
}
