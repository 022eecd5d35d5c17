/**
 * Treats two clicks within half a second at the same place as one. A wet finger taps twice, and the second tap would
 * hit whatever has appeared under it: the next row's "Annulla", the same button with a new meaning, or a button of
 * the next dialog. One listener for the whole page drops it. It compares time and place, because an iPhone reports a
 * click count of 1 for every tap.
 *
 * A button that still means the same gets both clicks, so that steppers, page buttons and dishes count each tap. Only
 * writes (`useAction`) treat them as one.
 */

const CONTROL =
  'button, a, summary, label, input, select, textarea, [role=button], [role=option], [contenteditable]';
/** Left alone, because a double click in text selects a word. */
const IS_TEXT =
  'textarea, select, [contenteditable], input:not([type=checkbox], [type=radio], [type=button], [type=submit])';

function controlAt(target: EventTarget | null): Element | null {
  if (!(target instanceof Element)) return null;
  const control = target.closest(CONTROL) ?? target;
  // A click on a label is followed by one on its field.
  return (control instanceof HTMLInputElement && control.labels?.[0]) || control;
}

/** Removes counts and minutes, which may change between two clicks. Amounts in euros stay, because they may not. */
const withoutCounts = (text: string) => text.replace(/\d+(?![\d.,]*\s*€)/g, '');

/** Describes what a click would do. Includes the heading, because "Continua" does something else at each step. */
function meaningOf(control: Element): string {
  const heading = control.closest('[role=dialog], main')?.querySelector('h1, h2')?.textContent ?? '';
  const states = ['aria-pressed', 'aria-expanded', 'href'].map((name) => control.getAttribute(name));
  const isOpen = control.closest('details')?.open;
  const texts = [control.ariaLabel ?? control.textContent ?? '', heading].map(withoutCounts);
  return [...texts, ...states, isOpen].join('|');
}

/** False for a stepper, which has a symbol instead of words ("+", "›") and counts every click. */
const hasWords = (control: Element) => /\p{L}/u.test(control.textContent ?? '');

interface Click {
  control: Element;
  /** The field of a clicked label. The browser clicks it next; in Firefox on a busy phone, that can be late. */
  field: Element | null;
  meaning: string;
  x: number;
  y: number;
  /** When the click was made. If it started a write, this is when the answer was on the screen. */
  at: number;
}

const DOUBLE_CLICK_MS = 500;
const FINGER_PX = 30;

let last: Click | undefined;
/** True if the mouse moved between two clicks: both are then intended, unless the browser counts a double click. */
let hasMoved = false;
let isRepeated = false;

/** Also compares the place, because Firefox counts a tap on the next button, half an inch away, as a second click. */
const isSecondClick = ({ detail, timeStamp, clientX, clientY }: MouseEvent, { at, x, y }: Click) =>
  Math.hypot(clientX - x, clientY - y) < FINGER_PX &&
  (detail > 1 || (detail === 1 && !hasMoved && timeStamp - at < DOUBLE_CLICK_MS));

let pressedWithoutFocus: Element | null = null;

/**
 * Returns the control that was last pressed without getting the focus, as in Safari. For a label, that is its field.
 * Forgotten once anything gets the focus.
 */
export const getPressedWithoutFocus = () => pressedWithoutFocus;

/** True while a click is handled that repeats the last one. Writes ignore such a click. */
export const isRepeatedClick = () => isRepeated;

/**
 * Returns a function to call when the answer to a write is on the screen. For half a second after that, an impatient
 * second click is still dropped: it wasn't meant for what the answer has put under the finger.
 */
export function keepClickUntilAnswered(): () => void {
  const click = last;
  return () => {
    if (click && click === last) click.at = performance.now();
  };
}

export function guardDoubleClicks(): void {
  const drop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  document.addEventListener(
    'click',
    (event) => {
      const control = controlAt(event.target);
      if (!control || control.matches(IS_TEXT)) return;
      if (last && event.target === last.field) return void (last.field = null);
      const meaning = meaningOf(control);
      isRepeated = false;
      if (last && isSecondClick(event, last)) {
        last.at = event.timeStamp;
        // The second click on a switch or checkbox would undo the first.
        if (last.control !== control || last.meaning !== meaning || control.matches('label, input'))
          return drop(event);
        isRepeated = hasWords(control);
        setTimeout(() => (isRepeated = false));
      }
      const labelled = control instanceof HTMLLabelElement ? control.control : null;
      const field = event.target === labelled ? null : labelled;
      last = { control, field, meaning, x: event.clientX, y: event.clientY, at: event.timeStamp };
      hasMoved = false;
      const pressed = labelled ?? control;
      pressedWithoutFocus = pressed.matches(CONTROL) && pressed !== document.activeElement ? pressed : null;
    },
    true,
  );
  document.addEventListener('focusin', () => (pressedWithoutFocus = null), true);

  document.addEventListener('pointermove', ({ pointerType }) => (hasMoved ||= pointerType === 'mouse'), true);

  // While Enter is held, the browser clicks the button again and again.
  document.addEventListener(
    'keydown',
    (event) => {
      const control = controlAt(event.target);
      if (event.key === 'Enter' && event.repeat && control && !control.matches(IS_TEXT) && hasWords(control))
        drop(event);
    },
    true,
  );
}
