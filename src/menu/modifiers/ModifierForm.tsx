import { useState, type ReactNode } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { Form } from '../../ui/fields/Form';
import { focusFirstField } from '../../ui/focusFirstField';

interface ModifierFormProps {
  /** What the form is about, for those who don't see where it stands. */
  label: string;
  /** What keeps it from being saved. It is told once something was named, or at the first press. */
  problem: string | null;
  isNamed: boolean;
  submitLabel: string;
  busy: boolean;
  onSubmit: () => void;
  onCancel: () => void;
  children: ReactNode;
}

/** The form of a group of options, or of one of them, in the place where it will stand. */
export function ModifierForm(props: ModifierFormProps) {
  const { label, problem, isNamed, submitLabel, busy, onSubmit, onCancel, children } = props;
  const [isSent, setSent] = useState(false);

  function submit(): void {
    setSent(true);
    if (problem === null && !busy) onSubmit();
  }

  return (
    <Form ref={focusFirstField} className="modifier-form" aria-label={label} onSubmit={submit}>
      {children}
      {problem && (isNamed || isSent) && <FieldError>{problem}</FieldError>}
      <div className="modifier-form__foot">
        <button type="button" className="button button--line" onClick={onCancel}>
          Annulla
        </button>
        <button type="submit" className="button button--main" disabled={busy}>
          {busy ? 'Salvataggio…' : submitLabel}
        </button>
      </div>
    </Form>
  );
}
