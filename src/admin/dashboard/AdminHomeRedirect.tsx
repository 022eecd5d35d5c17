import { useAuth } from '../../core/session/staffSession';
import { lazyScreen } from '../../ui/lazyScreen';
import { Redirect } from '../../ui/Redirect';
import { findFirstAllowedAdminRoute } from '../navigation/adminAccess';
import { AdminNoSectionsCard } from '../navigation/AdminPermissionGuard';

const DashboardPage = lazyScreen(() => import('./DashboardPage'));

/** The start page of the admin panel: the dashboard, or the first section that the member's role allows. */
export default function AdminHomeRedirect() {
  const auth = useAuth();
  if (auth.hasPermission('DASHBOARD')) return <DashboardPage />;
  const first = findFirstAllowedAdminRoute(auth);
  return first ? <Redirect to={first} /> : <AdminNoSectionsCard />;
}
