/*
 * Looks elements up by accessible name, and expects a pictogram before a word to be left out, a
 * pictogram alone to stay, and a given `aria-label` to win.
 */
import { render, screen } from '@testing-library/react';
import type { ReactElement } from 'react';
import { expect, test } from 'vitest';

test.each<[role: string, draw: () => ReactElement, name: string]>([
  ['button', () => <button type="button">🗑️ Elimina</button>, 'Elimina'],
  ['button', () => <button type="button">🪑 Tavolo {4}</button>, 'Tavolo 4'],
  ['link', () => <a href="#/menu">🇮🇹 Italiano</a>, 'Italiano'],
  ['heading', () => <h2>📋 Menu {'del giorno'}</h2>, 'Menu del giorno'],
  ['button', () => <button type="button">🗑️</button>, '🗑️'],
  ['heading', () => <h2 aria-label="Le sale">🪑 Sale</h2>, 'Le sale'],
])('a pictogram before a word is not part of the name of a %s: %#', (role, draw, name) => {
  render(draw());
  // `getByRole` throws unless exactly one element matches.
  expect(screen.getByRole(role, { name })).toBeTruthy();
});
