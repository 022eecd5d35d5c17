import { dialogOpeners } from '../dialogs/dialogOpeners';
import { focusContent } from '../page/focusContent';
import { focusToKeep, passFocus } from './controlInUse';

/**
 * Browsers drop the focus to the top of the page when its control is disabled or removed. Two watch over it:
 * - `followPresses` sees every press in the staff's frame, also of a button that writes nothing, and whether its control
 *   is disabled or gone right after it;
 * - `useFocusAfterBusy` belongs to one action, on all pages, and knows when its work has ended: only then do rows go, and
 *   a button that is still disabled stays so.
 */

/** An element's index in its parent, then the parent's in its own, and so on up to the page. */
type Place = { parent: Element; index: number }[];

/** From a dialog it goes on with what has opened it: the question "Eliminare?" stands for the row that it is about. */
export function domPlace(element: Element | null): Place {
  const opener = element && dialogOpeners.get(element);
  if (opener) return domPlace(opener);
  const parent = element?.parentElement;
  return parent ? [{ parent, index: [...parent.children].indexOf(element) }, ...domPlace(parent)] : [];
}

/** What a screen reader reads as a whole: the focus goes to it rather than to a part of it. */
const UNIT = 'li, tr, article, [role=group], [role=dialog]';

/**
 * Moves the focus on when the focused control is gone: to the row that has taken the place of its row, to the next step
 * of its dialog, else to what was around it. Never to a control: a second press on Enter would press that.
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
 * Where each pressed control was at the moment of the press. `returnFocusTo` may be called after the button has gone,
 * because its code is loaded by the press, or because the change is shown at once.
 */
const pressedPlaces = new WeakMap<Element, Place>();

/** The returned function gives an element the focus back, or takes it on where the element is gone or disabled. */
export function returnFocusTo(element: Element | null): () => void {
  const place = (!element?.isConnected && element && pressedPlaces.get(element)) || domPlace(element);
  return () => {
    if (document.activeElement !== document.body) return;
    if (element instanceof HTMLElement) passFocus(element, element);
    focusAfterGone(place, element);
  };
}

/**
 * A press may remove its own button: a chip is removed, a form closes, "Riprova" makes room for the content. Or the
 * button is disabled while something is read, and gets the focus back afterwards.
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
