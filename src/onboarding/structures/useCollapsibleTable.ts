/*
 * Compares the frame's height after each render with the previous one, and animates between the
 * two only when `isExpanded` has changed.
 */
import { useLayoutEffect, useRef } from 'react';

const UNFOLDING_MS = 280;

/** Animates the height of a table when its other rows are shown or hidden. */
export function useCollapsibleTable(isExpanded: boolean) {
  const frame = useRef<HTMLDivElement>(null);
  const former = useRef({ isExpanded, height: 0 });

  useLayoutEffect(() => {
    const element = frame.current;
    if (!element) return;
    const { isExpanded: was, height } = former.current;
    // Updated before the early return, so that renders without an animation also leave a fresh
    // height for the next one.
    former.current = { isExpanded, height: element.offsetHeight };
    if (was === isExpanded || window.matchMedia('(prefers-reduced-motion: reduce)').matches) return;
    const heights = [height, element.offsetHeight].map((pixels) => ({ height: `${pixels}px` }));
    element.animate(heights, { duration: UNFOLDING_MS, easing: 'ease' });
  });

  return frame;
}
