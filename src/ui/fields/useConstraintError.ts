import { useState, useSyncExternalStore, type SyntheticEvent } from 'react';
import { focusFirstInvalid } from './useFieldErrors';

type Control = HTMLInputElement;

const noEvents = () => () => {};

/** Returns the error in Italian. The browser's own messages are in its language, not in the page's. */
function problemOf(control: Control): string | undefined {
  const { validity, type, min, max, minLength, title } = control;
  if (validity.valid) return undefined;
  if (validity.customError) return control.validationMessage;
  if (validity.badInput) return 'Il valore non è completo o non è valido.';
  if (validity.valueMissing)
    return type === 'checkbox' ? 'Spunta la casella per continuare.' : 'Compila questo campo.';
  if (type === 'email') return 'Scrivi un indirizzo email valido.';
  if (validity.typeMismatch) return 'Scrivi un indirizzo completo, con https://.';
  if (validity.tooShort) return `Servono almeno ${minLength} caratteri.`;
  const limit = (value: string) =>
    type === 'date' ? value.split('-').toReversed().join('/') : value.replace('.', ',');
  if (validity.rangeUnderflow) return `Il minimo è ${limit(min)}.`;
  if (validity.rangeOverflow) return `Il massimo è ${limit(max)}.`;
  return title || 'Il valore non è valido.';
}

/**
 * Shows errors found by a control's own attributes (`required`, `min`, `type="email"`) like those of `useFieldErrors`,
 * instead of in the browser's bubble: marked, with the first one focused, and gone once corrected.
 */
export function useConstraintError() {
  const [marked, setMarked] = useState<Control>();
  // Also check after every render: the parent may change the value without an event of this control.
  const problem = useSyncExternalStore(noEvents, () => marked && problemOf(marked));
  if (marked && !problem) setMarked(undefined);

  function onInvalid(event: SyntheticEvent): void {
    event.preventDefault();
    const control = event.currentTarget as Control;
    setMarked(control);
    // Wait until the form's other invalid fields are marked, too.
    requestAnimationFrame(() => focusFirstInvalid(control.form ?? document));
  }

  return { problem, onInvalid };
}
