import { focusToKeep } from './writing/controlInUse';
import { focusAfterGone, domPlace, returnFocusTo } from './writing/returnFocus';

/** What had the focus before. React's StrictMode attaches a `ref` twice, and by then the form has it. */
const openers = new WeakMap<HTMLElement, Element | null>();

/**
 * As a `ref` of a form that a press has opened in the page: its first field takes the focus, and comes into sight. When
 * the form goes, the focus is back on the button that opened it or, if that has gone too, on what takes the form's place.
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
