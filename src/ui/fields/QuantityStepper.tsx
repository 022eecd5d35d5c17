interface QuantityStepperProps {
  value: number;
  onChange: (value: number) => void;
  /** What the two buttons do, for those who don't see them. */
  less: string;
  more: string;
  min?: number;
  max?: number;
  /** Before the number: "×". */
  sign?: string;
}

/** A number with a button on either side. */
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
