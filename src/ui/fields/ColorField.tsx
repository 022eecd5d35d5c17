import { Field } from './Field';
import '../../styles/ui/color-field.css';

interface ColorFieldProps {
  label: string;
  /** Any colour that style sheets know, or the empty text for none. */
  value: string;
  onChange: (color: string) => void;
  placeholder?: string;
  /** What the picker starts from while there is no colour. */
  standBy: string;
  disabled?: boolean;
}

const HEX = /^#[0-9a-f]{6}$/i;

/** A colour to pick or to type, or none. */
export function ColorField({ label, value, onChange, placeholder, standBy, disabled }: ColorFieldProps) {
  return (
    <Field label={label}>
      {(attributes) => (
        <div className="color-field">
          <span className="color-field__sample" style={{ backgroundColor: value || standBy }}>
            <input
              type="color"
              aria-label={`${label}: scegli`}
              disabled={disabled}
              value={HEX.test(value) ? value : standBy}
              onChange={({ target }) => onChange(target.value)}
            />
          </span>
          <input
            {...attributes}
            className="input"
            placeholder={placeholder}
            disabled={disabled}
            value={value}
            onChange={({ target }) => onChange(target.value)}
          />
          {value && (
            <button
              type="button"
              className="button button--quiet"
              disabled={disabled}
              onClick={() => onChange('')}
            >
              Reset
            </button>
          )}
        </div>
      )}
    </Field>
  );
}
