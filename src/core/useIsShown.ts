import { useEffect, useRef, type RefObject } from 'react';

/** For an answer that comes after the person has gone elsewhere: whether what has asked for it is still on the screen. */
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
