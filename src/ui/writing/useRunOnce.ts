import { useEffect, useRef } from 'react';

/** Calls once, when the component has first been drawn. */
export function useRunOnce(callback: () => void): void {
  const first = useRef<(() => void) | undefined>(callback);
  useEffect(() => {
    const run = first.current;
    first.current = undefined;
    run?.();
  }, []);
}
