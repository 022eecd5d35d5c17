import { eurosToCents } from '../core/text/money';
import { EuroField } from '../ui/fields/NumberField';
import type { FieldTexts } from '../ui/fields/Field';

interface CentsFieldProps extends FieldTexts {
  cents: number;
  onChange: (cents: number) => void;
  disabled?: boolean;
}

/** A field for an amount in cents. Shows zero as an empty field. */
export const CentsField = ({ cents, onChange, ...field }: CentsFieldProps) => (
  <EuroField
    {...field}
    placeholder="0,00"
    min={0}
    value={cents ? cents / 100 : undefined}
    onChange={(euros = 0) => onChange(eurosToCents(euros))}
  />
);
