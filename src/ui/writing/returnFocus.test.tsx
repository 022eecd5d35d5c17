/*
 * Renders small screens whose buttons remove, replace or disable themselves, and checks where the
 * focus is afterwards. Each test presses buttons by name while the click listener of
 * `followPresses` is active, then polls, because the focus is moved only in a timer or an observer
 * after the click. The screens differ in what is left around the button: a next row, a dialog, the
 * opener or just the surrounding element.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { afterEach, beforeEach, expect, test } from 'vitest';
import { Dialog } from '../dialogs/Dialog';
import { focusFirstField } from '../focusFirstField';
import { followPresses } from './returnFocus';
import { useFocusAfterBusy } from './useFocusAfterBusy';

let stop: () => void;
// The listener is on the document, which all tests here share. Without the cleanup after each
// test, a click would be handled once more for every test that ran before.
beforeEach(() => (stop = followPresses()));
afterEach(() => stop());

/**
 * `fireEvent.click` only dispatches the event and doesn't move the focus. The button gets it
 * first, as in a real press, so that it can be lost with the button.
 */
function press(name: string): void {
  const button = screen.getByRole('button', { name });
  button.focus();
  fireEvent.click(button);
}

/** Looks at rows only: for a moment the page may have the focus, and it contains the same text. */
const focusedRow = () => document.querySelector('li:focus')?.textContent;

function Chips() {
  const [chips, setChips] = useState(['Mare', 'Monti', 'Terme']);
  return (
    <section aria-label="Dintorni">
      {chips.length > 0 && (
        <ul>
          {chips.map((chip) => (
            <li key={chip}>
              <button type="button" onClick={() => setChips(chips.filter((other) => other !== chip))}>
                {chip}
              </button>
            </li>
          ))}
        </ul>
      )}
    </section>
  );
}

// "Monti" is at index 1 of the list. Once it is gone, "Terme" is at index 1. When "Terme" goes,
// nothing is at index 1, so the last row, "Mare", is taken. After that the list itself is gone,
// and the nearest parent still in the page is the section.
test('when a row is removed, the next one gets the focus, then the previous one, and finally the element around them', async () => {
  render(<Chips />);
  press('Monti');
  await expect.poll(focusedRow).toBe('Terme');
  press('Terme');
  await expect.poll(focusedRow).toBe('Mare');
  press('Mare');
  await expect.poll(() => document.activeElement).toBe(screen.getByRole('region'));
});

function Steps() {
  const [isLast, setLast] = useState(false);
  return (
    <Dialog title="Incasso" actions={isLast && <button type="button">Incassa</button>}>
      {!isLast && (
        <button type="button" onClick={() => setLast(true)}>
          Avanti
        </button>
      )}
    </Dialog>
  );
}

// The button that appears is no unit to be read as a whole, so the focus goes to the closest unit
// around the old place, which is the dialog.
test('the next step of a dialog gives the focus to the dialog, so that its title is read first', async () => {
  render(<Steps />);
  press('Avanti');
  await expect.poll(() => document.activeElement).toBe(screen.getByRole('dialog'));
});

function Refresh() {
  const [isReading, setReading] = useState(false);
  useEffect(() => {
    if (isReading) setTimeout(() => setReading(false), 20);
  }, [isReading]);
  return (
    <button type="button" disabled={isReading} onClick={() => setReading(true)}>
      Aggiorna
    </button>
  );
}

test('a button that is disabled while something loads gets the focus back', async () => {
  render(<Refresh />);
  press('Aggiorna');
  const button = screen.getByRole('button');
  // Browsers take the focus from a disabled button.
  button.blur();
  // The observer reacts to the `disabled` attribute twice: when it is set, nothing happens, and
  // when it is removed after 20 ms, the focus returns.
  await expect.poll(() => document.activeElement).toBe(button);
});

