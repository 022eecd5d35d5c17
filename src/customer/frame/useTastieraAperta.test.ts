/*
 * Checks the keyboard detection by resizing the window and moving the focus, without a real
 * keyboard.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useTastieraAperta } from './useTastieraAperta';

function resize(innerWidth: number, innerHeight: number): void {
  act(() => void Object.assign(window, { innerWidth, innerHeight }).dispatchEvent(new Event('resize')));
}

test('a keyboard takes up more than a quarter of the height, and a rotated phone is not a keyboard', () => {
  resize(400, 800);
  const { result } = renderHook(useTastieraAperta);
  const openAt = (width: number, height: number) => {
    resize(width, height);
    return result.current;
  };
  // With a height of 800 the limit is 600: 600 itself is still closed, 599 is open. The new width
  // of 800 then makes 400 the full height.
  expect([openAt(400, 600), openAt(400, 599), openAt(800, 400)]).toEqual([false, true, false]);
});

test('the keyboard counts as open while a text field has the focus, until it is dismissed', () => {
  resize(400, 800);
  const { result } = renderHook(useTastieraAperta);
  const focus = (type: string) =>
    act(() => document.body.appendChild(Object.assign(document.createElement('input'), { type })).focus());
  focus('checkbox');
  expect(result.current).toBe(false);
  focus('email');
  expect(result.current).toBe(true);
  // Shrinking to 400 and growing back stands for a dismissed keyboard. The field still has the
  // focus, yet the result must be false.
  resize(400, 400);
  resize(400, 800);
  expect(result.current).toBe(false);
});
