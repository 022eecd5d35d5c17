import { useLayoutEffect } from 'react';
import type { Location } from 'react-router';

/** Marks the area for the style sheets, because staff and public pages each have their own light or dark mode. */
export function useAreaMark({ pathname }: Location): void {
  const area = /^\/admin(\/|$)/i.test(pathname) ? 'staff' : 'public';
  useLayoutEffect(() => document.documentElement.setAttribute('data-area', area), [area]);
}
