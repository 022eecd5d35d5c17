interface QuantityStepperProps {
  /** What is counted, as the buttons' names say it: "persone". */
  of: string;
  value: number;
  onStep: (step: 1 | -1) => void;
  min?: number;
  max: number;
}

/** A number with a button on either side. */
export function QuantityStepper({ of, value, onStep, min = 0, max }: QuantityStepperProps) {
  return (
    <div className="stepper">
      <button
        type="button"
        className="stepper__button"
        aria-label={`Diminuisci ${of}`}
        disabled={value <= min}
        onClick={() => onStep(-1)}
      >
        −
      </button>
      <output className="stepper__value num">{value}</output>
      <button
        type="button"
        className="stepper__button"
        aria-label={`Aumenta ${of}`}
        disabled={value >= max}
        onClick={() => onStep(1)}
      >
        +
      </button>
    </div>
  );
}
