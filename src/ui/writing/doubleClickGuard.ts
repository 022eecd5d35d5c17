/**
 * Two clicks within half a second at the same place are one. A wet finger taps twice, and the second tap would land on
 * whatever has come under it: the next row's "Annulla", the same button with its next meaning, the next dialog's. One
 * listener above all screens drops it. Time and place tell, because an iPhone gives every tap the click count 1.
 *
 * A button that means the same as before hears both clicks, so that steppers, pages and dishes count each tap. Only
 * writes (`useAction`) take them for one.
 */

const CONTROL =
  'button, a, summary, label, input, select, textarea, [role=button], [role=option], [contenteditable]';
/** To press twice into a text selects a word. */
const IS_TEXT =
  'textarea, select, [contenteditable], input:not([type=checkbox], [type=radio], [type=button], [type=submit])';

function controlAt(target: EventTarget | null): Element | null {
  if (!(target instanceof Element)) return null;
  const control = target.closest(CONTROL) ?? target;
  // A press on a label is followed by one on its field.
  return (control instanceof HTMLInputElement && control.labels?.[0]) || control;
}

/** Counts and minutes may change under a finger, amounts may not. */
const withoutCounts = (text: string) => text.replace(/\d+(?![\d.,]*\s*€)/g, '');

/** What pressing it would do. "Continua" does something else at each step, which its heading tells. */
function meaningOf(control: Element): string {
  const heading = control.closest('[role=dialog], main')?.querySelector('h1, h2')?.textContent ?? '';
  const states = ['aria-pressed', 'aria-expanded', 'href'].map((name) => control.getAttribute(name));
  const isOpen = control.closest('details')?.open;
  const texts = [control.ariaLabel ?? control.textContent ?? '', heading].map(withoutCounts);
  return [...texts, ...states, isOpen].join('|');
}

/** A button with a sign in place of words ("+", "›") is a stepper, which counts each press. */
const hasWords = (control: Element) => /\p{L}/u.test(control.textContent ?? '');

interface Click {
  control: Element;
  /** Of a label: the browser clicks it next, in Firefox as late as a busy phone gets to it. */
  field: Element | null;
  meaning: string;
  x: number;
  y: number;
  /** When it was made or, if it began a write, when the answer had changed the screen. */
  at: number;
}

const DOUBLE_CLICK_MS = 500;
const FINGER_PX = 30;

let last: Click | undefined;
/** A mouse that moves between two clicks aims anew. Its double clicks are counted by the browser. */
let hasMoved = false;
let isRepeated = false;

/** Firefox also counts a tap as the second that lands on the next button, half an inch away. */
const isSecondClick = ({ detail, timeStamp, clientX, clientY }: MouseEvent, { at, x, y }: Click) =>
  Math.hypot(clientX - x, clientY - y) < FINGER_PX &&
  (detail > 1 || (detail === 1 && !hasMoved && timeStamp - at < DOUBLE_CLICK_MS));

let pressedWithoutFocus: Element | null = null;

/** What was pressed and got no focus by it, as in Safari, until something gets the focus. Of a label it is the field. */
export const getPressedWithoutFocus = () => pressedWithoutFocus;

/** Whether the click that is being handled repeats the last one: a write takes both for one. */
export const isRepeatedClick = () => isRepeated;

/**
 * For a write, which calls the returned function when its answer is on the screen. An impatient second click until half
 * a second later wasn't meant for what the answer has brought under the finger.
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
        // The second press on a switch or a tick would take back the first.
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

  // While Enter is held, the browser presses the button again and again.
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
