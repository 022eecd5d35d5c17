import type { ReactNode } from 'react';

interface TabsProps<Id> {
  /** What is chosen here, for those who don't see it. */
  label: string;
  options: readonly { id: Id; label: ReactNode; count?: number }[];
  value: Id;
  onChange: (id: Id) => void;
}

/** One of a page's views or filters. */
export function Tabs<Id extends string | number>({ label, options, value, onChange }: TabsProps<Id>) {
  return (
    <div className="tabs" role="group" aria-label={label}>
      {options.map((option) => (
        <button
          key={option.id}
          type="button"
          aria-pressed={option.id === value}
          onClick={() => onChange(option.id)}
        >
          {option.label}
          {option.count !== undefined && <span className="num"> {option.count}</span>}
        </button>
      ))}
    </div>
  );
}
