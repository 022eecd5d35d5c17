import type { ReactNode } from 'react';

/** A few figures that are read at a glance, by their names. */
export const PhoneFigures = ({ figures }: { figures: Record<string, ReactNode> }) => (
  <dl className="key-figures">
    {Object.entries(figures).map(([label, value]) => (
      <div key={label}>
        <dt>{label}</dt>
        <dd>{value}</dd>
      </div>
    ))}
  </dl>
);
