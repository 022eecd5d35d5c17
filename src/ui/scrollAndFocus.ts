/** Scrolls to an element, softly unless the person asks for less motion. */
export function scrollSoftly(element: HTMLElement, block: ScrollLogicalPosition): void {
  const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
  element.scrollIntoView({ block, behavior: still ? 'instant' : 'smooth' });
}

/** The same, and takes the keyboard there. */
export function scrollAndFocus(element: HTMLElement, block: ScrollLogicalPosition = 'start'): void {
  element.focus({ preventScroll: true });
  scrollSoftly(element, block);
}
