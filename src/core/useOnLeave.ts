import { useEffect, useEffectEvent } from 'react';
import { useIsShown } from './useIsShown';

/**
 * Calls once the component has left the screen. An effect's cleanup alone doesn't say so: React's StrictMode undoes
 * all effects of what has just been drawn, and does them again at once.
 */
export function useOnLeave(callback: () => void): void {
  const isShown = useIsShown();
  const leave = useEffectEvent(callback);
  useEffect(() => () => queueMicrotask(() => isShown.current || leave()), [isShown]);
}
