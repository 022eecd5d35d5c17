/*
 * Runs the callback of the first render once, even if React repeats the effect.
 */
import { useEffect, useRef } from 'react';

export function useRunOnce(callback: () => void): void {
  const first = useRef<(() => void) | undefined>(callback);
  useEffect(() => {
    const run = first.current;
    first.current = undefined;
    run?.();
  }, []);
}
