import { useState, type ReactNode } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { Form } from '../../ui/fields/Form';
import { focusFirstField } from '../../ui/focusFirstField';

interface ModifierFormProps {
  /** The form's accessible name. */
  label: string;
  /** Why the form can't be saved. Shown once it has a name, or after the first attempt to save. */
  problem: string | null;
  isNamed: boolean;
  submitLabel: string;
  busy: boolean;
  onSubmit: () => void;
  onCancel: () => void;
  children: ReactNode;
}

/** The form for a group of options or for a single one. */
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
