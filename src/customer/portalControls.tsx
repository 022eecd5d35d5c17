/*
 * Supplies the small choice controls of the customer portal: a chip that toggles, a row of
 * segments and a dropdown. They hold no state, so the caller passes the current value and must
 * update it in the callback.
 */
import { DropdownField } from '../ui/fields/Field';
import { Tabs } from '../ui/Tabs';
import { Options } from '../ui/fields/Options';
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

/**
 * Value and onChange pass through unchanged in the rest properties. Only the options are
 * converted, since Tabs identifies them by id instead of value.
 */
export const SegmentedControl = <Value extends string>({
  options,
  ariaLabel,
  ...choice
}: SegmentedControlProps<Value>) => (
  <Tabs
    {...choice}
    role="tablist"
    className="bk-segments"
    label={ariaLabel}
    options={options.map(({ value, label }) => ({ id: value, label }))}
  />
);

interface SelectFieldProps {
  label: string;
  value: string;
  onChange: (value: string) => void;
  options: readonly Option[];
  /** The first option, which selects nothing. It also clears a filter whose list couldn't be read. */
  emptyLabel: string;
}

/**
 * If the value is "x" but the options don't contain it, an extra entry keeps it selected.
 * Otherwise the dropdown would have no entry for a filter that is still active.
 */
export function SelectField({ options, emptyLabel, ...field }: SelectFieldProps) {
  return (
    <DropdownField {...field}>
      <option value="">{emptyLabel}</option>
      {field.value && !options.some(({ value }) => value === field.value) && (
        <option value={field.value}>Scelta attuale</option>
      )}
      <Options of={options} />
    </DropdownField>
  );
}
