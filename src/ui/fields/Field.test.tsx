import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { TextField } from './Field';

test('a telephone typed with Arabic or Persian digits is one that everybody can read and dial', () => {
  const heard = vi.fn();
  render(<TextField label="Telefono" type="tel" value="" onChange={heard} />);
  fireEvent.change(screen.getByLabelText('Telefono'), { target: { value: '+٢٠ ۱۰' } });
  expect(heard).toHaveBeenCalledWith('+20 10');
});
