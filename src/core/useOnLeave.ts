import { useEffect, useEffectEvent } from 'react';
import { useIsShown } from './useIsShown';

/**
 * Calls back once the component has left the screen. An effect's cleanup alone doesn't mean this: React's StrictMode
 * also runs it right after the first render, and then repeats the effect.
 */
export function useOnLeave(callback: () => void): void {
  const isShown = useIsShown();
  const leave = useEffectEvent(callback);
  useEffect(() => () => queueMicrotask(() => isShown.current || leave()), [isShown]);
}
