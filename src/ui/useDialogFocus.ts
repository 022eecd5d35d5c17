import { useEffect, useRef, type RefObject } from 'react';

const FOCUSABLE =
  'a[href], button:not(:disabled), input:not(:disabled), select:not(:disabled), textarea:not(:disabled), [tabindex="0"], [contenteditable="true"]';

/** Open dialogs, the topmost last: Escape and Tab are for that one alone. */
const stack: HTMLElement[] = [];

/**
 * Takes the focus into a dialog, keeps it there, and gives it back to where it was. Escape closes the
 * topmost dialog.
 */
export function useDialogFocus(dialog: RefObject<HTMLElement | null>, onEscape: () => void): void {
  useEffect(() => {
    const element = dialog.current;
    if (!element) return;
    const before = document.activeElement;
    stack.push(element);
    if (!element.contains(before)) {
      (element.querySelector<HTMLElement>('[data-autofocus]') ?? element).focus({ preventScroll: true });
    }
    return () => {
      stack.splice(stack.indexOf(element), 1);
      // Once the page behind is no longer at rest.
      queueMicrotask(() => before instanceof HTMLElement && before.isConnected && before.focus());
    };
  }, [dialog]);

  const latestEscape = useRef(onEscape);
  useEffect(() => {
    latestEscape.current = onEscape;
  });

  useEffect(() => {
    function onKeyDown(event: KeyboardEvent): void {
      const element = dialog.current;
      if (!element || stack.at(-1) !== element) return;
      if (event.key === 'Escape' && !event.defaultPrevented) {
        event.preventDefault();
        latestEscape.current();
      }
      if (event.key === 'Tab') keepInside(element, event);
    }
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [dialog]);
}

function keepInside(element: HTMLElement, event: KeyboardEvent): void {
  const stops = [...element.querySelectorAll<HTMLElement>(FOCUSABLE)].filter(
    (stop) => stop.getClientRects().length > 0,
  );
  const active = document.activeElement;
  const edge = event.shiftKey ? stops[0] : stops.at(-1);
  if (active === edge || active === element || !element.contains(active)) {
    event.preventDefault();
    (event.shiftKey ? stops.at(-1) : stops[0])?.focus();
  }
}
