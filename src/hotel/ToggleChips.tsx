import { FieldGroup } from './FieldGroup';

interface ToggleChipsProps<Code extends string> {
  label: string;
  /** In the order in which they are shown. */
  labels: Record<Code, string>;
  value: Code;
  onChange: (code: Code) => void;
}

/** One of a few modes, in one row. */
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
