import { useEffect, useEffectEvent } from 'react';
import { useOverlay } from './useOverlay';

/** Makes Escape and the Back button close a menu that is open over the page. */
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
