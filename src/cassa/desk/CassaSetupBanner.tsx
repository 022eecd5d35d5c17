import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { useRestaurantMe } from '../../venue/restaurantApi';
import {
  COMING_SOON_BADGE,
  PAYMENTS_COMING_SOON_DETAIL,
  usePlatformPayments,
} from '../online/platformPayments';
import '../../styles/ui/notices.css';

/**
 * Leads those who may to the desk's set-up; before the platform has opened it, all read that it will. The phone shows
 * only that it is still to be done: its settings have an entry of their own.
 */
export function CassaSetupBanner({ onlyIfUnset = false }) {
  const { data: venue, isPending } = useRestaurantMe();
  const { comingSoon } = usePlatformPayments();
  const { hasPermission } = useAuth();
  if (venue && comingSoon) return <PaymentsComingSoonNotice />;
  if (isPending || !hasPermission('RESTAURANT_SETTINGS')) return null;

  const isUnset = venue && venue.stripeConnectOnboarded !== true && venue.tablePaymentMode === 'DISABLED';
  if (onlyIfUnset && !isUnset) return null;
  return (
    <div className={isUnset ? 'notice' : 'notice notice--muted'}>
      <p>
        {isUnset
          ? '💡 Pagamenti al tavolo non ancora configurati.'
          : '⚙️ Impostazioni pagamenti al tavolo e scontrino fiscale.'}
      </p>
      <Link className="button button--quiet button--small" to="/admin/cassa/setup">
        {isUnset ? 'Configura ora →' : 'Modifica →'}
      </Link>
    </div>
  );
}

/** Nothing is announced of a venue that couldn't be read. */
function PaymentsComingSoonNotice() {
  const { data: venue } = useRestaurantMe();
  const { comingSoon } = usePlatformPayments();
  return (
    venue &&
    comingSoon && (
      <div className="notice notice--muted" role="status">
        <span className="state state--warning">{COMING_SOON_BADGE}</span>
        <p>{PAYMENTS_COMING_SOON_DETAIL}</p>
      </div>
    )
  );
}
