import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { Combobox } from './Combobox';

const TOWNS = ['Rimini', 'Riccione', 'Forlì'];

function Towns({ searching = false }) {
  const [text, setText] = useState('');
  const [chosen, setChosen] = useState('');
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

test.each([
  ['the name that was typed', 'riccione', ['Enter'], 'Riccione'],
  ['the highlighted one', 'ri', ['ArrowDown', 'ArrowDown', 'Enter'], 'Riccione'],
  ['the only one', 'fo', ['Enter'], 'Forlì'],
  ['none of several, which it offers first', 'ri', ['Enter'], ''],
  ['the first of several at the second press', 'ri', ['Enter', 'Enter'], 'Rimini'],
  ['nothing after Escape', 'ri', ['ArrowDown', 'Escape', 'Enter'], ''],
])('Enter takes %s', (_, text, keys, town) => {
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
])('%s with "%s" waits for suggestions that are on their way', (how, text, town) => {
  const { rerender } = render(<Towns searching />);
  const field = screen.getByLabelText('Dove');
  fireEvent.change(field, { target: { value: text } });
  if (how === 'Enter') fireEvent.keyDown(field, { key: 'Enter' });
  else fireEvent.blur(field);
  rerender(<Towns />);
  expect(chosen()).toBe(town);
});

test('leaving takes a whole name, but never in place of the one that was pressed', () => {
  render(<Towns />);
  const field = screen.getByLabelText('Dove');
  fireEvent.focus(field);
  fireEvent.change(field, { target: { value: 'Rimini' } });
  fireEvent.click(screen.getByRole('option', { name: 'Riccione' }));
  fireEvent.blur(field);
  expect(chosen()).toBe('Riccione');
  fireEvent.change(field, { target: { value: 'rimini' } });
  fireEvent.blur(field);
  expect(chosen()).toBe('Rimini');
});
