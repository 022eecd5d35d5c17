import { focusToKeep } from './writing/controlInUse';
import { focusAfterGone, domPlace, returnFocusTo } from './writing/returnFocus';

/** The element that had the focus before. StrictMode attaches a `ref` twice, and by then the form has the focus. */
const openers = new WeakMap<HTMLElement, Element | null>();

/**
 * Focuses the first field of a form that has just opened in the page, and scrolls to it. Pass it as `ref`. When the
 * form closes, the focus returns to the button that opened it or, if that is gone, to whatever takes the form's place.
 */
export function focusFirstField(form: HTMLElement | null) {
  const opener = (form && openers.get(form)) ?? focusToKeep();
  if (form) openers.set(form, opener);
  const place = domPlace(form);
  form?.querySelector<HTMLElement>('input, textarea, select')?.focus();
  return () => {
    const closer = focusToKeep();
    queueMicrotask(() => {
      if (opener?.isConnected && opener !== document.body) returnFocusTo(opener)();
      focusAfterGone(place, closer);
    });
  };
}
