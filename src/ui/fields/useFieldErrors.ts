import { useDeferredValue, useEffect, useState } from 'react';
import { scrollAndFocus } from '../scrollAndFocus';
import { controlInUse } from '../writing/controlInUse';
import { isRepeatedClick } from '../writing/doubleClickGuard';

type Errors<Name extends string> = Partial<Record<Name, string>>;

interface Attempt<Name extends string> {
  /** The form or dialog that was submitted. */
  scope: ParentNode;
  /** The errors that the server found. */
  refused: Errors<Name>;
}

/**
 * Returns the errors of a form's fields. Each render passes the current `problems`, with a message for each invalid
 * field. They only show after the first `check()`, and each one disappears once it is corrected.
 *
 *     const { errors, check } = useFieldErrors({ name: !name.trim() && 'Scrivi il nome.' });
 *     <Dialog onSubmit={() => check() && saving.run()}> <TextField error={errors.name} … />
 */
export function useFieldErrors<Name extends string>(problems: Partial<Record<Name, string | false | null>>) {
  const [attempt, setAttempt] = useState<Attempt<Name>>();
  const found = Object.entries(problems).filter(([, problem]) => problem);
  const errors: Errors<Name> = attempt ? { ...attempt.refused, ...Object.fromEntries(found) } : {};

  // Deferred, because a collapsed panel only renders its fields a moment later, in the same pass as this.
  const drawn = useDeferredValue(attempt);
  useEffect(() => {
    if (drawn) focusFirstInvalid(drawn.scope);
  }, [drawn]);

  return {
    errors,
    /** Returns true if the form can be sent. Otherwise, marks the invalid fields and focuses the first one. */
    check(): boolean {
      // The first click may already have sent and emptied the form.
      if (isRepeatedClick()) return false;
      setAttempt(found.length > 0 ? { scope: currentForm(), refused: {} } : undefined);
      return found.length === 0 && isFormReadable();
    },
    /** Marks fields that the server refused, until the next check. */
    refuse: (refused: Errors<Name>) => setAttempt({ scope: currentForm(), refused }),
    reset: () => setAttempt(undefined),
  };
}

/**
 * Returns true if every typed number, date and time in the current form is readable. Otherwise, the first unreadable
 * one is marked and focused. Saves check this themselves, because not all of them use a `<form>` that the browser
 * validates.
 */
export function isFormReadable(): boolean {
  const controls = [...currentForm().querySelectorAll('input')];
  return controls.every(
    (control) => !(control.validity.customError || control.validity.badInput) || control.checkValidity(),
  );
}

const currentForm = () => controlInUse()?.closest('form, [role="dialog"]') ?? document;

export function focusFirstInvalid(scope: ParentNode): void {
  const marked = [...scope.querySelectorAll<HTMLElement>('[aria-invalid="true"], [data-invalid="true"]')];
  const first = marked.find((element) => !element.closest('[inert]'));
  if (!first) return;
  const folds = [...document.querySelectorAll('details')].filter((fold) => fold.contains(first));
  const isOpened = folds.some((fold) => !fold.open);
  for (const fold of folds) fold.open = true;
  // Focus the first control of a marked group. Groups that aren't radio groups are marked by `data-invalid`.
  const control = first.querySelector<HTMLElement>(':is(input, select, textarea, button):enabled') ?? first;
  scrollAndFocus(control, 'center');
  // A panel that was just expanded grows while the page scrolls, and moves the field.
  if (isOpened) setTimeout(() => control.scrollIntoView({ block: 'center' }), 400);
}
