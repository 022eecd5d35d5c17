import { focusContent } from '../page/focusContent';

/** Where an element stands: in its parent, its parent in the next, and so on up to the page. */
type Place = { parent: Element; index: number }[];

export function placeOf(element: Element | null): Place {
  const parent = element?.parentElement;
  return parent ? [{ parent, index: [...parent.children].indexOf(element) }, ...placeOf(parent)] : [];
}

/** What is read out as a whole. */
const UNIT = 'li, tr, article, [role=group], [role=dialog]';

/**
 * Where the way goes on when the focused control has gone: the row that has taken the place of its row, the next step of
 * its dialog, else what is around it. It is never a control: a second press on Enter would press that.
 */
export function focusAfterGone(place: Place): void {
  if (document.activeElement !== document.body) return;
  const step = place.find(({ parent }) => parent.isConnected && !parent.closest('[inert]'));
  const next = step?.parent.children[step.index] ?? step?.parent.lastElementChild;
  const stop = next?.matches(UNIT) ? next : (step?.parent.closest(UNIT) ?? step?.parent);
  if (stop instanceof HTMLElement && !stop.querySelector('main')) {
    if (stop.tabIndex < 0) stop.tabIndex = -1;
    stop.focus({ preventScroll: true });
  }
  if (document.activeElement === document.body) focusContent({ preventScroll: true });
}

/** Where pressed controls stood: a change that is shown at once takes its button away before this code is asked. */
const pressedPlaces = new WeakMap<Element, Place>();

/** The returned function gives an element the focus back or, where it has gone or rests, takes it on. */
export function returnFocusTo(element: Element | null): () => void {
  const place = (!element?.isConnected && element && pressedPlaces.get(element)) || placeOf(element);
  return () => {
    if (document.activeElement !== document.body) return;
    if (element instanceof HTMLElement) element.focus({ preventScroll: true });
    focusAfterGone(place);
  };
}

/**
 * A press may take its own button away: a chip is removed, a form closes, "Riprova" makes room for the content. Or the
 * button rests while something is read, and has the focus back afterwards.
 */
export function followPresses(): () => void {
  let pressed: Element | null = null;
  const resting = new MutationObserver(() => {
    if (pressed instanceof HTMLButtonElement && !pressed.disabled && document.activeElement === document.body)
      pressed.focus({ preventScroll: true });
  });

  function onClick(): void {
    resting.disconnect();
    const control = document.activeElement;
    if (!control || control === document.body) return;
    pressed = control;
    resting.observe(control, { attributeFilter: ['disabled'] });
    const place = placeOf(control);
    pressedPlaces.set(control, place);
    setTimeout(() => control.isConnected || focusAfterGone(place));
  }
  document.addEventListener('click', onClick, true);
  return () => {
    resting.disconnect();
    document.removeEventListener('click', onClick, true);
  };
}
