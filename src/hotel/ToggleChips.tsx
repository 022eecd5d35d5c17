import { FieldGroup } from './FieldGroup';

interface ToggleChipsProps<Code extends string> {
  label: string;
  /** The label of each code, in display order. */
  labels: Record<Code, string>;
  value: Code;
  onChange: (code: Code) => void;
}

/** Lets the user choose one of a few options, shown as a row of buttons. */
export function ToggleChips<Code extends string>({ label, labels, value, onChange }: ToggleChipsProps<Code>) {
  return (
    <FieldGroup label={label}>
      <div className="cluster">
        {(Object.keys(labels) as Code[]).map((code) => (
          <button
            key={code}
            type="button"
            className="chip"
            aria-pressed={code === value}
            onClick={() => code !== value && onChange(code)}
          >
            {labels[code]}
          </button>
        ))}
      </div>
    </FieldGroup>
  );
}
