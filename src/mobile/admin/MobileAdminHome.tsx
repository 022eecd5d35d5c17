/*
 * Decides what the management area opens with on a phone. Once the session has loaded, members
 * with the dashboard permission get today's figures, and the others are handed to the redirect.
 * The figures come from one query that is repeated while the screen is open, and the same query
 * fills the subtitle of the header. The buttons below depend on the session alone, so they stay
 * usable when the figures can't be loaded.
 */
import { useNavigate } from 'react-router';
import AdminHomeRedirect from '../../admin/dashboard/AdminHomeRedirect';
import { dashboardStatsQuery } from '../../admin/dashboard/dashboardApi';
import { useAuth } from '../../core/session/staffSession';
import { eurosToCents, formatWholeEuros } from '../../core/text/money';
import { Skeleton } from '../../ui/reading/AsyncView';
import { useFreshQuery } from '../../ui/reading/useFreshQuery';
import { MobileButton } from '../MobileButton';
import { useMobileHeader } from '../mobileHeader';
import { PhoneFigures } from '../PhoneFigures';
import { opensDiningRoom } from '../shell/mobileNavigation';

export default function MobileAdminHome() {
  const auth = useAuth();
  // This has to come before the permission check, or the redirect could be chosen while the
  // session is still loading.
  if (auth.isLoading) return <Skeleton />;
  return auth.hasPermission('DASHBOARD') ? (
    <MobileManagementScreen showsRoomButton={opensDiningRoom(auth.hasPermission)} />
  ) : (
    <AdminHomeRedirect />
  );
}

/**
 * 30,000 ms, so the figures are asked for twice a minute.
 */
const POLL_MS = 30_000;
/**
 * A missing amount counts as 0 euros.
 */
const takings = (euros = 0) => formatWholeEuros(eurosToCents(euros));

/** Shows today's figures, and a button to the dining room for members who work there. */
function MobileManagementScreen({ showsRoomButton }: { showsRoomButton: boolean }) {
  const navigate = useNavigate();
  const { isOwner, me } = useAuth();
  // The comparison with `false` matters: while `me` or its field is missing, the setup doesn't
  // count as unfinished and its button stays hidden.
  const isUnfinished = isOwner && me?.onboardingCompleted === false;
  // The interval comes after the spread, so it wins over one set in the shared query. The header
  // reads `lastAnswer` and the figures read `data`, with a dash for each figure that isn't there.
  const { data, lastAnswer, failed } = useFreshQuery({ ...dashboardStatsQuery, refetchInterval: POLL_MS });
  useMobileHeader({
    title: 'Gestione',
    subtitle: lastAnswer && `${takings(lastAnswer.todayRevenue)} di incasso oggi`,
  });
  return (
    <div className="stack">
      {failed && (
        <p className="notice notice--warning" role="alert">
          Impossibile caricare i dati di oggi.
        </p>
      )}
      {!failed && (
        <PhoneFigures
          figures={{
            'Incasso di oggi': data ? takings(data.todayRevenue) : '—',
            'Ordini di oggi': data?.todayOrders ?? '—',
            'Tavoli occupati': data?.occupiedTables ?? '—',
            Coperti: data?.todayCovers ?? '—',
          }}
        />
      )}
      {isUnfinished && (
        <MobileButton block trailing="→" onClick={() => void navigate('/admin/onboarding')}>
          Continua la configurazione
        </MobileButton>
      )}
      {showsRoomButton && (
        <MobileButton
          size="hot"
          block
          variant={isUnfinished ? 'secondary' : 'primary'}
          trailing="→"
          onClick={() => void navigate('/admin/sale')}
        >
          Vai alla sala
        </MobileButton>
      )}
    </div>
  );
}
