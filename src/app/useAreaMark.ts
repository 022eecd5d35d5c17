import { useLayoutEffect } from 'react';
import type { Location } from 'react-router';

/** Tells the style sheets whose pages are shown: the staff and the others choose light or dark each for themselves. */
export function useAreaMark({ pathname }: Location): void {
  const area = /^\/admin(\/|$)/i.test(pathname) ? 'staff' : 'public';
  useLayoutEffect(() => document.documentElement.setAttribute('data-area', area), [area]);
}
