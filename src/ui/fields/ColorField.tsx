import { useId } from 'react';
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
  hint?: string;
  /** Whether a button takes the colour away. */
  clearable?: boolean;
  /** Takes what comes from the picker, where that is stored in another form than what is typed. */
  onPick?: (hex: string) => void;
  /** Colours for the picker to offer first. */
  suggestions?: readonly string[];
}

const HEX = /^#[0-9a-f]{6}$/i;

/** A colour to pick or to type, or none. */
export function ColorField(props: ColorFieldProps) {
  const {
    label,
    hint,
    value,
    onChange,
    onPick = onChange,
    placeholder,
    standBy,
    disabled,
    clearable = true,
    suggestions,
  } = props;
  const listId = useId();
  return (
    <Field label={label} hint={hint}>
      {(attributes) => (
        <div className="color-field">
          <span
            className="color-field__sample"
            style={{ backgroundColor: CSS.supports('color', value) ? value : standBy }}
          >
            <input
              type="color"
              aria-label={`${label}: scegli`}
              disabled={disabled}
              value={HEX.test(value) ? value : standBy}
              list={suggestions && listId}
              onChange={({ target }) => onPick(target.value)}
            />
            {suggestions && (
              <datalist id={listId}>
                {suggestions.map((color) => (
                  <option key={color}>{color}</option>
                ))}
              </datalist>
            )}
          </span>
          <input
            {...attributes}
            className="input"
            placeholder={placeholder}
            spellCheck={false}
            disabled={disabled}
            value={value}
            onChange={({ target }) => onChange(target.value)}
          />
          {clearable && value && (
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
