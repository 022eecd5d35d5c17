import { useEffect, useEffectEvent } from 'react';
import { useLayer } from './useLayer';

/** For a menu that lies over the page: Escape closes it too, and not only a step back. */
export function useEscapableLayer(close: () => void): void {
  useLayer(close);
  const onKeyDown = useEffectEvent(({ key }: KeyboardEvent) => {
    if (key === 'Escape') close();
  });
  useEffect(() => {
    const listener = (event: KeyboardEvent) => onKeyDown(event);
    document.addEventListener('keydown', listener);
    return () => document.removeEventListener('keydown', listener);
  }, []);
}
