/** Scrolls to an element, smoothly unless the user prefers reduced motion. */
export function scrollSoftly(element: HTMLElement, block: ScrollLogicalPosition): void {
  const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
  element.scrollIntoView({ block, behavior: still ? 'instant' : 'smooth' });
}

export function scrollAndFocus(element: HTMLElement, block: ScrollLogicalPosition = 'start'): void {
  element.focus({ preventScroll: true });
  scrollSoftly(element, block);
}