function Articles() {
  const [names, setNames] = useState(['Farina', 'Olio']);
  const [asked, ask] = useState<string>();
  const [busy, setBusy] = useState(false);
  const notePressedButton = useFocusAfterBusy(busy);
  // `asked` keeps the value of the render in which the button was pressed. The later filter
  // therefore still removes the right name, although `ask(undefined)` has closed the dialog.
  function remove(): void {
    notePressedButton();
    ask(undefined);
    setBusy(true);
    setTimeout(() => {
      // A refreshed list is rendered a moment after the action has ended.
      setTimeout(() => flushSync(() => setNames(names.filter((name) => name !== asked))));
      // Runs before the inner timer above, so there is a render in which the action has ended and
      // the row is still there. `flushSync` keeps the two renders apart.
      flushSync(() => setBusy(false));
    }, 20);
  }
  return (
    <ul>
      {names.map((name) => (
        <li key={name}>
          <button type="button" onClick={() => ask(name)}>
            {name}
          </button>
        </li>
      ))}
      {asked && (
        <Dialog
          title="Eliminare?"
          actions={
            <button type="button" onClick={remove}>
              Elimina
            </button>
          }
        />
      )}
    </ul>
  );
}

// The place of "Elimina" continues at the dialog's opener, the "Farina" button in row 0. When that
// row is gone, "Olio" is at index 0.
test('a row that is deleted after its confirmation has closed passes the focus to the next row', async () => {
  render(<Articles />);
  press('Farina');
  press('Elimina');
  await expect.poll(focusedRow).toBe('Olio');
});

function Naming() {
  const [isOpen, setOpen] = useState(true);
  return (
    isOpen && (
      <Dialog title="Nome">
        {/* oxlint-disable-next-line jsx-a11y/no-autofocus */}
        <input autoFocus />
        <button type="button" onClick={() => setOpen(false)}>
          Fatto
        </button>
      </Dialog>
    )
  );
}

// If the dialog counted a control inside itself as its opener, `domPlace` would go from the dialog
// to that control, up to the dialog again, and never end.
test('a dialog with an autofocused field is not taken for its own opener', async () => {
  render(<Naming />);
  press('Fatto');
  await expect.poll(() => screen.queryByRole('dialog')).toBe(null);
});

function Periods() {
  const [isOpen, setOpen] = useState(false);
  return (
    <section>
      <button type="button" onClick={() => setOpen(true)}>
        Nuovo periodo
      </button>
      {isOpen && (
        <form ref={focusFirstField}>
          <input aria-label="Dal" />
          <button type="button" onClick={() => setOpen(false)}>
            Annulla
          </button>
        </form>
      )}
    </section>
  );
}

// The place alone would lead to the section, because the button left in it is no unit. The test
// expects the opener itself.
test('a closed form gives the focus back to the button that opened it', async () => {
  render(<Periods />);
  press('Nuovo periodo');
  await expect.poll(() => document.activeElement).toBe(screen.getByLabelText('Dal'));
  press('Annulla');
  await expect.poll(() => document.activeElement).toBe(screen.getByText('Nuovo periodo'));
});

function Room() {
  const [isEdited, setEdited] = useState(false);
  return (
    <main>
      <ul>
        <li>
          {isEdited ? (
            <form ref={focusFirstField}>
              <input aria-label="Nome sala" />
              <button type="button" onClick={() => setEdited(false)}>
                Annulla
              </button>
            </form>
          ) : (
            <button type="button" onClick={() => setEdited(true)}>
              Modifica
            </button>
          )}
        </li>
      </ul>
    </main>
  );
}

// The "Modifica" button that comes back is a new element, so the old one can't be focused. The row
// around the form has stayed and gets the focus; its text is that of the new button.
test('a form that replaced its button passes the focus to the row, not to the top of the page', async () => {
  render(<Room />);
  press('Modifica');
  await expect.poll(() => document.activeElement).toBe(screen.getByLabelText('Nome sala'));
  press('Annulla');
  await expect.poll(focusedRow).toBe('Modifica');
});
