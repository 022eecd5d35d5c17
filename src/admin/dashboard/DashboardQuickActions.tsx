/*
 * Renders the quick actions as links with their pending counts. The signed-in member's access
 * decides here which link is emphasised, not which links are listed.
 */
import { useAuth } from '../../core/session/staffSession';
import { Link } from '../../ui/Link';
import { isAdminPathAllowed } from '../navigation/adminAccess';
import type { QuickAction } from './dashboardModel';

/** Links to the main sections. The first one with pending work for this member is highlighted. */
export function DashboardQuickActions({ actions }: { actions: QuickAction[] }) {
  const auth = useAuth();
  // `find` follows the list's order: with 3 pending orders and 2 pending stays, only Ordini is
  // highlighted, unless this member may not open it. An unknown count becomes 0 and can't match.
  const main = actions.find(({ to, count = 0 }) => count > 0 && isAdminPathAllowed(to, auth));
  return (
    <nav className="quick" aria-label="Azioni rapide">
      {actions.map((action) => (
        <DashboardQuickAction key={action.to} {...action} main={action === main} />
      ))}
    </nav>
  );
}

function DashboardQuickAction({ label, icon, to, count = 0, main }: QuickAction & { main: boolean }) {
  return (
    <Link className={`quick__action${main ? ' quick__action--main' : ''}`} to={to}>
      <span className="quick__icon" aria-hidden="true">
        {icon}
      </span>
      <span>{label}</span>
      {count > 0 && <span className="quick__count num">{count}</span>}
    </Link>
  );
}
