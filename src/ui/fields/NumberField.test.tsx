/*
 * Checks how typed numbers are parsed, and how a price field behaves between keystrokes, blur and
 * arrow keys. The parser is called directly. The field is rendered and driven by DOM events, and a
 * mock records which numbers reach the parent.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { EuroField, readNumber } from './NumberField';
import { isFormReadable } from './useFieldErrors';

// The decimals decide whether a number is refused, not how it is rounded: "0.125" passes with 3,
// but with 2 it would become another number, so it is undefined. "1.234" is 1234 even with 3
// decimals, because the grouping point is removed first.
test.each([
  ['12,50', 2, 12.5],
  ['12.5', 2, 12.5],
  ['1.234,50 €', 2, 1234.5],
  ['1.234', 0, 1234],
  ['1.234', 3, 1234],
  ['0.125', 3, 0.125],
  ['0.125', 2, undefined],
  ['-,5', 1, -0.5],
  ['+50', 0, 50],
  ['', 2, undefined],
  ['12,5,0', 2, undefined],
  ['15 €', 2, 15],
  ['2,5', 0, undefined],
  ['7,50 %', 1, 7.5],
  ['7,55', 1, undefined],
  ['1,234.50', 2, undefined],
  ['٣٫٥۰', 2, 3.5],
])('reads %j with %i decimals as %j', (text, decimals, value) => {
  expect(readNumber(text, decimals)).toBe(value);
});

test('a price is only formatted when the field is left, and an unreadable one is neither lost nor sent', () => {
  const heard = vi.fn();
  function Price() {
    const [price, setPrice] = useState<number | undefined>(8);
    return (
      <EuroField
        label="Prezzo"
        step={0.5}
        value={price}
        onChange={(value) => {
          heard(value);
          setPrice(value);
        }}
      />
    );
  }
  render(<Price />);
  const field = screen.getByLabelText<HTMLInputElement>('Prezzo');
  const type = (value: string) => fireEvent.change(field, { target: { value } });
  expect(field.value).toBe('8,00');

  // "12," already counts as 12, but the typed text stays until blur. Formatting it at once would
  // get in the way of typing the decimals.
  type('12,');
  expect(heard).toHaveBeenLastCalledWith(12);
  expect(field.value).toBe('12,');
  fireEvent.blur(field);
  expect(field.value).toBe('12,00');

  // The letter "o" makes the text unreadable, so the parent keeps 12.
  type('12,5o');
  fireEvent.blur(field);
  expect(heard).toHaveBeenLastCalledWith(12);
  expect(field.value).toBe('12,5o');
  expect(field.checkValidity()).toBe(false);
  screen.getByText('Scrivi un numero.');
  expect(isFormReadable()).toBe(false);

  type('12,50');
  expect(isFormReadable()).toBe(true);
  expect(field.checkValidity()).toBe(true);

  // The step starts from the parent's value: 12.5 − 0.5 = 12, formatted at once without a blur.
  fireEvent.keyDown(field, { key: 'ArrowDown' });
  expect(field.value).toBe('12,00');
});

test('emptying a field that needs a number does not set it to 0, and prevents saving', () => {
  const heard = vi.fn();
  render(<EuroField label="Prezzo" neverEmpty value={8} onChange={heard} />);
  const field = screen.getByLabelText<HTMLInputElement>('Prezzo');
  fireEvent.change(field, { target: { value: '' } });
  fireEvent.blur(field);
  screen.getByText('Scrivi un numero.');
  // The parent hears nothing and still holds 8, yet the field stays empty instead of going back to
  // "8,00".
  expect([heard.mock.calls, field.value, isFormReadable()]).toEqual([[], '', false]);
});
