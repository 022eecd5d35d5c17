import { useId, useState } from 'react';
import { Field } from './Field';
import { readColor } from './readColor';
import '../../styles/ui/color-field.css';

interface ColorFieldProps {
  label: string;
  /** The empty text for none. */
  value: string;
  /** Called with colours that `readColor` can read, and for an emptied field. */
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
  /** False where the colour must cover what lies under it. */
  translucent?: boolean;
  /** Colours for the picker to offer first. */
  suggestions?: readonly string[];
}

const HEX = /^#[0-9a-f]{6}$/i;

const NO_COLOR = 'Scrivi un colore, ad esempio #1a73e8.';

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
    translucent,
  } = props;
  const listId = useId();
  const [typing, setTyping] = useState<string>();
  const [hasLeft, setLeft] = useState(false);
  const problem = typing !== undefined && readColor(typing, translucent) === undefined ? NO_COLOR : '';
  return (
    <Field label={label} hint={hint} error={hasLeft && problem}>
      {(attributes) => (
        <div className="color-field">
          <input
            type="color"
            className="color-field__sample"
            style={{ backgroundColor: CSS.supports('color', value) ? value : standBy }}
            aria-label={`${label}: scegli`}
            disabled={disabled}
            value={HEX.test(value) ? value : standBy}
            list={suggestions && listId}
            onChange={({ target }) => {
              setTyping(undefined);
              onPick(target.value);
            }}
          />
          {suggestions && (
            <datalist id={listId}>
              {suggestions.map((color) => (
                <option key={color}>{color}</option>
              ))}
            </datalist>
          )}
          <input
            {...attributes}
            className="input"
            placeholder={placeholder}
            spellCheck={false}
            disabled={disabled}
            ref={(control) => control?.setCustomValidity(problem)}
            value={typing ?? value}
            onChange={({ target }) => {
              const color = readColor(target.value, translucent);
              setTyping(target.value);
              setLeft(false);
              if (color !== undefined) onChange(color);
            }}
            onBlur={() => (problem ? setLeft(true) : setTyping(undefined))}
          />
          {clearable && value && (
            <button
              type="button"
              className="button button--quiet"
              disabled={disabled}
              onClick={() => {
                setTyping(undefined);
                onChange('');
              }}
            >
              Reset
            </button>
          )}
        </div>
      )}
    </Field>
  );
}
