/*
 * Shows a link to the inventory that counts the articles running low and names a few of them.
 */
import { useQuery } from '@tanstack/react-query';
import { pluralize } from '../../core/text/values';
import { Link } from '../../ui/Link';
import { AwaitedNotice } from '../../ui/reading/AwaitedNotice';
import { lowStockQuery } from './dashboardApi';
import '../../styles/ui/notices.css';

/**
 * With 6 articles, the text counts 6, names the first 4 and ends in an ellipsis. With exactly 4
 * there is no ellipsis.
 */
const NAMED = 4;

/** Links to the stock while something is running out. */
export function LowStockBanner({ enabled }: { enabled: boolean }) {
  // A disabled query isn't loading, so no placeholder appears without the permission. It can still
  // return cached items, so `enabled` is checked again below.
  const { data: items = [], isLoading } = useQuery({ ...lowStockQuery, enabled });
  if (isLoading) return <AwaitedNotice />;
  if (!enabled || items.length === 0) return null;

  const names = items.slice(0, NAMED).map(({ name }) => name);
  return (
    <Link className="notice notice--warning" to="/admin/inventory">
      <span>
        <span aria-hidden="true">📦</span> <strong>Scorte in esaurimento:</strong>{' '}
        {pluralize(items.length, 'articolo', 'articoli')} sotto soglia ({names.join(', ')}
        {items.length > NAMED && '…'})
      </span>
      <b>Apri Magazzino →</b>
    </Link>
  );
}
