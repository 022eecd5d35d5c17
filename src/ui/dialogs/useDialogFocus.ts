import { useEffect, useLayoutEffect, useRef, type RefObject } from 'react';
import { useLatestRef } from '../../core/useLatestRef';
import { useOnLeave } from '../../core/useOnLeave';
import { focusToKeep, hasKeyboard } from '../writing/controlInUse';
import { leaveFocus } from '../writing/useFocusAfterBusy';
import { dialogOpeners } from './dialogOpeners';
import { useOverlay } from './useOverlay';

const FOCUSABLE =
  'a[href], button:not(:disabled), input:not(:disabled), select:not(:disabled), textarea:not(:disabled), summary, [tabindex="0"], [contenteditable="true"]';

/** Fields in which the user can type or choose at once. */
const FIELD = ':is(input:not([type="radio"], [type="checkbox"]), select, textarea):enabled';

/** Open dialogs, the topmost last. Only that one reacts to Escape and Tab. */
const stack: HTMLElement[] = [];

/** Notices are above every dialog, and handle their own keys. */
const isInNotice = (element: Element | null) => Boolean(element?.closest('.toaster'));

/**
 * Moves the focus into a dialog, keeps it there, and returns it when the dialog closes. Escape closes the topmost
 * dialog. While a dialog is `busy`, everything in it is locked.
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
      // On a tablet, the on-screen keyboard would cover the form before anyone has read it.
      const field = startsInField && hasKeyboard() ? element.querySelector<HTMLElement>(FIELD) : null;
      (start ?? field ?? element).focus({ preventScroll: true });
    }
    // The opener may be gone with the row that the dialog deleted, or be disabled until that is done.
    goBack.current ??= leaveFocus(before);
    return () => void stack.splice(stack.indexOf(element), 1);
  }, [dialog, startsInField]);
  // Wait until the page behind is no longer inert. If the focus has moved on by then, leave it there.
  useOnLeave(() => void goBack.current?.then((run) => run?.()));

  // A disabled control loses the focus. The dialog holds it until the control is enabled again.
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
