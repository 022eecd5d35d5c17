import { getPressedWithoutFocus } from './doubleClickGuard';

/** The control that somebody is at. Safari gives a pressed button no focus: it goes to what lies around it. */
export function controlInUse(): Element | null {
  const focused = document.activeElement;
  const pressed = getPressedWithoutFocus();
  return pressed && focused?.contains(pressed) ? pressed : focused;
}

/** Whether somebody works with a mouse, and so with keys beside it. With a finger the keyboard lies on the screen. */
export const hasKeyboard = () => matchMedia('(pointer: fine)').matches;

/** What was pressed without taking the focus. Safari would draw a ring round whatever gets the focus after it. */
const ringless = new WeakSet<Element>();

/** Where the focus belongs once a dialog closes or work is done. Whoever taps doesn't go on from there by Tab. */
export function focusToKeep(): Element | null {
  const focused = document.activeElement;
  const control = hasKeyboard() ? controlInUse() : focused;
  if (control && control !== focused) ringless.add(control);
  // Somebody has come back to it by Tab since.
  else if (control?.matches(':focus-visible')) ringless.delete(control);
  return control;
}

/** Gives an element the focus that was to be kept for a control: for itself, or for one that has gone. */
export const passFocus = (element: HTMLElement, control: Element | null) =>
  element.focus({ preventScroll: true, focusVisible: control && ringless.has(control) ? false : undefined });
