import { createContext, useContext, useLayoutEffect, type ReactNode } from 'react';

/** Provided by frames that have a bar for the page's title. */
export const FrameTitleContext = createContext<((title: ReactNode) => void) | undefined>(undefined);

/** Passes the title to such a frame. Returns true if the frame shows it, so that the page doesn't repeat it. */
export function useFrameTitle(title: ReactNode): boolean {
  const show = useContext(FrameTitleContext);
  useLayoutEffect(() => {
    show?.(title);
    return () => show?.(undefined);
  }, [show, title]);
  return show !== undefined;
}
