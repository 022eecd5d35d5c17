import type { ReactNode } from 'react';

interface ConsultantStatCardProps {
  title: string;
  value: ReactNode;
  subtitle?: string;
  tone?: 'violet' | 'success' | 'warning' | 'info';
}

/** One key figure. It stands in a `<dl className="key-figures">`. */
export const ConsultantStatCard = ({ title, value, subtitle, tone }: ConsultantStatCardProps) => (
  <div className={`consultant-stat${tone ? ` consultant-stat--${tone}` : ''}`}>
    <dt>{title}</dt>
    <dd>{value}</dd>
    {subtitle && <dd className="consultant-stat__detail">{subtitle}</dd>}
  </div>
);
