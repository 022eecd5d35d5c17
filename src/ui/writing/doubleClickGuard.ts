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

const nameOf = (control: Element) => control.getAttribute('aria-label') ?? control.textContent ?? '';

/** Counts and minutes may change under a finger, amounts may not. */
const withoutCounts = (text: string) => (text.includes('€') ? text : text.replace(/\d+/g, ''));

/** How the press leaves a switch, which saves at once. By the time a switch hears of its click it has moved. */
function switchedTo(control: Element, target: EventTarget | null): boolean | undefined {
  const field = control instanceof HTMLLabelElement ? control.control : control;
  if (!(field instanceof HTMLInputElement) || !field.matches('[role=switch]')) return undefined;
  return target === field ? field.checked : !field.checked;
}

/** What pressing it would do. "Continua" does something else at each step, which its heading tells. */
function meaningOf(control: Element, target: EventTarget | null): string {
  const heading = control.closest('[role=dialog], main')?.querySelector('h1, h2')?.textContent ?? '';
  const states = ['aria-pressed', 'aria-expanded', 'href'].map((name) => control.getAttribute(name));
  const isOpen = control.closest('details')?.open;
  const texts = [nameOf(control), heading].map(withoutCounts);
  return [...texts, ...states, isOpen, switchedTo(control, target)].join('|');
}

interface Click {
  control: Element;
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

const isSecondClick = ({ detail, timeStamp, clientX, clientY }: MouseEvent) =>
  last !== undefined &&
  (detail > 1 ||
    (detail === 1 &&
      !hasMoved &&
      timeStamp - last.at < DOUBLE_CLICK_MS &&
      Math.hypot(clientX - last.x, clientY - last.y) < FINGER_PX));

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

export function guardDoubleClicks(page: Document = document): void {
  const drop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  page.addEventListener(
    'click',
    (event) => {
      const control = controlAt(event.target);
      if (!control || control.matches(IS_TEXT)) return;
      const meaning = meaningOf(control, event.target);
      const isSecond = isSecondClick(event);
      if (isSecond && last) {
        last.at = event.timeStamp;
        if (last.control !== control || last.meaning !== meaning) return drop(event);
      }
      // A click on a label is followed by one on its field, and a button with a sign for a word is a stepper.
      const isOfLabel = control instanceof HTMLLabelElement && event.target === control.control;
      isRepeated = isSecond && !isOfLabel && /\p{L}/u.test(control.textContent ?? '');
      setTimeout(() => (isRepeated = false));
      last = { control, meaning, x: event.clientX, y: event.clientY, at: event.timeStamp };
      hasMoved = false;
    },
    true,
  );

  page.addEventListener(
    'pointermove',
    ({ pointerType }) => {
      if (pointerType === 'mouse') hasMoved = true;
    },
    { capture: true, passive: true },
  );

  /** The control on which Enter went down. While the key is held, the browser presses it again and again. */
  let held: Pick<Click, 'control' | 'meaning'> | undefined;
  page.addEventListener(
    'keydown',
    (event) => {
      const control = controlAt(event.target);
      if (event.key !== 'Enter' || !control || control.matches(IS_TEXT)) return;
      const meaning = meaningOf(control, event.target);
      if (!event.repeat) held = { control, meaning };
      else if (held?.control !== control || held.meaning !== meaning) drop(event);
    },
    true,
  );
}
