/*
 * Checks through TextField that digits and years are corrected on their way to `onChange`, and
 * that a correction doesn't disturb the cursor.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { TextField } from './Field';

type Pad = { type: 'tel' } | { inputMode: 'numeric' };

function DigitField(pad: Pad) {
  const [digits, setDigits] = useState('');
  return <TextField label="Cifre" {...pad} value={digits} onChange={setDigits} />;
}

test.each<Pad>([{ type: 'tel' }, { inputMode: 'numeric' }])(
  'Arabic and Persian digits become Latin ones, and the cursor stays: %o',
  (pad) => {
    render(<DigitField {...pad} />);
    const field = screen.getByLabelText<HTMLInputElement>('Cifre');
    // The cursor stands after "+٢". Each digit is replaced by exactly one other, so offset 2 stays
    // right, whereas a rewritten value would normally send the cursor to the end, 6.
    fireEvent.change(field, { target: { value: '+٢٠ ۱۰', selectionStart: 2, selectionEnd: 2 } });
    expect([field.value, field.selectionStart]).toEqual(['+20 10', 2]);
  },
);

test.each([
  ['left', (field: HTMLElement) => fireEvent.blur(field)],
  ['sent', (field: HTMLElement) => fireEvent.keyDown(field, { key: 'Enter' })],
])('the year in "31/12/27", which browsers read as 27, becomes 2027 when the field is %s', (_, finish) => {
  const heard = vi.fn();
  render(<TextField label="Data" type="date" value="0027-12-31" onChange={heard} />);
  finish(screen.getByLabelText('Data'));
  // Comparing the whole list of calls also proves that the correction is reported only once.
  expect(heard.mock.calls).toEqual([['2027-12-31']]);
});
