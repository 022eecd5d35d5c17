import { useEffect, useRef } from 'react';
import type { Location } from 'react-router';
import { followHeading } from '../core/page/pageTitle';
import { focusContent } from '../ui/page/focusContent';

/** Does what a page load would do: sets the window's title, and moves the focus to the new page's content. */
export function usePageArrival({ pathname }: Location): void {
  useEffect(followHeading, []);

  const former = useRef(pathname);
  useEffect(() => {
    if (former.current !== pathname) focusContent({ preventScroll: true });
    former.current = pathname;
  }, [pathname]);
}
