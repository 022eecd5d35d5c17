/*
 * Checks both ways in which a form marks its fields: messages that the form computes itself, shown
 * after a failed `check()`, and constraints in a control's own attributes, reported by `invalid`
 * events. Both tests look at the focus, the message or mark, and its disappearance after a
 * correction.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useState } from 'react';
import { expect, test, vi } from 'vitest';
import { AdminCollapsiblePanel } from '../page/AdminCollapsiblePanel';
import { TextField } from './Field';
import { useFieldErrors } from './useFieldErrors';

/**
 * `city` comes before `name` in the problems, but after it on the page. The focus must follow the
 * page, so "Nome" comes first. The city sits in nested folds, which have to open before it can be
 * focused.
 */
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
      <details>
        <AdminCollapsiblePanel title="Dove" subtitle="">
          <TextField label="Città" value={city} onChange={setCity} error={errors.city} />
        </AdminCollapsiblePanel>
      </details>
      <button type="button" onClick={() => check() && onSend()}>
        Salva
      </button>
    </>
  );
}

test('each attempt focuses the first invalid field, and a corrected field is no longer marked', () => {
  const send = vi.fn();
  render(<Form onSend={send} />);
  expect(screen.queryByText('Manca il nome.')).toBeNull();

  // The first click finds both fields empty and focuses "Nome". Once that is filled in, the second
  // click finds only "Città".
  for (const label of ['Nome', 'Città']) {
    const field = screen.getByLabelText(label);
    fireEvent.click(screen.getByText('Salva'));
    expect(document.activeElement).toBe(field);
    fireEvent.change(field, { target: { value: 'Bari' } });
    expect(field.getAttribute('aria-invalid')).toBeNull();
  }
  // The `details` above and the one inside the panel.
  expect(document.querySelectorAll('details[open]')).toHaveLength(2);
  expect(send).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('Salva'));
  expect(send).toHaveBeenCalledOnce();
});

test("errors from a field's own attributes look the same, and also disappear if the page fills in the field", async () => {
  const form = (email: string) => (
    <form>
      <TextField label="Email" type="email" required value={email} onChange={() => {}} />
      <TextField label="Password" required value="" onChange={() => {}} />
    </form>
  );
  const { rerender } = render(form('mario'));
  // Dispatched by hand, one per field, as the browser does when it refuses to submit a form.
  fireEvent.invalid(screen.getByLabelText('Email'));
  fireEvent.invalid(screen.getByLabelText('Password'));
  // The focus moves in an animation frame, after both fields are marked, so the later event for
  // "Password" doesn't take it.
  await waitFor(() => expect(document.activeElement).toBe(screen.getByLabelText('Email')));
  screen.getByText('Scrivi un indirizzo email valido.');

  // A new prop fires no event on the control, so the mark can only go because validity is read
  // again after a render. "Password" is still empty and keeps its message.
  rerender(form('mario@posta.example'));
  expect(screen.getByLabelText('Email').getAttribute('aria-invalid')).toBeNull();
  screen.getByText('Compila questo campo.');
});
