/*
 * Checks the keyboard behaviour of a tab list, with a host that keeps the chosen tab in state as a
 * page would.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { expect, test } from 'vitest';
import { Tabs } from './Tabs';

const OPTIONS = ['Mangiare', 'Dormire', 'Mare'].map((id) => ({ id, label: id }));

function Search() {
  const [value, setValue] = useState('Mangiare');
  return <Tabs role="tablist" label="Cosa cerchi" options={OPTIONS} value={value} onChange={setValue} />;
}

test('a tab list is a single tab stop, and its arrow keys wrap around', () => {
  render(<Search />);
  screen.getByText('Mangiare').focus();
  // The presses build on each other, each starting at the tab chosen before. Left from index 0
  // gives -1, which `at` reads as the last tab; Right from index 2 gives 3 % 3 = 0. With Alt,
  // nothing moves.
  for (const [press, chosen] of [
    [{ key: 'ArrowLeft' }, 'Mare'],
    [{ key: 'ArrowRight' }, 'Mangiare'],
    [{ key: 'End' }, 'Mare'],
    [{ key: 'ArrowLeft', altKey: true }, 'Mare'],
    [{ key: 'Home' }, 'Mangiare'],
  ] as const) {
    fireEvent.keyDown(document.activeElement!, press);
    expect(document.activeElement).toBe(screen.getByRole('tab', { name: chosen, selected: true }));
    expect(screen.getAllByRole('tab').filter((tab) => tab.tabIndex === 0)).toEqual([document.activeElement]);
  }
});
