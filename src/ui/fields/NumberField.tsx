import { useState, type ComponentProps } from 'react';
import { latinDigits, pluralize } from '../../core/text/values';
import { Field, type FieldTexts } from './Field';

/**
 * Reads "12,50", "12.5", "1.234,50 €" and "1.234". Returns undefined for other texts, and for too many decimals. All
 * typed numbers go through this function, because browsers' own number fields drop the comma in other languages.
 */
export function readNumber(text: string, decimals = 2): number | undefined {
  const compact = latinDigits(text).replace(/[\s€%]/g, '');
  // A point before three digits separates thousands: "2.000" is two thousand. But "0.125" is an eighth.
  const grouped = /^-?[1-9]\d{0,2}(\.\d{3})+(,\d*)?$/;
  const plain = (grouped.test(compact) ? compact.replaceAll('.', '') : compact).replace(',', '.');
  if (!/^[-+]?(\d+\.?\d*|\.\d+)$/.test(plain)) return undefined;
  return Number(Number(plain).toFixed(decimals)) === Number(plain) ? Number(plain) : undefined;
}

type Limit = number | string;

function problemOf(text: string, decimals: number, min: Limit = -Infinity, max: Limit = Infinity): string {
  const value = readNumber(text, decimals);
  if (text.trim() === '') return '';
  if (value === undefined) {
    if (readNumber(text, 9) === undefined) return 'Scrivi un numero.';
    return decimals > 0
      ? `Al massimo ${pluralize(decimals, 'cifra', 'cifre')} dopo la virgola.`
      : 'Scrivi un numero intero.';
  }
  if (value < Number(min)) return `Il minimo è ${String(min).replace('.', ',')}.`;
  return value > Number(max) ? `Il massimo è ${String(max).replace('.', ',')}.` : '';
}

/** Formats amounts with two decimals, and quantities with as many as they need: "12,50" and "0,0012". */
const tidyNumber = (value: number, decimals: number) =>
  (decimals > 2 ? String(Number(value.toFixed(decimals))) : value.toFixed(decimals)).replace('.', ',');

interface NumberInputProps extends Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'type' | 'step'> {
  value: number | undefined;
  /** Called on every keystroke, with undefined if the field is empty. Not called while the text is unreadable. */
  onChange: (value: number | undefined) => void;
  decimals?: number;
  /** How much the arrow keys add or subtract. */
  step?: number;
  /** The unit that may follow the number. For kilos, "25 kg" is valid, and "25 g" isn't. */
  unit?: string;
  /** True if a number is required, for instance for a price. An empty field then counts as unreadable. */
  neverEmpty?: boolean;
  /** Called when the field is left, with the error in its text. */
  onLeave?: (problem: string) => void;
}

/** The control without a label, for a table cell or a line of text. */
export function NumberInput(props: NumberInputProps) {
  const { value, onChange, onLeave, decimals = 0, step, unit, neverEmpty = false, ...input } = props;
  const [typing, setTyping] = useState<string>();
  const tidy = value === undefined || Number.isNaN(value) ? '' : tidyNumber(value, decimals);
  const { min, max } = input;
  // Scales and keypads write one and a quarter kilos as "1.250". Only small units are counted in thousands.
  const isLarge = decimals > 2 && !['g', 'ml', 'pz'].includes(unit ?? '');
  const numberIn = (text: string) => {
    const number = withoutUnit(text, unit);
    return isLarge ? number.replace(/^([^.,]*)\.([^.,]*)$/, '$1,$2') : number;
  };
  const read = (text: string) => readNumber(numberIn(text), decimals);
  const findProblem = (text: string) =>
    neverEmpty && text.trim() === '' ? 'Scrivi un numero.' : problemOf(numberIn(text), decimals, min, max);
  const check = (control: HTMLInputElement | null) => control?.setCustomValidity(findProblem(control.value));

  return (
    <input
      ref={check}
      className="input num"
      inputMode={decimals > 0 ? 'decimal' : 'numeric'}
      autoComplete="off"
      {...input}
      value={typing ?? tidy}
      onChange={({ target }) => {
        const number = read(target.value);
        check(target);
        setTyping(target.value);
        if (number !== undefined || (!neverEmpty && target.value.trim() === '')) onChange(number);
      }}
      onKeyDown={(event) => {
        input.onKeyDown?.(event);
        const direction = { ArrowUp: 1, ArrowDown: -1 }[event.key];
        if (!step || !direction) return;
        event.preventDefault();
        const next = Number(((value ?? 0) + direction * step).toFixed(decimals));
        setTyping(undefined);
        onChange(Math.min(Number(max ?? Infinity), Math.max(Number(min ?? -Infinity), next)));
      }}
      onBlur={(event) => {
        const problem = findProblem(event.target.value);
        // Unreadable text stays in the field. Until it is corrected, the last readable number counts.
        if (!problem || read(event.target.value) !== undefined) setTyping(undefined);
        onLeave?.(problem);
        input.onBlur?.(event);
      }}
    />
  );
}

const withoutUnit = (text: string, unit: string | undefined) =>
  unit && text.trimEnd().toLowerCase().endsWith(unit.toLowerCase())
    ? text.trimEnd().slice(0, -unit.length)
    : text;

type NumberFieldProps = FieldTexts & NumberInputProps;

/**
 * A number field that accepts all usual notations, and formats the number when it is left. Unreadable text stays as it
 * is. Like a number outside the limits, it is marked, and prevents the form from being sent.
 */
export function NumberField({ label, hint, error, ...input }: NumberFieldProps) {
  const [problem, setProblem] = useState('');
  return (
    <Field label={label} hint={hint} error={error || problem}>
      {(attributes) => (
        <NumberInput
          {...input}
          {...attributes}
          onLeave={setProblem}
          onChange={(value) => {
            setProblem('');
            input.onChange(value);
          }}
        />
      )}
    </Field>
  );
}

export const EuroField = (props: Omit<NumberFieldProps, 'decimals'>) => (
  <NumberField {...props} decimals={2} />
);

/** Enough for the price of a gram. */
export const QUANTITY_DECIMALS = 6;

/** A quantity of goods, or the price of one unit. */
export const QuantityField = (props: Omit<NumberFieldProps, 'decimals'>) => (
  <NumberField {...props} decimals={QUANTITY_DECIMALS} />
);

interface NumberTextFieldProps extends Omit<NumberFieldProps, 'value' | 'onChange'> {
  value: string | number;
  onChange: (text: string) => void;
}

/** For forms that store numbers as text: "7.5", or an empty text. */
export const NumberTextField = ({ value, onChange, decimals, ...field }: NumberTextFieldProps) => (
  <NumberField
    {...field}
    decimals={decimals}
    value={readNumber(String(value), decimals)}
    onChange={(read) => onChange(read === undefined ? '' : String(read))}
  />
);
