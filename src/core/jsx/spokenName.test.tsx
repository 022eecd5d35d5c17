import { render, screen } from '@testing-library/react';
import { expect, test } from 'vitest';

test.each([
  ['button', <button type="button">🗑️ Elimina</button>, 'Elimina'],
  ['button', <button type="button">🪑 Tavolo {4}</button>, 'Tavolo 4'],
  ['link', <a href="#/menu">🇮🇹 Italiano</a>, 'Italiano'],
  ['heading', <h2>📋 Menu {'del giorno'}</h2>, 'Menu del giorno'],
  ['button', <button type="button">🗑️</button>, '🗑️'],
  [
    'button',
    <button type="button" aria-label="Elimina la sala">
      🗑️ Elimina
    </button>,
    'Elimina la sala',
  ],
])('a pictogram before a word is not part of the name: %#', (role, element, name) => {
  render(element);
  expect(screen.getByRole(role, { name })).toBeTruthy();
});
