import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { TextField } from './Field';

function Telephone() {
  const [phone, setPhone] = useState('');
  return <TextField label="Telefono" type="tel" value={phone} onChange={setPhone} />;
}

test('a telephone typed with Arabic or Persian digits is one that everybody can read, dial and correct', () => {
  render(<Telephone />);
  const field = screen.getByLabelText<HTMLInputElement>('Telefono');
  fireEvent.change(field, { target: { value: '+٢٠ ۱۰', selectionStart: 2, selectionEnd: 2 } });
  expect([field.value, field.selectionStart]).toEqual(['+20 10', 2]);
});
