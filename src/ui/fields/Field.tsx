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
  /** Draws the control with the attributes that tie it to its texts. */
  children: (attributes: ControlAttributes) => ReactNode;
}

/** A control with its label, its hint, and what is wrong with it. */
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

/** The browser lets "anna@posta" pass for a mail address. */
const EMAIL_ADDRESS = String.raw`[^\s@]+@[^\s@]+\.[^\s@]+`;

export function TextField({ label, hint, error, onChange, ...input }: TextFieldProps) {
  /** Browsers take the "27" of "31/12/27" for the year 27. */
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
              // Left to React, the new text would send the cursor to its end.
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
    /** Each option must be one of the values that the form may hold. */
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

/** Yes or no. */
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

/** On or off, drawn as a sliding switch. */
export const SwitchField = (props: CheckFieldProps) => (
  <CheckField {...props} role="switch" aria-checked={props.checked} />
);
