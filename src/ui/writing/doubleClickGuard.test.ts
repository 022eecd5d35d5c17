/*
 * Fires made-up clicks and key presses at a small page on which the real guard listens, and checks
 * which of them get through. The clock and the finger's position are plain variables that `press`
 * stamps on its clicks, so the tests choose time and distance without waiting. The guard remembers
 * its last click from one test to the next, so the clock must only go forward.
 */
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { controlInUse } from './controlInUse';
import { keepClickUntilAnswered, guardDoubleClicks, isRepeatedClick } from './doubleClickGuard';

let now = 0;
let x = 0;
/** Clicks an element as a browser does: `detail` is 2 for the second click of a double click. */
function press(element: Element | null, detail = 1): void {
  const click = new MouseEvent('click', { detail, clientX: x, bubbles: true, cancelable: true });
  // An event's own `timeStamp` is read-only, so a property on the object hides it.
  Object.defineProperty(click, 'timeStamp', { value: now });
  element?.dispatchEvent(click);
}

/** Imitates Firefox on a busy phone: the click on a label's field, which follows the one on the label, comes late. */
function reportLater(click: MouseEvent): void {
  const later = { detail: { value: 1 }, clientX: { get: () => x }, timeStamp: { get: () => now + 40 } };
  // Clicks from `press` have a `detail` of at least 1, so only the browser's own click on a
  // label's field is changed.
  if (!click.detail) Object.defineProperties(click, later);
}

let pressed: string[];
// Stop listening at the end, because other test files share this page.
afterAll(() => window.removeEventListener('click', reportLater, true));
beforeAll(() => {
  window.addEventListener('click', reportLater, true);
  guardDoubleClicks();
  // Runs in the bubbling phase, so it misses what the guard stops while capturing.
  document.addEventListener('click', ({ target }) => void pressed.push((target as Element).id));
});
beforeEach(() => {
  // Far more than the guard's 500 ms, so the first click of a test never counts as the second of
  // the test before.
  now += 10_000;
  pressed = [];
  document.body.innerHTML = '<button id="a">Annulla</button><button id="b">Annulla</button>';
});
const a = () => document.querySelector('#a');
const b = () => document.querySelector('#b');

test('the second click of a double click reaches no other control', () => {
  press(a());
  a()?.remove();
  press(b(), 2);
  // Still dropped: a dropped click renews the time, but the remembered control stays the removed
  // button.
  press(b(), 3);
  expect(pressed).toEqual(['a']);
  now += 1000;
  press(b());
  expect(pressed).toEqual(['a', 'b']);
});

// Both limits must hold for a click with a count of 1: under 500 ms and under 30 px. A count of 2
// replaces the time limit, not the distance.
test.each([
  ['300 ms later and less than a finger away', false, 300, 20, 1],
  ['one second later at the same place', true, 1000, 0, 1],
  ['at once, but further away', true, 80, 60, 1],
  ['at once and further away, but counted as a double click', true, 80, 60, 2],
])('a click %s reaches another control: %s', (_, isHeard, later, away, count) => {
  press(a());
  now += later;
  x += away;
  press(b(), count);
  expect(pressed).toEqual(isHeard ? ['a', 'b'] : ['a']);
});

test('an impatient second click does not hit what the answer has put under the finger', () => {
  press(a());
  const clickIsAnswered = keepClickUntilAnswered();
  vi.spyOn(performance, 'now').mockReturnValue((now += 2000));
  clickIsAnswered();
  // 2200 ms after the press but 200 ms after the answer, and the guard counts from the answer.
  now += 200;
  press(b());
  expect(pressed).toEqual(['a']);
});

test.each([
  ['Duplica', true],
  ['+', false],
])('a write ignores the second click on «%s»: %s', (name, isTooMany) => {
  const heard: boolean[] = [];
  const button = a() as Element;
  button.textContent = name;
  button.addEventListener('click', () => heard.push(isRepeatedClick()));
  press(button);
  now += 200;
  press(button);
  expect(heard).toEqual([false, isTooMany]);
});

// Counts are left out of the comparison and euro amounts are not: (1) and (2) mean the same, 9,33
// € and 15,16 € don't.
test.each([
  ['Accetta', 'Pronto', 1],
  ['Paga 9,33 €', 'Paga 15,16 €', 1],
  ['Aggiungi (1)', 'Aggiungi (2)', 2],
  ['Caffè 1,50 €, 0 in comanda', 'Caffè 1,50 €, 1 in comanda', 2],
  ['+', '+', 2],
])('a double click on «%s», which then reads «%s», counts %i times', (before, after, times) => {
  const button = a() as Element;
  button.textContent = before;
  press(button);
  button.textContent = after;
  press(button, 2);
  expect(pressed).toHaveLength(times);
});

test.each([
  ['by its label', 'label'],
  ['directly', 'input'],
])(
  'a double click on a switch, clicked %s, toggles it once, and the next click toggles it back',
  (_, part) => {
    document.body.innerHTML = '<label>Attivo <input type="checkbox" role="switch"></label>';
    const field = document.querySelector('input');
    const target = document.querySelector(part);
    // For the label, the field's click seems to come 40 ms later. If the guard took it for a
    // second click, the switch would never turn on.
    press(target);
    press(target, 2);
    expect(field?.checked).toBe(true);
    now += 1000;
    press(target);
    expect(field?.checked).toBe(false);
  },
);

// Only letters in the present label matter here; the guard doesn't compare it with the earlier
// one.
test.each([
  ['Pronto', 'Servito', true],
  ['+', '+', false],
])('holding Enter on «%s», which then reads «%s», is ignored: %s', (before, after, isDropped) => {
  const button = a() as Element;
  const enter = (repeat: boolean) =>
    button.dispatchEvent(
      new KeyboardEvent('keydown', { key: 'Enter', repeat, bubbles: true, cancelable: true }),
    );
  button.textContent = before;
  expect(enter(false)).toBe(true);
  button.textContent = after;
  expect(enter(true)).toBe(!isDropped);
});

test('a button pressed without getting the focus, as in Safari, is in use until something else gets it, but text is not', () => {
  document.body.innerHTML =
    '<p>Testo</p><button>Salva</button><label>Sì<input type="checkbox"></label><input id="a">';
  const seen = (selector: string) => {
    // Without this pause, each press would be dropped as the second click of the one before, at
    // the same place.
    now += 1000;
    press(document.querySelector(selector));
    return controlInUse()?.closest('button, input');
  };
  expect(seen('p')).toBeNull();
  expect(seen('button')).toBe(document.querySelector('button'));
  expect(seen('label')).toBe(document.querySelector('label input'));
  document.querySelector<HTMLElement>('#a')?.focus();
  expect(controlInUse()).toBe(a());
  // A field that saves when it loses the focus has nothing to do with the button that was pressed before it.
  document.querySelector<HTMLElement>('#a')?.blur();
  expect(controlInUse()).toBe(document.body);
});
