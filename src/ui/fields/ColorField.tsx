import { useId, useState } from 'react';
import { Field } from './Field';
import { readColor, type Transparency } from './readColor';
import '../../styles/ui/color-field.css';

interface ColorFieldProps {
  label: string;
  /** Empty if there is no colour. */
  value: string;
  /** Called with every colour that `readColor` accepts, and with an empty text if the field is emptied. */
  onChange: (color: string) => void;
  placeholder?: string;
  /** The colour with which the picker starts if there is none. */
  standBy: string;
  disabled?: boolean;
  hint?: string;
  /** True if a button removes the colour. */
  clearable?: boolean;
  /** Called instead of `onChange` with a colour from the picker, if that is stored in another format. */
  onPick?: (hex: string) => void;
  /** "any" by default. */
  transparency?: Transparency;
  /** The colours that the picker offers first. */
  suggestions?: readonly string[];
}

const HEX = /^#[0-9a-f]{6}$/i;

const NO_COLOR = 'Scrivi un colore, ad esempio #1a73e8.';

/** An optional colour, which can be picked or typed. */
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
    transparency,
  } = props;
  const listId = useId();
  const [typing, setTyping] = useState<string>();
  const [hasLeft, setLeft] = useState(false);
  const problem = typing !== undefined && readColor(typing, transparency) === undefined ? NO_COLOR : '';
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
              const color = readColor(target.value, transparency);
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
