import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { useOnLeave } from '../../core/useOnLeave';
import { focusToKeep, hasKeyboard } from '../writing/controlInUse';
import { leaveFocus } from '../writing/useFocusAfterBusy';
import { dialogOpeners } from './dialogOpeners';
import { useOverlay } from './useOverlay';

const FOCUSABLE =
  'a[href], button:not(:disabled), input:not(:disabled), select:not(:disabled), textarea:not(:disabled), summary, [tabindex="0"], [contenteditable="true"]';

/** What can be typed into or chosen from at once. */
const FIELD = ':is(input:not([type="radio"], [type="checkbox"]), select, textarea):enabled';

/** Open dialogs, the topmost last: Escape and Tab are for that one alone. */
const stack: HTMLElement[] = [];

/** Notices lie above every dialog and have keys of their own. */
const isInNotice = (element: Element | null) => Boolean(element?.closest('.toaster'));

/**
 * Takes the focus into a dialog, keeps it there, and gives it back to where it was. Escape closes the
 * topmost dialog. While it is `busy`, everything in it is locked.
 */
export function useDialogFocus(
  dialog: RefObject<HTMLElement | null>,
  onEscape: () => void,
  busy = false,
  startsInField = false,
): void {
  const goBack = useRef<ReturnType<typeof leaveFocus>>(undefined);
  useEffect(() => {
    const element = dialog.current;
    if (!element) return;
    const before = focusToKeep();
    stack.push(element);
    if (!element.contains(before)) {
      dialogOpeners.set(element, before);
      const start = element.querySelector<HTMLElement>('[data-autofocus]');
      // On a tablet the keyboard would rise over the form before it was read.
      const field = startsInField && hasKeyboard() ? element.querySelector<HTMLElement>(FIELD) : null;
      (start ?? field ?? element).focus({ preventScroll: true });
    }
    // The opener may have gone with the row that the dialog deleted, or be disabled while that is done.
    goBack.current ??= leaveFocus(before);
    return () => void stack.splice(stack.indexOf(element), 1);
  }, [dialog, startsInField]);
  // Once the page behind is no longer inert, and unless the focus has gone on by itself.
  useOnLeave(() => void goBack.current?.then((run) => run?.()));

  // A control that is locked loses the focus. The dialog holds it until the control can have it back.
  const locked = useRef<Element>(null);
  useLayoutEffect(() => {
    const element = dialog.current;
    const active = document.activeElement;
    if (busy && element?.contains(active)) {
      locked.current = active;
      element.focus({ preventScroll: true });
    } else if (!busy && active === element && locked.current instanceof HTMLElement) {
      locked.current.focus();
    }
  }, [dialog, busy]);

  const latestEscape = useLatestRef(onEscape);

  useOverlay(onEscape);

  useEffect(() => {
    function onKeyDown(event: KeyboardEvent): void {
      const element = dialog.current;
      if (!element || stack.at(-1) !== element || isInNotice(document.activeElement)) return;
      if (event.key === 'Escape' && !event.defaultPrevented) {
        event.preventDefault();
        latestEscape.current();
      }
      if (event.key === 'Tab') keepInside(element, event);
    }
    document.addEventListener('keydown', onKeyDown);
    return () => document.removeEventListener('keydown', onKeyDown);
  }, [dialog, latestEscape]);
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
