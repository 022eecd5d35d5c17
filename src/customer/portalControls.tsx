import type { KeyboardEvent } from 'react';
import { SelectField as LabelledSelect } from '../ui/fields/Field';
import '../styles/customer/kit.css';

export interface Option<Value extends string = string> {
  value: Value;
  label: string;
}

interface ToggleChipProps {
  label: string;
  pressed: boolean;
  onToggle: () => void;
}

export const ToggleChip = ({ label, pressed, onToggle }: ToggleChipProps) => (
  <button type="button" className="chip" aria-pressed={pressed} onClick={onToggle}>
    {label}
  </button>
);

interface SegmentedControlProps<Value extends string> {
  options: readonly Option<Value>[];
  value: Value;
  onChange: (value: Value) => void;
  ariaLabel: string;
}

const ARROW_STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

export function SegmentedControl<Value extends string>(props: SegmentedControlProps<Value>) {
  const { options, value, onChange, ariaLabel } = props;

  function followArrow({ key, currentTarget }: KeyboardEvent, index: number): void {
    const step = ARROW_STEPS[key];
    if (!step) return;
    const next = (index + step + options.length) % options.length;
    const tab = currentTarget.parentElement?.querySelectorAll('button')[next];
    tab?.focus();
    tab?.click();
  }

  return (
    <div className="bk-segments" role="tablist" aria-label={ariaLabel}>
      {options.map((option, index) => (
        <button
          key={option.value}
          type="button"
          role="tab"
          aria-selected={option.value === value}
          onClick={() => onChange(option.value)}
          onKeyDown={(event) => followArrow(event, index)}
        >
          {option.label}
        </button>
      ))}
    </div>
  );
}

interface SelectFieldProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
  options: readonly Option[];
  /** The first choice, which chooses nothing. */
  emptyLabel: string;
}

export function SelectField({ options, emptyLabel, ...field }: SelectFieldProps) {
  return (
    <LabelledSelect {...field}>
      <option value="">{emptyLabel}</option>
      {options.map(({ value, label }) => (
        <option key={value} value={value}>
          {label}
        </option>
      ))}
    </LabelledSelect>
  );
}
