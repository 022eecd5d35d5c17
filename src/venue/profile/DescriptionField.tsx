/*
 * Shows a text area with a button that sends its current text to the AI and puts the answer in its
 * place. The text belongs to the parent: typing and the AI's answer both go out through the same
 * change callback, so the parent can't tell them apart by that alone. The busy state and the error
 * come from the action and stay inside the field.
 */
import { useId } from 'react';
import { FieldError } from '../../ui/fields/FieldError';
import { useAction } from '../../ui/writing/useAction';
import { requestAiDescription } from './profileApi';
import '../../styles/venue/venue-profile.css';

interface DescriptionFieldProps {
  label?: string;
  placeholder?: string;
  value: string;
  onChange: (text: string) => void;
  /**
   * Called only after an AI rewrite, never for typing, and after the change callback has already
   * passed on the new text.
   */
  onRewritten?: () => void;
  rows: number;
  hint?: string;
  /** The button's label while the AI is writing. */
  waiting: string;
  failed: string;
  describe?: (error: unknown, fallback: string) => string;
}

/** The venue's description. The AI's text goes into the field, and is only saved with the form. */
export function DescriptionField(props: DescriptionFieldProps) {
  const { label = 'Descrizione', placeholder, value, onChange, onRewritten, rows, hint } = props;
  const { waiting, failed, describe } = props;
  // One id ties the label to the text area, and with a suffix also the hint, so several of these
  // fields can share a page.
  const id = useId();
  const rewrite = useAction(requestAiDescription, {
    failed,
    describe,
    ifUnconfirmed: false,
    inPlace: true,
    onDone(description) {
      onChange(description);
      onRewritten?.();
    },
  });

  return (
    <div className="field">
      <div className="venue-description__head">
        <label className="field__label" htmlFor={id}>
          {label}
        </label>
        <button
          type="button"
          className="button button--quiet"
          disabled={rewrite.busy}
          onClick={() => void rewrite.run(value)}
        >
          {rewrite.busy ? waiting : '✨ Rielabora con AI'}
        </button>
      </div>
      <textarea
        id={id}
        className="input"
        rows={rows}
        placeholder={placeholder}
        aria-describedby={hint && `${id}-hint`}
        // Anything typed now would be replaced by the AI's text.
        readOnly={rewrite.busy}
        value={value}
        onChange={({ target }) => onChange(target.value)}
      />
      <FieldError>{rewrite.error}</FieldError>
      {hint && (
        <p id={`${id}-hint`} className="field__hint">
          {hint}
        </p>
      )}
    </div>
  );
}
