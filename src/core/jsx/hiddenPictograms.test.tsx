/*
 * Renders small pieces of JSX and looks each one up by its role and accessible name. Nothing is
 * imported to hide the pictograms, because the JSX runtime changes the elements while they are
 * drawn.
 */
import { render, screen } from '@testing-library/react';
import type { ReactElement, ReactNode } from 'react';
import { expect, test } from 'vitest';

const Passed = ({ children }: { children: ReactNode }) => <button type="button">{children}</button>;

// The build's plugin skips test files, so the non-breaking spaces that tie a pictogram to its
// words are written out here.
test.each<[role: string, draw: () => ReactElement, name: string]>([
  ['button', () => <button type="button">{'🗑️\u00a0Elimina'}</button>, 'Elimina'],
  [
    'button',
    () => (
      <Passed>
        {'🪑\u00a0'}Tavolo {4}
        {true}
      </Passed>
    ),
    'Tavolo 4',
  ],
  [
    'heading',
    () => (
      <h2>
        {'🚫\u00a0'}
        <b>Tre incassi</b> senza scontrino
      </h2>
    ),
    'Tre incassi senza scontrino',
  ],
  [
    'checkbox',
    () => (
      <label>
        {'📧\u00a0Per e-mail'}
        <input type="checkbox" />
      </label>
    ),
    'Per e-mail',
  ],
  [
    'option',
    () => (
      <select>
        <option>{'🧾\u00a0Scontrino'}</option>
      </select>
    ),
    'Scontrino',
  ],
  // Typed by people, or all that says what a figure means.
  ['heading', () => <h2>🌶️ Arrabbiata</h2>, '🌶️ Arrabbiata'],
  ['button', () => <button type="button">🗑️</button>, '🗑️'],
  [
    'link',
    () => (
      <a href="#/voti">
        {'⭐\u00a0'}
        {4.5}
        {false}
      </a>
    ),
    '⭐\u00a04.5',
  ],
])('a pictogram beside its words is not part of the name of a %s: %#', (role, draw, name) => {
  render(draw());
  // A name given as a string must match in full, so a pictogram left in it makes `getByRole`
  // throw.
  expect(screen.getByRole(role, { name })).toBeTruthy();
});
