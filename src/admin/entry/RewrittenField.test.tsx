/*
 * Checks that RewrittenField shows the raw text during a composition and the parent's rewritten
 * text afterwards, while the parent receives every change.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { RewrittenField } from './RewrittenField';

/**
 * The code is also the label, so the test can read the parent's value separately from the text in
 * the field.
 */
function Code() {
  const [code, setCode] = useState('');
  return <RewrittenField label={code} value={code} onChange={(typed) => setCode(typed.toUpperCase())} />;
}

test('a word that is composed on a phone is only changed once it is finished', () => {
  render(<Code />);
  const field = screen.getByRole<HTMLInputElement>('textbox');
  fireEvent.compositionStart(field);
  for (const value of ['c', 'co']) fireEvent.change(field, { target: { value } });
  expect([field.value, screen.getByText('CO').tagName]).toEqual(['co', 'LABEL']);
  fireEvent.compositionEnd(field);
  expect(field.value).toBe('CO');
  fireEvent.change(field, { target: { value: 'COn' } });
  expect(field.value).toBe('CON');
});
