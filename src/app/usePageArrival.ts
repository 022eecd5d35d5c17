import { useEffect, useRef } from 'react';
import type { Location } from 'react-router';
import { followHeading } from '../core/page/pageTitle';
import { focusContent } from '../ui/page/focusContent';

/** What a page load would do by itself: the window gets the page's name, and the keyboard starts at its content. */
export function usePageArrival({ pathname }: Location): void {
  useEffect(followHeading, []);

  const former = useRef(pathname);
  useEffect(() => {
    if (former.current !== pathname) focusContent({ preventScroll: true });
    former.current = pathname;
  }, [pathname]);
}
