/**
 * A press counts only for what the person could see. A wet finger presses twice, and the second press would land
 * on whatever has come under it: the next row's "Annulla", the same button with its next meaning, the next dialog's.
 * One listener above all screens drops it. A click's `detail` tells a double press from two separate ones.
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
const withoutCounts = (text: string) => (text.includes('€') ? text : text.replace(/\d+/g, ''));

/**
 * How the press leaves a switch, which saves at once. By the time a switch gets its click event it has moved.
 */
function switchedTo(control: Element, target: EventTarget | null): boolean | undefined {
  const field = control instanceof HTMLLabelElement ? control.control : control;
  if (!(field instanceof HTMLInputElement) || !field.matches('[role=switch]')) return undefined;
  return target === field ? field.checked : !field.checked;
}

/** What pressing it would do. */
function meaningOf(control: Element, target: EventTarget | null): string {
  const text = control.getAttribute('aria-label') ?? control.textContent ?? '';
  const states = ['aria-pressed', 'aria-expanded', 'href'].map((name) => control.getAttribute(name));
  const isOpen = control.closest('details')?.open;
  return [withoutCounts(text), ...states, isOpen, switchedTo(control, target)].join('|');
}

/** Whether a button that stays where it is now says something else. */
function saysSomethingElse({ type, target, oldValue, removedNodes, addedNodes }: MutationRecord): boolean {
  const textOf = (nodes: NodeList) => [...nodes].map((node) => node.textContent ?? '').join('');
  const [before, now] =
    type === 'characterData'
      ? [oldValue ?? '', target.textContent ?? '']
      : [textOf(removedNodes), textOf(addedNodes)];
  return before !== '' && withoutCounts(before) !== withoutCounts(now);
}

/** How long a control rests whose meaning a colleague has just changed. */
const REST_MS = 600;
/** Within this time after a press or a key, a change is an answer to it. */
const ANSWER_MS = 1500;

export function guardDoubleClicks(page: Document = document): void {
  let last: { control: Element | null; meaning: string } | undefined;
  let lastInput = -Infinity;

  const drop = (event: Event) => {
    event.preventDefault();
    event.stopImmediatePropagation();
  };

  page.addEventListener(
    'click',
    (event) => {
      const control = controlAt(event.target);
      if (!control || control.matches(IS_TEXT)) return;
      // Enter in a text presses the form's button too, which nobody was looking at.
      const isAimed = event.detail > 0 || page.activeElement === control;
      if (isAimed && control.matches('[data-resting]')) return drop(event);
      const meaning = meaningOf(control, event.target);
      const isSecondPress = event.detail > 1 && last !== undefined;
      if (isSecondPress && (last?.control !== control || last.meaning !== meaning)) return drop(event);
      last = { control, meaning };
    },
    true,
  );

  /** The control on which Enter went down. While the key is held, the browser presses it again and again. */
  let held: typeof last;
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

  for (const kind of ['pointerdown', 'keydown'])
    page.addEventListener(kind, () => (lastInput = performance.now()), { capture: true, passive: true });

  /** Two cooks who press at once would move an order two steps: the second one's button has just changed. */
  function rest(button: HTMLButtonElement): void {
    if (button.disabled || button.hasAttribute('aria-disabled')) return;
    button.dataset.resting = '';
    button.setAttribute('aria-disabled', 'true');
    setTimeout(() => {
      delete button.dataset.resting;
      button.removeAttribute('aria-disabled');
    }, REST_MS);
  }

  new MutationObserver((changes) => {
    if (performance.now() - lastInput < ANSWER_MS) return;
    for (const change of changes) {
      const element = change.target instanceof Element ? change.target : change.target.parentElement;
      const button = element?.closest('button');
      if (button && saysSomethingElse(change)) rest(button);
    }
  }).observe(page, { subtree: true, childList: true, characterData: true, characterDataOldValue: true });
}
