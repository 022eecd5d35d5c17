import { createContext, useContext, useLayoutEffect, type ReactNode } from 'react';

/** Offered by a frame that has a bar for the page's title. */
export const FrameTitleContext = createContext<((title: ReactNode) => void) | undefined>(undefined);

/** Hands the title to such a frame. True when the frame shows it, so that the page must not. */
export function useFrameTitle(title: ReactNode): boolean {
  const show = useContext(FrameTitleContext);
  useLayoutEffect(() => {
    show?.(title);
    return () => show?.(undefined);
  }, [show, title]);
  return show !== undefined;
}
