/*
 * Checks how the count changes the button's label: none or zero adds nothing, one takes the
 * singular, three the plural.
 */
import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';
import { MobileButton } from './MobileButton';

test.each([
  [undefined, 'Invia'],
  [0, 'Invia'],
  [1, 'Invia — 1 articolo'],
  [3, 'Invia — 3 articoli'],
])('with a count of %j, the button reads "%s"', (count, label) => {
  render(<MobileButton count={count}>Invia</MobileButton>);
  expect(screen.getByRole('button').textContent).toBe(label);
});
