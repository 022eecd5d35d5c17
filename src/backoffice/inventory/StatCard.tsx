import { useRef, type ReactNode } from 'react';
import { useThemeVars } from '../../ui/useThemeVars';

interface StatCardProps {
  label: string;
  value: ReactNode;
  detail?: string;
  /** The colour of the card's dot. */
  accent: string;
}

/** Shows a figure. Belongs in a `<dl className="key-figures">`. */
export function StatCard({ label, value, detail, accent }: StatCardProps) {
  const card = useRef<HTMLDivElement>(null);
  useThemeVars(card, { 'stat-accent': accent });
  return (
    <div ref={card} className="inventory-stat">
      <dt>{label}</dt>
      <dd>
        {value}
        {detail && <small>{detail}</small>}
      </dd>
    </div>
  );
}
