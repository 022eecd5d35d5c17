import { useEffect, useRef, type RefObject } from 'react';

/** Tells whether the component is still on the screen, for answers that may come after the user has left. */
export function useIsShown(): Readonly<RefObject<boolean>> {
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);
  return isShown;
}
