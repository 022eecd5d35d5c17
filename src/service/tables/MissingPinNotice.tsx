import { useQuery } from '@tanstack/react-query';
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { useRestaurantMe } from '../../venue/restaurantApi';
import { tablesQuery } from './tablesApi';
import '../../styles/ui/notices.css';

/** Warns that the venue has tables, but no PIN yet: guests are asked for one that nobody can give them. */
export function MissingPinNotice() {
  const { data: venue } = useRestaurantMe();
  const { data: tables = [] } = useQuery(tablesQuery);
  const { hasPermission } = useAuth();
  if (!venue || venue.orderPinUpdatedAt || tables.length === 0) return null;
  return (
    <div className="notice notice--warning" role="status">
      <p>Manca il PIN dei tavoli: finché non lo crei, i clienti non possono confermare gli ordini dal QR.</p>
      {hasPermission('RESTAURANT_SETTINGS') && (
        <Link className="button button--quiet button--small" to="/admin/table-pin">
          Crea il PIN →
        </Link>
      )}
    </div>
  );
}
