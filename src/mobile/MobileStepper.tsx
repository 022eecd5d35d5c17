import { hapticFeedback, hapticTap } from '../core/native/haptics';
import { useHoldToRepeat } from '../ui/useHoldToRepeat';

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
}

/** A number that is set with the thumb. Held, its buttons run. */
export function MobileStepper(props: MobileStepperProps) {
  const { value, onChange, label, min = 0, max = Number.MAX_SAFE_INTEGER, step = 1, decimals = 0 } = props;
  const { unit, disabled = false } = props;

  function move(by: number, isHeld: boolean): boolean {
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

  return (
    <div className="stepper stepper--large" role="group" aria-label={label}>
      <button
        type="button"
        className="stepper__button"
        aria-label={`Togli ${step}`}
        disabled={disabled || value <= min}
        {...less}
      >
        −
      </button>
      <output className="stepper__value num">
        {value.toFixed(decimals)}
        {unit && ` ${unit}`}
      </output>
      <button
        type="button"
        className="stepper__button"
        aria-label={`Aggiungi ${step}`}
        disabled={disabled || value >= max}
        {...more}
      >
        +
      </button>
    </div>
  );
}
