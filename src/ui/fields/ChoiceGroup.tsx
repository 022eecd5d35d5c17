import { useId, type ReactNode } from 'react';
import '../../styles/ui/choices.css';

interface Choice<Value extends string> {
  value: Value;
  label: ReactNode;
  /** Explains the option. */
  detail?: ReactNode;
  disabled?: boolean;
}

interface ChoiceGroupProps<Value extends string> {
  /** The question. */
  label: ReactNode;
  /** Names the group for screen readers, if the question alone isn't clear. */
  name?: string;
  options: readonly Choice<Value>[];
  /** Null while nothing is chosen. */
  value: Value | null;
  onChange: (value: Value) => void;
  disabled?: boolean;
  error?: string;
}

/** A choice between a few options, which are all visible. */
export function ChoiceGroup<Value extends string>(props: ChoiceGroupProps<Value>) {
  const { label, name, options, value, onChange, disabled, error } = props;
  const group = useId();
  return (
    <fieldset
      className="choices"
      role="radiogroup"
      aria-label={name}
      aria-invalid={error ? true : undefined}
      aria-describedby={error ? group : undefined}
      disabled={disabled}
    >
      <legend className="choices__question">{label}</legend>
      {options.map((option) => (
        <label key={option.value} className="choice">
          <input
            type="radio"
            name={group}
            checked={option.value === value}
            disabled={option.disabled}
            onChange={() => onChange(option.value)}
          />
          <span className="choice__label">{option.label}</span>
          {option.detail && <span className="choice__detail">{option.detail}</span>}
        </label>
      ))}
      {error && (
        <p id={group} className="field__error">
          {error}
        </p>
      )}
    </fieldset>
  );
}
