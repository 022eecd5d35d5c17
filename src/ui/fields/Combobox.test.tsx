/*
 * Drives the Combobox with typed text, keys, blurs and a click, inside a small host that keeps the
 * text and shows the last choice in an `output`. Two tables cover Enter and leaving, with the
 * suggestions present or still pending; the last test covers a blur after a click.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { Combobox } from './Combobox';

const TOWNS = ['Rimini', 'Riccione', 'Forlì'];

function Towns({ searching = false }) {
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState('');
  // Only the first two letters count. So "riccione" still offers Rimini too and has to be settled
  // by its name, while "fo" leaves Forlì alone.
  const matching = TOWNS.filter(
    (town) => text && town.toLowerCase().startsWith(text.toLowerCase().slice(0, 2)),
  );
  return (
    <>
      <Combobox
        aria-label="Dove"
        text={text}
        onType={setText}
        options={searching ? [] : matching}
        searching={searching}
        keyOf={(town) => town}
        nameOf={(town) => town}
        onChoose={setChosen}
        listLabel="Comuni"
      />
      <output>{chosen}</output>
    </>
  );
}

const chosen = () => screen.getByRole('status').textContent;

// With "ri" the highlight starts at -1, and two ArrowDown move it to 1, Riccione. A first Enter
// only moves it to 0, and the second takes Rimini.
test.each([
  ['the name that was typed in full', 'riccione', ['Enter'], 'Riccione'],
  ['the highlighted suggestion', 'ri', ['ArrowDown', 'ArrowDown', 'Enter'], 'Riccione'],
  ['the only suggestion', 'fo', ['Enter'], 'Forlì'],
  ['none of several suggestions, but highlights the first', 'ri', ['Enter'], ''],
  ['the first of several suggestions when pressed twice', 'ri', ['Enter', 'Enter'], 'Rimini'],
  ['nothing after Escape', 'ri', ['ArrowDown', 'Escape', 'Enter'], ''],
])('Enter chooses %s', (_, text, keys, town) => {
  render(<Towns />);
  const field = screen.getByLabelText('Dove');
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: text } });
  for (const key of keys) fireEvent.keyDown(field, { key });
  expect(chosen()).toBe(town);
});

test.each([
  ['Enter', 'Forl', 'Forlì'],
  ['leaving', 'Rimini', 'Rimini'],
  ['leaving', 'Rimi', ''],
])('%s with "%s" in the field waits for pending suggestions', (how, text, town) => {
  const { rerender } = render(<Towns searching />);
  const field = screen.getByLabelText('Dove');
  fireEvent.change(field, { target: { value: text } });
  if (how === 'Enter') fireEvent.keyDown(field, { key: 'Enter' });
  else fireEvent.blur(field);
  // The Combobox stays mounted, so it still knows the awaited text when the options arrive. Enter
  // accepts a lone suggestion, but leaving needs the full name, so "Rimi" chooses nothing.
  rerender(<Towns />);
  expect(chosen()).toBe(town);
});

test('leaving the field chooses a name that was typed in full, but never replaces a clicked suggestion', () => {
  render(<Towns />);
  const field = screen.getByLabelText('Dove');
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: 'Rimini' } });
  fireEvent.click(screen.getByRole('option', { name: 'Riccione' }));
  // The field still says "Rimini", which this blur would choose if the click hadn't marked the
  // text as taken. Typing removes that mark.
  fireEvent.blur(field);
  expect(chosen()).toBe('Riccione');
  fireEvent.change(field, { target: { value: 'rimini' } });
  fireEvent.blur(field);
  expect(chosen()).toBe('Rimini');
});
