/*
 * Drives both pickers through their visible buttons and checks the declaration they report. The
 * second half checks that the dish picker words and ticks its four possible states differently, so
 * that "none" can't be mistaken for "unknown".
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { DishAllergenPicker, OptionAllergenPicker } from './AllergenPicker';
import type { EuAllergenCode } from './allergens';

const GUESSED = { codes: ['LATTE'] as EuAllergenCode[], declared: false };
const MILK = { codes: ['LATTE'] as EuAllergenCode[], declared: true };
const NOTHING_KNOWN = { codes: [], declared: false };
const NONE = { codes: [], declared: true };

// Each row holds the picker, the test's name, the declaration before, the button to press and the
// declaration expected after. In the first row, Glutine is tapped last but comes first, because
// codes are reported in the fixed order.
test.each([
  [
    DishAllergenPicker,
    'tapping an icon declares the allergen',
    GUESSED,
    'Glutine',
    { codes: ['GLUTINE', 'LATTE'], declared: true },
  ],
  [DishAllergenPicker, 'turning off the last icon declares "none"', MILK, 'Latte', NONE],
  [DishAllergenPicker, 'a guess can be confirmed', GUESSED, 'Confermo: sono questi', MILK],
  [
    DishAllergenPicker,
    'withdrawing the declaration keeps the icons on',
    MILK,
    'Ritira la dichiarazione',
    GUESSED,
  ],
  [
    OptionAllergenPicker,
    'withdrawing the declaration turns the icons off',
    MILK,
    'Ritira la dichiarazione',
    NOTHING_KNOWN,
  ],
])('%o: %s', (Picker, _, before, button, after) => {
  const onChange = vi.fn();
  render(<Picker {...before} onChange={onChange} />);
  fireEvent.click(screen.getByRole('button', { name: button }));
  expect(onChange).toHaveBeenCalledExactlyOnceWith(after);
});

// The two booleans are the checked and disabled state of the "none" checkbox. NONE and
// NOTHING_KNOWN both have no codes, so only the tick and the words tell them apart.
test.each([
  [MILK, false, true, 'Allergeni dichiarati dal locale (1).'],
  [NONE, true, false, 'Dichiarato: questo piatto non contiene nessuno dei 14 allergeni.'],
  [NOTHING_KNOWN, false, false, 'Nessuno ha ancora compilato questo campo.'],
  [GUESSED, false, true, 'Le icone accese sono dedotte dal testo qui sotto, non confermate da nessuno.'],
])('the state %j can be distinguished from the others', (declaration, checked, disabled, words) => {
  render(<DishAllergenPicker {...declaration} onChange={() => undefined} />);
  const none = screen.getByRole<HTMLInputElement>('checkbox');
  expect([none.checked, none.disabled]).toEqual([checked, disabled]);
  expect(screen.getByRole('status').textContent).toContain(words);
});
