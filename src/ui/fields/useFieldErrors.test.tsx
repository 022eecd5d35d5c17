import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { TextField } from './Field';
import { useFieldErrors } from './useFieldErrors';

function Form({ onSend }: { onSend: () => void }) {
  const [name, setName] = useState('');
  const [city, setCity] = useState('');
  const { errors, check } = useFieldErrors({
    city: !city && 'Manca la città.',
    name: !name && 'Manca il nome.',
  });
  return (
    <>
      <TextField label="Nome" value={name} onChange={setName} error={errors.name} />
      <TextField label="Città" value={city} onChange={setCity} error={errors.city} />
      <button type="button" onClick={() => check() && onSend()}>
        Salva
      </button>
    </>
  );
}

test('each attempt leads to the first bad field, and a mended field loses its mark', () => {
  const send = vi.fn();
  render(<Form onSend={send} />);
  expect(screen.queryByText('Manca il nome.')).toBeNull();

  for (const label of ['Nome', 'Città']) {
    const field = screen.getByLabelText(label);
    fireEvent.click(screen.getByText('Salva'));
    expect(document.activeElement).toBe(field);
    fireEvent.change(field, { target: { value: 'Bari' } });
    expect(field.getAttribute('aria-invalid')).toBeNull();
  }
  expect(send).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Salva'));
  expect(send).toHaveBeenCalledOnce();
});
