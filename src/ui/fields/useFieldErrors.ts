import { useDeferredValue, useEffect, useState } from 'react';
import { scrollAndFocus } from '../scrollAndFocus';
import { controlInUse } from '../writing/controlInUse';
import { isRepeatedClick } from '../writing/doubleClickGuard';

type Errors<Name extends string> = Partial<Record<Name, string>>;

interface Attempt<Name extends string> {
  /** The form or dialog from which it was made. */
  scope: ParentNode;
  /** What the server found wrong. */
  refused: Errors<Name>;
}

/**
 * What is wrong with a form's fields. `problems` is worked out on every render, a sentence for each bad
 * field. They show from the first `check()` on, and each goes as soon as it is put right.
 *
 *     const { errors, check } = useFieldErrors({ name: !name.trim() && 'Scrivi il nome.' });
 *     <Dialog onSubmit={() => check() && saving.run()}> <TextField error={errors.name} … />
 */
export function useFieldErrors<Name extends string>(problems: Partial<Record<Name, string | false | null>>) {
  const [attempt, setAttempt] = useState<Attempt<Name>>();
  const found = Object.entries(problems).filter(([, problem]) => problem);
  const errors: Errors<Name> = attempt ? { ...attempt.refused, ...Object.fromEntries(found) } : {};

  // A folded panel draws its fields a moment later, in the same pass as this.
  const drawn = useDeferredValue(attempt);
  useEffect(() => {
    if (drawn) focusFirstInvalid(drawn.scope);
  }, [drawn]);

  return {
    errors,
    /** Whether the form can be sent. If not, its bad fields are marked and the first takes the focus. */
    check(): boolean {
      // The first click may have sent and emptied the form already.
      if (isRepeatedClick()) return false;
      setAttempt(found.length > 0 ? { scope: currentForm(), refused: {} } : undefined);
      return found.length === 0 && isFormReadable();
    },
    /** Marks a field that the server refused, until the next check. */
    refuse: (refused: Errors<Name>) => setAttempt({ scope: currentForm(), refused }),
    reset: () => setAttempt(undefined),
  };
}

/**
 * Whether every typed number, date and time in the form at hand can be read; if not, the first that can't is marked
 * and takes the focus. Saves ask this by themselves, because not every save stands in a `<form>` that the browser
 * checks.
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
  // A marked group, which says so by `data-invalid` unless it is a radio group, hands the focus to its first control.
  const control = first.querySelector<HTMLElement>(':is(input, select, textarea, button):enabled') ?? first;
  scrollAndFocus(control, 'center');
  // A panel that has just been opened grows while the page scrolls, and the field moves on.
  if (isOpened) setTimeout(() => control.scrollIntoView({ block: 'center' }), 400);
}
