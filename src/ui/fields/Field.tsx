import { useId, type ComponentProps, type ReactNode, type SyntheticEvent } from 'react';
import { latinDigits } from '../../core/text/values';
import { useConstraintError } from './useConstraintError';

export interface FieldTexts {
  label: ReactNode;
  hint?: ReactNode;
  error?: ReactNode;
}

interface ControlAttributes {
  id: string;
  'aria-describedby': string | undefined;
  'aria-invalid': boolean | undefined;
  onInvalid: (event: SyntheticEvent) => void;
}

interface FieldProps extends FieldTexts {
  /** Renders the control with the attributes that connect it to its texts. */
  children: (attributes: ControlAttributes) => ReactNode;
}

/** A control with its label, and a hint or an error. */
export function Field({ label, hint, error: given, children }: FieldProps) {
  const { problem, onInvalid } = useConstraintError();
  const error = given || problem;
  const id = useId();
  const noteId = `${id}-note`;
  const note = error || hint;
  return (
    <div className="field">
      <label className="field__label" htmlFor={id}>
        {label}
      </label>
      {children({
        id,
        'aria-describedby': note ? noteId : undefined,
        'aria-invalid': error ? true : undefined,
        onInvalid,
      })}
      {note && (
        <p id={noteId} className={error ? 'field__error' : 'field__hint'}>
          {note}
        </p>
      )}
    </div>
  );
}

type TextFieldProps = FieldTexts &
  Omit<ComponentProps<'input'>, 'onChange'> & { onChange: (text: string) => void };

/** Stricter than browsers, which accept "anna@posta" as an e-mail address. */
const EMAIL_ADDRESS = String.raw`[^\s@]+@[^\s@]+\.[^\s@]+`;

export function TextField({ label, hint, error, onChange, ...input }: TextFieldProps) {
  /** Browsers read the "27" in "31/12/27" as the year 27. */
  function completeYear({ currentTarget: { type, value } }: SyntheticEvent<HTMLInputElement>): void {
    if (type.startsWith('date') && value.startsWith('00')) onChange(`20${value.slice(2)}`);
  }

  return (
    <Field label={label} hint={hint} error={error}>
      {(attributes) => (
        <input
          className="input"
          pattern={input.type === 'email' ? EMAIL_ADDRESS : undefined}
          {...input}
          {...attributes}
          onChange={({ target }) => {
            const { value, selectionEnd } = target;
            const hasNumberPad = /tel|numeric|decimal/.test(target.type + target.inputMode);
            const text = hasNumberPad ? latinDigits(value) : value;
            if (text !== value) {
              // If React inserted the new text, the cursor would jump to its end.
              target.value = text;
              target.selectionEnd = selectionEnd;
            }
            onChange(text);
          }}
          onKeyDown={(event) => {
            if (event.key === 'Enter') completeYear(event);
            input.onKeyDown?.(event);
          }}
          onBlur={(event) => {
            completeYear(event);
            input.onBlur?.(event);
          }}
        />
      )}
    </Field>
  );
}

type TextAreaFieldProps = FieldTexts &
  Omit<ComponentProps<'textarea'>, 'onChange'> & { onChange: (text: string) => void };

export function TextAreaField({ label, hint, error, onChange, ...area }: TextAreaFieldProps) {
  return (
    <Field label={label} hint={hint} error={error}>
      {(attributes) => (
        <textarea
          className="input"
          {...area}
          {...attributes}
          onChange={(event) => onChange(event.target.value)}
        />
      )}
    </Field>
  );
}

type SelectFieldProps<Value> = FieldTexts &
  Omit<ComponentProps<'select'>, 'value' | 'onChange'> & {
    value: Value;
    /** The options may only have values of the type `Value`. */
    onChange: (value: Value extends string ? Value : string) => void;
  };

export function DropdownField<Value extends string | number>(props: SelectFieldProps<Value>) {
  const { label, hint, error, onChange, children, ...select } = props;
  return (
    <Field label={label} hint={hint} error={error}>
      {(attributes) => (
        <select
          className="input"
          {...select}
          {...attributes}
          onChange={(event) => onChange(event.target.value as Parameters<typeof onChange>[0])}
        >
          {children}
        </select>
      )}
    </Field>
  );
}

interface CheckFieldProps extends FieldTexts, Omit<ComponentProps<'input'>, 'onChange' | 'type'> {
  onChange: (checked: boolean) => void;
}

export function CheckField({ label, hint, error: given, onChange, ...input }: CheckFieldProps) {
  const { problem, onInvalid } = useConstraintError();
  const error = given || problem;
  const noteId = useId();
  const note = error || hint;
  return (
    <>
      <label className="check">
        <input
          type="checkbox"
          aria-describedby={note ? noteId : undefined}
          aria-invalid={error ? true : undefined}
          onInvalid={onInvalid}
          {...input}
          onChange={(event) => onChange(event.target.checked)}
        />
        <span>{label}</span>
      </label>
      {note && (
        <p id={noteId} className={error ? 'field__error' : 'field__hint'}>
          {note}
        </p>
      )}
    </>
  );
}

/** A checkbox that looks like a switch. */
export const SwitchField = (props: CheckFieldProps) => (
  <CheckField {...props} role="switch" aria-checked={props.checked} />
);
