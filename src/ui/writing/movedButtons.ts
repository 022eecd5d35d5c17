/**
 * Sends a click to the button where the press began, even if it has moved. Pressing a button blurs the field before
 * it, which can show or hide suggestions and errors. This layout shift may move the button away before the finger is
 * lifted, and the click would hit something else.
 */

const BUTTON = 'button, a, summary';
/** If the mouse moves further than this before it is released, the user has changed their mind. */
const STILL_PX = 4;

export function followMovedButtons(): void {
  let press: MouseEvent | undefined;
  window.addEventListener('mousedown', (event) => (press = event), true);
  window.addEventListener(
    'click',
    (event) => {
      const began = press;
      press = undefined;
      const button = began?.target instanceof Element && began.target.closest(BUTTON);
      if (!began || !button || button.contains(event.target as Node)) return;
      const isStill = Math.hypot(event.clientX - began.clientX, event.clientY - began.clientY) < STILL_PX;
      if (!isStill || !button.isConnected || button.matches(':disabled, [inert] *')) return;
      event.preventDefault();
      event.stopImmediatePropagation();
      button.dispatchEvent(new MouseEvent('click', event));
    },
    true,
  );
}
