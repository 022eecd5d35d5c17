import { getPressedWithoutFocus } from './doubleClickGuard';

/** Returns the control in use. In Safari, a pressed button gets no focus, but an element around it does. */
export function controlInUse(): Element | null {
  const focused = document.activeElement;
  const pressed = getPressedWithoutFocus();
  return pressed && focused?.contains(pressed) ? pressed : focused;
}

/** True if the device has a mouse, and so probably a keyboard. Touch devices only have one on the screen. */
export const hasKeyboard = () => matchMedia('(pointer: fine)').matches;

/** Controls pressed without getting the focus. Safari would draw a focus ring around the element that gets it next. */
const ringless = new WeakSet<Element>();

/**
 * Returns the element that gets the focus back when a dialog closes or an action ends. On touch devices, a button
 * that was pressed without getting the focus doesn't count, because nobody continues from it by Tab.
 */
export function focusToKeep(): Element | null {
  const focused = document.activeElement;
  const control = hasKeyboard() ? controlInUse() : focused;
  if (control && control !== focused) ringless.add(control);
  // The user has come back to it by Tab in the meantime.
  else if (control?.matches(':focus-visible')) ringless.delete(control);
  return control;
}

/** Focuses an element on behalf of `control`, which is either the element itself or one that is gone. */
export const passFocus = (element: HTMLElement, control: Element | null) =>
  element.focus({ preventScroll: true, focusVisible: control && ringless.has(control) ? false : undefined });
