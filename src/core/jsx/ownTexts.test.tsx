/*
 * Covers both effects of the JSX runtime on rendered pages. The first table looks elements up by
 * accessible name, to see which pictograms are hidden. The second replaces the texts of a page as
 * a translating browser would, then renders again, and expects the new sum.
 */
import { render, screen } from '@testing-library/react';
import type { ReactElement, ReactNode } from 'react';
import { expect, test } from 'vitest';

/**
 * The runtime leaves the props of a component alone. The children are changed only when they reach
 * the button inside it.
 */
const Passed = ({ children }: { children: ReactNode }) => <button type="button">{children}</button>;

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
  // Pictograms stay part of the name if a user has typed them, or if there are no words beside them.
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
])('the accessible name leaves out pictograms beside words: %s %#', (role, draw, name) => {
  render(draw());
  expect(screen.getByRole(role, { name })).toBeTruthy();
});

/** Changes the page as a browser's translation does. */
function translateTexts(root: Node): void {
  for (const child of root.childNodes) {
    if (child instanceof Text && child.data.trim()) {
      const font = document.createElement('font');
      // React's own text node leaves the page here, and `append` makes a new one from the string.
      // One node replaces one, so the loop over the live `childNodes` stays in step.
      child.replaceWith(font);
      font.append(child.data);
    } else translateTexts(child);
  }
}

/**
 * The fragment has no element of its own, so its text gets one even though it stands alone.
 */
const WithFragment = ({ sum }: { sum: number }) => <>Totale {sum}</>;

test.each<[string, (sum: number) => ReactElement]>([
  ['a single text', (sum) => <p>Totale {sum}</p>],
  [
    'a text beside an element',
    (sum) => (
      <p>
        Totale {sum}
        <b />
      </p>
    ),
  ],
  [
    'a text in a fragment',
    (sum) => (
      <p>
        <WithFragment sum={sum} />
      </p>
    ),
  ],
  [
    'a text after its pictogram',
    (sum) => (
      <p>
        {'💶\u00a0Totale '}
        {sum}
      </p>
    ),
  ],
  [
    'a text that comes and goes',
    (sum) => (
      <p>
        {sum > 1 && <b />}Totale {sum > 1 ? sum : null}
        {sum === 1 && '1'}
      </p>
    ),
  ],
  [
    'texts in an array',
    (sum) => (
      <p>
        <i />
        {['Totale ', sum]}
      </p>
    ),
  ],
])('a translated page still updates %s', (_, draw) => {
  const { container, rerender } = render(draw(1));
  for (const sum of [2, 1]) {
    // Translated again before each update, because the last one may have put new texts on the
    // page. Beside an element, the key changes from "0 Totale 1" to "0 Totale 2", so React
    // replaces the whole element and never touches the lost text.
    translateTexts(container);
    rerender(draw(sum));
    // A hidden pictogram is still part of `textContent`, so it is taken out first.
    expect(container.textContent?.replace('💶\u00a0', '')).toBe(`Totale ${sum}`);
  }
});
