import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import type { Restaurant } from '../../venue/restaurant';
import { useRestaurantMe } from '../../venue/restaurantApi';
import {
  COMING_SOON_BADGE,
  PAYMENTS_COMING_SOON_DETAIL,
  usePlatformPayments,
} from '../online/platformPayments';
import '../../styles/ui/notices.css';

/** True while guests can neither ask for the bill nor pay it on their phones. */
export const isDeskUnset = ({ stripeConnectOnboarded, tablePaymentMode }: Restaurant) =>
  stripeConnectOnboarded !== true && tablePaymentMode === 'DISABLED';

/** Links to the cash desk's setup, for members with access. Until payments are available, announces them to all. */
export function CassaSetupBanner() {
  const { data: venue, isPending } = useRestaurantMe();
  const { comingSoon } = usePlatformPayments();
  const { hasPermission } = useAuth();
  if (venue && comingSoon) return <PaymentsComingSoonNotice />;
  if (isPending || !hasPermission('RESTAURANT_SETTINGS')) return null;

  const isUnset = venue && isDeskUnset(venue);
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

/** Shows nothing until the venue is loaded. */
export function PaymentsComingSoonNotice() {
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
