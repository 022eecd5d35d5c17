/** Scrolls to an element, softly unless the person asks for less motion, and takes the keyboard there. */
export function scrollAndFocus(element: HTMLElement, block: ScrollLogicalPosition = 'start'): void {
  const still = window.matchMedia('(prefers-reduced-motion: reduce)').matches;
  element.focus({ preventScroll: true });
  element.scrollIntoView({ block, behavior: still ? 'instant' : 'smooth' });
}
