import { useEffect, useEffectEvent } from 'react';
import { useOverlay } from './useOverlay';

/** For a menu that lies over the page: Escape closes it too, and not only a step back. */
export function useEscapableOverlay(close: () => void): void {
  useOverlay(close);
  const onKeyDown = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'Escape') close();
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKeyDown(event);
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
}
