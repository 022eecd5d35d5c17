import { beforeAll, beforeEach, expect, test } from 'vitest';
import { guardDoubleClicks } from './doubleClickGuard';

/** A click as the browser reports it: `detail` is 2 for the second press of a double press. */
const press = (element: Element | null, detail = 1) =>
  element?.dispatchEvent(new MouseEvent('click', { detail, bubbles: true, cancelable: true }));

let pressed: string[];
beforeAll(() => {
  guardDoubleClicks();
  document.addEventListener('click', ({ target }) => void pressed.push((target as Element).id));
});
beforeEach(() => {
  pressed = [];
  document.body.innerHTML = '<button id="a">Annulla</button><button id="b">Annulla</button>';
});
const a = () => document.querySelector('#a');
const b = () => document.querySelector('#b');

test('the second press of a double press reaches no other control', () => {
  press(a());
  a()?.remove();
  press(b(), 2);
  press(b(), 3);
  expect(pressed).toEqual(['a']);
  press(b());
  expect(pressed).toEqual(['a', 'b']);
});

test.each([
  ['Accetta', 'Pronto', 1],
  ['Paga 9,33 €', 'Paga 15,16 €', 1],
  ['Aggiungi (1)', 'Aggiungi (2)', 2],
  ['+', '+', 2],
])('a double press on «%s», which then reads «%s», counts %i times', (before, after, times) => {
  const button = a() as Element;
  button.textContent = before;
  press(button);
  button.textContent = after;
  press(button, 2);
  expect(pressed).toHaveLength(times);
});

test.each([
  ['by its label', 'label'],
  ['itself', 'input'],
])('a double press on a switch, pressed %s, moves it once, and the next press moves it back', (_, part) => {
  document.body.innerHTML = '<label>Attivo <input type="checkbox" role="switch"></label>';
  const field = document.querySelector('input');
  const target = document.querySelector(part);
  press(target);
  press(target, 2);
  expect(field?.checked).toBe(true);
  press(target);
  expect(field?.checked).toBe(false);
});

test.each([
  ['Pronto', 'Servito', true],
  ['+', '+', false],
])('Enter held on «%s», which then reads «%s», is dropped: %s', (before, after, isDropped) => {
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
