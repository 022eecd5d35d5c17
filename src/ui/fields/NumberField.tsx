import { useState, type ComponentProps } from 'react';
import { Field, type FieldTexts } from './Field';

interface NumberFieldProps extends FieldTexts, Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'type'> {
  value: number | undefined;
  /** Hears of each keystroke: none for an empty or unreadable text. */
  onChange: (value: number | undefined) => void;
  decimals?: number;
}

/** Reads "12,50", "12.5", "1.234,50" and "1.234"; none for what is no number. */
export function readNumber(text: string, decimals = 2): number | undefined {
  const compact = text.replace(/[\s€]/g, '');
  // A point before three digits groups them, unless three decimals are what is asked for.
  const grouped = decimals < 3 ? /^-?\d{1,3}(\.\d{3})+(,\d*)?$/ : /^-?\d{1,3}(\.\d{3})+,\d*$/;
  const plain = (grouped.test(compact) ? compact.replaceAll('.', '') : compact).replace(',', '.');
  return /^-?(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(Number(plain).toFixed(decimals)) : undefined;
}

/**
 * A number that may be typed as the person writes it. The text is tidied up when he leaves the field; one
 * that can't be read stays, and the form is not sent with it.
 */
export function NumberField(props: NumberFieldProps) {
  const { label, hint, error, value, onChange, decimals = 0, ...input } = props;
  const [typing, setTyping] = useState<string>();
  const tidy = value === undefined ? '' : value.toFixed(decimals).replace('.', ',');

  return (
    <Field label={label} hint={hint} error={error}>
      {(attributes) => (
        <input
          className="input num"
          inputMode={decimals > 0 ? 'decimal' : 'numeric'}
          autoComplete="off"
          {...input}
          {...attributes}
          value={typing ?? tidy}
          onChange={({ target }) => {
            const read = readNumber(target.value, decimals);
            const unreadable = read === undefined && target.value.trim() !== '';
            target.setCustomValidity(unreadable ? 'Scrivi un numero.' : '');
            setTyping(target.value);
            onChange(read);
          }}
          onBlur={(event) => {
            if (!event.target.validity.customError) setTyping(undefined);
            input.onBlur?.(event);
          }}
        />
      )}
    </Field>
  );
}

/** An amount in euros, with its cents. */
export const EuroField = (props: Omit<NumberFieldProps, 'decimals'>) => (
  <NumberField {...props} decimals={2} />
);
