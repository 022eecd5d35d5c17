import { useLayoutEffect } from 'react';
import { useLocation } from 'react-router';

/** Tells the style sheets whose pages are shown: the staff and the others choose light or dark each for themselves. */
export function useAreaMark(): void {
  const { pathname } = useLocation();
  const area = /^\/admin(\/|$)/i.test(pathname) ? 'staff' : 'public';
  useLayoutEffect(() => {
    document.documentElement.setAttribute('data-area', area);
  }, [area]);
}
