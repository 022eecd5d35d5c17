import type { ReactNode } from 'react';

/** Shows a few figures with their labels, to be read at a glance. */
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
