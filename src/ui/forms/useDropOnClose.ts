import { useEffect, useEffectEvent } from 'react';
import { currentRoutePath } from '../../core/page/address';

/** For a form that comes and goes with its dialog or panel: to close that drops what was typed, to leave the page doesn't. */
export function useDropOnClose(drop: () => void): void {
  const close = useEffectEvent((path: string) => {
    if (currentRoutePath() === path) drop();
  });
  useEffect(() => {
    const path = currentRoutePath();
    return () => close(path);
  }, []);
}
