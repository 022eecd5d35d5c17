/*
 * Shows an expiry day by its freshness on the given day: highlighted when expired or close, plain
 * text when good, and a dash without a day.
 */
import { formatBriefDateIt } from '../../core/text/dates';
import { freshnessOn } from './stockItems';

export function ExpiryBadge({ day, today }: { day: string | null; today: string }) {
  if (!day) return <span className="soft">—</span>;
  const label = formatBriefDateIt(day);
  switch (freshnessOn(today, day)) {
    case 'expired':
      return <span className="state state--danger">scaduto · {label}</span>;
    case 'soon':
      return <span className="state state--warning">{label}</span>;
    case 'good':
      return label;
  }
}
