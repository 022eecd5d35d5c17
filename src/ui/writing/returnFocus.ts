import { dialogOpeners } from '../dialogs/dialogOpeners';
import { focusContent } from '../page/focusContent';
import { focusToKeep, passFocus } from './controlInUse';

/**
 * When the focused control is disabled or removed, browsers move the focus to the top of the page. Two functions
 * prevent this:
 * - `followPresses` checks after every click in the staff's frame whether the control is disabled or gone, even if
 *   the button writes nothing;
 * - `useFocusAfterBusy` belongs to one action, on all pages, and knows when it has ended. Only then do deleted rows
 *   disappear, and a button that is still disabled stays disabled.
 */

/** An element's index in its parent, the parent's index in its own parent, and so on up to the page. */
type Place = { parent: Element; index: number }[];

/**
 * Returns the place of an element. For a dialog, it continues at the control that opened it, because the question
 * "Eliminare?" is about that control's row.
 */
export function domPlace(element: Element | null): Place {
  const opener = element && dialogOpeners.get(element);
  if (opener) return domPlace(opener);
  const parent = element?.parentElement;
  return parent ? [{ parent, index: [...parent.children].indexOf(element) }, ...domPlace(parent)] : [];
}

/** Elements that a screen reader reads as a whole. They get the focus instead of one of their parts. */
const UNIT = 'li, tr, article, [role=group], [role=dialog]';

/**
 * Moves the focus on when its control is gone: to the row that took the place of its row, to the next step of its
 * dialog, or to what was around it. Never to a control, because a second press on Enter would press that.
 */
export function focusAfterGone(place: Place, control: Element | null = null): void {
  if (document.activeElement !== document.body) return;
  const step = place.find(({ parent }) => parent.isConnected && !parent.closest('[inert]'));
  const next = step?.parent.children[step.index] ?? step?.parent.lastElementChild;
  const stop = next?.matches(UNIT) ? next : (step?.parent.closest(UNIT) ?? step?.parent);
  if (stop instanceof HTMLElement && !stop.querySelector('main')) {
    if (stop.tabIndex < 0) stop.tabIndex = -1;
    passFocus(stop, control);
  }
  if (document.activeElement === document.body) focusContent({ preventScroll: true });
}

/**
 * Where the pressed controls were. Needed if `returnFocusTo` is only loaded by the press: an optimistic update may
 * have removed the button by then.
 */
const pressedPlaces = new WeakMap<Element, Place>();

/** Returns a function that gives an element the focus back. If the element is gone or disabled, the focus moves on. */
export function returnFocusTo(element: Element | null): () => void {
  const place = (!element?.isConnected && element && pressedPlaces.get(element)) || domPlace(element);
  return () => {
    if (document.activeElement !== document.body) return;
    if (element instanceof HTMLElement) passFocus(element, element);
    focusAfterGone(place, element);
  };
}

/**
 * Keeps the focus in place when a click removes its own button: a chip is removed, a form closes, or "Riprova" makes
 * way for the content. A button that is only disabled while something loads gets the focus back afterwards.
 */
export function followPresses(): () => void {
  let enabling: MutationObserver | undefined;

  function onClick(): void {
    enabling?.disconnect();
    const control = focusToKeep();
    if (!control || control === document.body) return;
    pressedPlaces.set(control, domPlace(control));
    const returnFocus = returnFocusTo(control);
    setTimeout(() => control.isConnected || returnFocus());
    enabling = new MutationObserver(() => control.matches(':disabled') || returnFocus());
    enabling.observe(control, { attributeFilter: ['disabled'] });
  }
  document.addEventListener('click', onClick, true);
  return () => {
    enabling?.disconnect();
    document.removeEventListener('click', onClick, true);
  };
}
