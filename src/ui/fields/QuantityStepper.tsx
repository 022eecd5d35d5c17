/**
 * Shows a number between two buttons that report it one lower or one higher. It keeps no state, so
 * the number only changes once the parent passes a new `value`.
 */
interface QuantityStepperProps {
  value: number;
  onChange: (value: number) => void;
  /** Names the two buttons for screen readers. */
  less: string;
  more: string;
  /**
   * Limits only disable the buttons. With `min` 1, a `value` of 0 is still shown as 0, and only
   * "+" works.
   */
  min?: number;
  max?: number;
  /** Shown before the number, such as "×". */
  sign?: string;
}

export function QuantityStepper(props: QuantityStepperProps) {
  const { value, onChange, less, more, min = 0, max = Infinity, sign } = props;
  return (
    <div className="stepper">
      <button
        type="button"
        className="stepper__button"
        aria-label={less}
        disabled={value <= min}
        onClick={() => onChange(value - 1)}
      >
        −
      </button>
      <output className="stepper__value num">
        {sign}
        {value}
      </output>
      <button
        type="button"
        className="stepper__button"
        aria-label={more}
        disabled={value >= max}
        onClick={() => onChange(value + 1)}
      >
        +
      </button>
    </div>
  );
}
