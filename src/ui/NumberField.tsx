import { useState, type ComponentProps } from 'react';
import { Field, type FieldTexts } from './Field';

interface NumberFieldProps extends FieldTexts, Omit<ComponentProps<'input'>, 'value' | 'onChange' | 'type'> {
  value: number | undefined;
  /** Hears of each keystroke: none for an empty or unreadable text. */
  onChange: (value: number | undefined) => void;
  decimals?: number;
}

/** Reads "12,50", "12.5" and "1.234,50"; none for what is no number. */
export function readNumber(text: string): number | undefined {
  const compact = text.replace(/[\s€]/g, '');
  const plain = compact.includes(',') ? compact.replaceAll('.', '').replace(',', '.') : compact;
  return /^-?(\d+\.?\d*|\.\d+)$/.test(plain) ? Number(plain) : undefined;
}

/** A number that may be typed as the person writes it. The text is tidied up when he leaves the field. */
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
            setTyping(target.value);
            const read = readNumber(target.value);
            onChange(read === undefined ? undefined : Number(read.toFixed(decimals)));
          }}
          onBlur={(event) => {
            setTyping(undefined);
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
