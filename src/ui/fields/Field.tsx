/*
 * Connects form controls with their label and with a note below, which is either a hint or an
 * error. `Field` creates the ids and passes them to a render function, and the text, textarea and
 * select variants spread them onto their control. `CheckField` repeats that logic with its own
 * markup, because its label encloses the box. The variants hand plain values to `onChange` instead
 * of events.
 */
import { useId, type ComponentProps, type ReactNode, type SyntheticEvent } from 'react';
import { TextInput, type TextInputProps } from './TextInput';
import { useConstraintError } from './useConstraintError';

export interface FieldTexts {
  label: ReactNode;
  hint?: ReactNode;
  error?: ReactNode;
}

/**
 * The render function must put all of these on the control itself: without the `id`, for instance,
 * the label would point to nothing.
 */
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
  // An empty or false `error` from the caller counts as none, so `ColorField` can pass `hasLeft &&
  // problem`. The problem found by the constraint hook then shows instead, and either one
  // displaces the hint.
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

/**
 * The attributes come last, so the generated `id` wins over one from the caller and keeps matching
 * the label.
 */
export const TextField = ({ label, hint, error, ...input }: FieldTexts & TextInputProps) => (
  <Field label={label} hint={hint} error={error}>
    {(attributes) => <TextInput {...input} {...attributes} />}
  </Field>
);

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

/**
 * A select reports its value as a string even if `Value` is a number: 3 comes back as "3", and the
 * caller has to convert it. For string types the cast isn't checked at run time, so an `option`
 * with another value would get through.
 */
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

/**
 * The caller's props come after the ARIA attributes here and can replace them, unlike in `Field`.
 * `SwitchField` uses the same spread to set its role. The note stays outside the label, so that it
 * doesn't become part of the checkbox's name.
 */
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
