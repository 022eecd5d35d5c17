/*
 * Checks that a row menu can be opened, closed and used when a press moves the focus the way
 * Safari does.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { RowMenu } from './RowMenu';

/** Safari doesn't focus a pressed button, but the focusable element around it. */
function pressInSafari(name: string): void {
  const button = screen.getByRole('button', { name });
  act(() => button.parentElement?.closest<HTMLElement>('[tabindex]')?.focus());
  fireEvent.click(button);
}

test('in Safari, too, a row menu stays open until an action is pressed, and its button closes it', () => {
  const edit = vi.fn();
  render(
    <div tabIndex={-1}>
      <RowMenu of="Burro" actions={[{ label: 'Modifica', run: edit }]} />
    </div>,
  );
  // The first press opens the menu and the second must close it. If the focus move closed it
  // first, the second click would open it again.
  pressInSafari('Altre azioni per Burro');
  pressInSafari('Altre azioni per Burro');
  expect(screen.queryByText('Modifica')).toBeNull();
  pressInSafari('Altre azioni per Burro');
  pressInSafari('Modifica');
  expect(edit).toHaveBeenCalledOnce();
});
