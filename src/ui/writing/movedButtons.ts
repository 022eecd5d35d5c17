/**
 * A press on a button leaves the field before. What that shows or hides, such as suggestions and what is wrong with the
 * text, may move the button away before the finger is lifted, and the click would reach whatever has come there. It goes
 * to the button on which the press began.
 */

const BUTTON = 'button, a, summary';
/** Who pulls the mouse away before he lets go has changed his mind. */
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
