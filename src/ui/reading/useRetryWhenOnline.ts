import { useEffect, useEffectEvent } from 'react';

/** Repeats a failed read when the connection is back. Only for reads outside the query cache, which does so itself. */
export function useRetryWhenOnline(hasFailed: boolean, retry: () => void): void {
  const retryLatest = useEffectEvent(retry);
  useEffect(() => {
    if (!hasFailed) return;
    const listener = () => retryLatest();
    window.addEventListener('online', listener);
    return () => window.removeEventListener('online', listener);
  }, [hasFailed]);
}
