import { useCallback, useEffect, useState } from 'react';

/** A flag that resets itself, for "Salvato" and "Copiato". Raising it again restarts the timer. */
export function useTimedFlag(durationMs = 2_500): [raised: boolean, raise: () => void] {
  const [raises, setRaises] = useState(0);
  useEffect(() => {
    if (raises === 0) return;
    const timer = setTimeout(() => setRaises(0), durationMs);
    return () => clearTimeout(timer);
  }, [raises, durationMs]);
  return [raises > 0, useCallback(() => setRaises((count) => count + 1), [])];
}
