/*
 * Shows one of two notices about table payments, or nothing while the platform's state is loading.
 * If payments aren't open yet, everyone sees the "coming soon" notice, since that check comes
 * before the permission check. Otherwise, staff who may change the settings get a link to the
 * set-up.
 */
import { Link } from 'react-router';
import { useAuth } from '../core/session/staffSession';
import { useRestaurantMe } from '../venue/restaurantApi';
import { COMING_SOON_BADGE, PAYMENTS_COMING_SOON_DETAIL, usePlatformPayments } from './platformPayments';
import '../styles/notices.css';

/** Leads to the desk's set-up, once the platform has opened payments for the venue. */
export function CassaSetupBanner() {
  const { comingSoon, loading } = usePlatformPayments();
  const { data: venue } = useRestaurantMe();
  const { hasPermission } = useAuth();
  if (loading) return null;
  // A venue that couldn't be read has nothing "coming soon".
  if (venue && comingSoon) return <PaymentsComingSoonNotice />;
  if (!hasPermission('RESTAURANT_SETTINGS')) return null;

  // Both conditions must hold: a venue that is onboarded but has table payments disabled counts as
  // configured. If the venue couldn't be read, the neutral text is shown.
  const isUnset = venue && venue.stripeConnectOnboarded !== true && venue.tablePaymentMode === 'DISABLED';
  return (
    <div className={`notice ${isUnset ? '' : 'notice--muted'}`}>
      <p>
        {isUnset
          ? '💡 Pagamenti al tavolo non ancora configurati.'
          : '⚙️ Impostazioni pagamenti al tavolo e scontrino fiscale.'}
      </p>
      <Link className="button button--quiet" to="/admin/cassa/setup">
        {isUnset ? 'Configura ora →' : 'Modifica →'}
      </Link>
    </div>
  );
}

export const PaymentsComingSoonNotice = () => (
  <div className="notice notice--muted" role="status">
    <span className="state state--warning">{COMING_SOON_BADGE}</span>
    <p>{PAYMENTS_COMING_SOON_DETAIL}</p>
  </div>
);
