import { useState } from 'react';
import { hapticFeedback, hapticTap } from '../core/native/haptics';
import { NumberInput } from '../ui/fields/NumberField';
import { selectOnFocus } from '../ui/fields/selectOnFocus';
import { useHoldToRepeat } from '../ui/writing/useHoldToRepeat';

interface MobileStepperProps {
  value: number;
  onChange: (value: number) => void;
  label: string;
  min?: number;
  max?: number;
  step?: number;
  decimals?: number;
  unit?: string;
  disabled?: boolean;
  /** Also lets users type the number, for values that are many steps away. Check `isFormReadable` before sending it. */
  typed?: boolean;
  /** The problem with the value. Only shown if the number can be typed. */
  error?: string;
}

/** A number that is set with the thumb. Holding a button repeats its step. */
export function MobileStepper(props: MobileStepperProps) {
  const { value, onChange, label, min = 0, max = Number.MAX_SAFE_INTEGER, step = 1, decimals = 0 } = props;
  const { unit, disabled = false, typed = false, error } = props;
  const [steps, setSteps] = useState(0);
  const [unread, setUnread] = useState('');
  const problem = unread || error;

  function move(by: number, isHeld: boolean): boolean {
    setSteps(steps + 1);
    setUnread('');
    const next = Math.min(max, Math.max(min, Number((value + by).toFixed(decimals))));
    if (next === value) {
      hapticFeedback('warning');
      return false;
    }
    if (!isHeld) hapticTap();
    onChange(next);
    return true;
  }
  const less = useHoldToRepeat((isHeld) => move(-step, isHeld));
  const more = useHoldToRepeat((isHeld) => move(step, isHeld));

  const stepper = (
    <div className="stepper stepper--large" role="group" aria-label={label}>
      <button
        type="button"
        className="stepper__button"
        aria-label={`Togli ${String(step).replace('.', ',')}`}
        disabled={disabled || value <= min}
        {...less}
      >
        −
      </button>
      {typed ? (
        <NumberInput
          // A step replaces what was typed.
          key={steps}
          className="input m-stepper__typed num"
          aria-label={label}
          aria-invalid={problem ? true : undefined}
          // Some phones have no minus sign on their number pad.
          inputMode={min < 0 ? 'text' : 'decimal'}
          disabled={disabled}
          decimals={decimals}
          unit={unit}
          min={min}
          max={max}
          neverEmpty
          value={value}
          onFocus={selectOnFocus}
          onLeave={setUnread}
          onChange={(next = value) => {
            // If the error only disappeared on leaving the field, the button below would move away from the finger.
            setUnread('');
            onChange(next);
          }}
        />
      ) : (
        <output className="stepper__value num">
          {value.toFixed(decimals).replace('.', ',')}
          {unit && ` ${unit}`}
        </output>
      )}
      <button
        type="button"
        className="stepper__button"
        aria-label={`Aggiungi ${String(step).replace('.', ',')}`}
        disabled={disabled || value >= max}
        {...more}
      >
        +
      </button>
      {typed && unit && <span className="soft m-stepper__unit">{unit}</span>}
    </div>
  );
  return typed ? (
    <div className="field">
      {stepper}
      {problem && <p className="field__error">{problem}</p>}
    </div>
  ) : (
    stepper
  );
}
