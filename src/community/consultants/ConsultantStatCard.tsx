/*
 * Draws a title and its value as a term and description pair, coloured by an optional tone.
 */
import type { ReactNode } from 'react';

interface ConsultantStatCardProps {
  title: ReactNode;
  value: ReactNode;
  /**
   * The tone becomes a class suffix, so 'info' needs a style for consultant-stat--info.
   */
  tone?: 'violet' | 'success' | 'info';
}

/** One key figure. Belongs in a `<dl className="key-figures">`. */
export const ConsultantStatCard = ({ title, value, tone }: ConsultantStatCardProps) => (
  <div className={`consultant-stat${tone ? ` consultant-stat--${tone}` : ''}`}>
    <dt>{title}</dt>
    <dd>{value}</dd>
  </div>
);
